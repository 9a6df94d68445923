import type { Instrument } from './instruments.ts';
import type { Note } from './score.ts';
import { presence, room, type Stereo } from './stereo.ts';
import { dice, mix, RATE, type Wave } from './wave.ts';

/** One player of a band. */
export interface Part {
  plays: Instrument;
  notes: Note[];
  /** How loud it is in its strong moments beside the other parts, in decibels, whatever it plays. */
  level: number;
  /** From -1, left, to 1, right. */
  side?: number;
  /** Share that the hall gives back. */
  room?: number;
  /** Seconds from one string to the next where tones sound together. */
  strum?: number;
  /** Share of its length that a note sounds. */
  held?: number;
}

export interface Song {
  /** Beats a minute. */
  tempo: number;
  bars: number;
  /** How late every second sixteenth comes, as a share of a sixteenth. */
  swing?: number;
  parts: Part[];
}

const BEATS = 4;
/** People are never quite in time (seconds) nor quite as strong as before. */
const LATE = 0.006;
const UNEVEN = 0.14;

/** Plays a song as a loop: what rings on at its end is heard at its beginning. */
export function play(song: Song): Stereo {
  const length = Math.round(((song.bars * BEATS * 60) / song.tempo) * RATE);
  const [left, right, hall] = [0, 0, 0].map(() => new Float32Array(length)) as [Wave, Wave, Wave];
  for (const [number, part] of song.parts.entries()) {
    const line = perform(part, song, length, number);
    const gain = 10 ** ((part.level - presence(line)) / 20);
    const angle = (((part.side ?? 0) + 1) * Math.PI) / 4;
    add(line, left, 0, gain * Math.cos(angle));
    add(line, right, 0, gain * Math.sin(angle));
    add(line, hall, 0, gain * (part.room ?? 0.15));
  }
  const [fromLeft, fromRight] = room(hall);
  return [mix(left, fromLeft), mix(right, fromRight)];
}

function perform(part: Part, { tempo, swing = 0 }: Song, length: number, seed: number): Wave {
  if (part.notes.length === 0) throw new Error('A part has nothing to play');
  const beat = 60 / tempo;
  const random = dice(seed + 1);
  const line = new Float32Array(length);
  const known = new Map<string, Wave>();
  for (const { at, length: beats, keys, force } of part.notes) {
    const swung = Math.abs((at * 4) % 2) === 1 ? swing / 4 : 0;
    const seconds = Number((beats * beat * (part.held ?? 0.92)).toFixed(3));
    const start = (at + swung) * beat + random() * LATE;
    const gain = force * (1 - UNEVEN / 2 + random() * UNEVEN);
    for (const [string, tone] of keys.entries()) {
      const name = `${tone} ${seconds}`;
      const sound = known.get(name) ?? part.plays(tone, seconds);
      known.set(name, sound);
      add(sound, line, start + string * (part.strum ?? 0), gain);
    }
  }
  return line;
}

function add(sound: Wave, line: Wave, start: number, gain: number): void {
  let place = Math.round(start * RATE) % line.length;
  for (const value of sound) {
    line[place]! += value * gain;
    place = place + 1 === line.length ? 0 : place + 1;
  }
}
