import { bandpass } from '../../../../tools/art/tone/filter.ts';
import { breath, mix, scale, silence, type Wave, wave } from '../../../../tools/art/tone/wave.ts';

const TURN = 2 * Math.PI;

/** What a mouth lets through: the middles of its two strongest bands in Hz. */
const VOWELS = { a: [850, 1350], o: [480, 880], e: [480, 1950], u: [340, 760] } as const;
type Vowel = keyof typeof VOWELS;

interface Cry {
  seconds: number;
  /** From one vowel to the other. */
  from: Vowel;
  to: Vowel;
  /** Pitch in Hz at even distances. */
  pitch: number[];
  /** How much the voice trembles, as a share of the pitch. */
  trembles?: number;
}

/** A doll cries out. The voice is small and round, so that nobody is sorry for long. */
export function cry({ seconds, from, to, pitch, trembles = 0.03 }: Cry): Wave {
  let phase = 0;
  const cords = wave(seconds, (time) => {
    const place = (time / seconds) * (pitch.length - 1);
    const at = Math.min(Math.floor(place), pitch.length - 2);
    const tone = pitch[at]! + (pitch[at + 1]! - pitch[at]!) * (place - at);
    phase += (TURN * tone * (1 + trembles * Math.sin(TURN * 13 * time))) / 32_000;
    let sum = 0;
    for (let part = 1; part <= 14; part++) sum += Math.sin(part * phase) / part ** 0.8;
    return sum * breath(time, 0.02, seconds - 0.12, 0.12);
  });
  const [first, last] = [mouth(cords, from), mouth(cords, to)];
  return silence(seconds).map((_, at) => {
    const share = at / first.length;
    return first[at]! * (1 - share) + last[at]! * share;
  });
}

const mouth = (cords: Wave, vowel: Vowel): Wave =>
  mix(
    scale(cords, 0.08),
    ...VOWELS[vowel].map((middle, at) => scale(bandpass(cords, middle, 5), at === 0 ? 1 : 0.6)),
  );
