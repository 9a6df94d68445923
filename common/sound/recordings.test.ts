import { expect, it } from 'vitest';
import { parseRecording, type Recording } from '../../engine/sound/Recording.ts';
import '../../engine/testing/longPlay.ts';

/** Every sound and piece of music that the art build has made. */
const FILES = Object.keys(import.meta.glob('/built/games/**/*.{ogg,mp3,wav}')).map((path) =>
  path.replace('/built', ''),
);

/** Below this (Hz) a phone's loudspeaker gives back next to nothing. */
const PHONE = 400;
/** The loudest moment of a sound that nobody hears. */
const QUIET = 0.02;
/** Whatever lasts longer than this (seconds) is music, and repeats. */
const MUSIC = 20;

const power = (wave: Float32Array) => wave.reduce((sum, value) => sum + value ** 2, 0);

/** The share of a sound, in decibels, that is lost on a phone. */
async function lostOnPhone(buffer: AudioBuffer): Promise<number> {
  const context = new OfflineAudioContext(1, buffer.length, buffer.sampleRate);
  const source = new AudioBufferSourceNode(context, { buffer });
  const cuts = [0, 1].map(() => new BiquadFilterNode(context, { type: 'highpass', frequency: PHONE }));
  source.connect(cuts[0]!).connect(cuts[1]!).connect(context.destination);
  source.start();
  const heard = (await context.startRendering()).getChannelData(0);
  return 10 * Math.log10(power(buffer.getChannelData(0)) / power(heard));
}

/** How sharply a wave bends between each two samples. */
const bends = (wave: number[]) =>
  wave.slice(2).map((value, at) => Math.abs(value - 2 * wave[at + 1]! + wave[at]!));

/** Whether the end of a loop doesn't lead into its beginning: the wave bends there as nowhere near it. */
function clicks(wave: Float32Array, from: number, to: number): boolean {
  const near = 400;
  const [before, after] = [wave.subarray(to - near, to), wave.subarray(from, from + near)].map((part) => [
    ...part,
  ]);
  const there = Math.max(...bends([...before!.slice(-2), ...after!.slice(0, 2)]));
  return there > 0.003 + 1.5 * Math.max(...bends(before!), ...bends(after!));
}

async function faultsOf(recording: Recording): Promise<string[]> {
  const buffer = await recording.decode();
  const { lead } = recording;
  const wave = buffer.getChannelData(0);
  const loop = recording.loop ?? (buffer.duration > MUSIC ? { from: 0, to: buffer.duration } : undefined);
  const [from, to] = [loop?.from, loop?.to].map((time) => Math.round((time ?? 0) * buffer.sampleRate));
  const loudest = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const lost = await lostOnPhone(buffer);
  recording.forget();
  const faults: [boolean, string][] = [
    [loudest >= 1, 'is too loud and crackles'],
    [loudest < QUIET, 'is too quiet to be heard'],
    [lost > 8, `is too deep for a phone, which leaves out ${lost.toFixed()} dB`],
    [!loop && lead > 0.06, 'begins late'],
    [!loop && Math.abs(wave.at(-1)!) > 0.05, 'ends with a click'],
    [loop !== undefined && clicks(wave, from!, to!), 'clicks where it repeats'],
  ];
  return faults.filter(([is]) => is).map(([, fault]) => fault);
}

it('has only sounds that begin at once, end softly, and are heard on a phone', async () => {
  expect(FILES.length).toBeGreaterThan(80);
  const found: string[] = [];
  for (const file of FILES) {
    const bytes = new Uint8Array(await (await fetch(file)).arrayBuffer());
    for (const fault of await faultsOf(await parseRecording(bytes))) found.push(`${file} ${fault}`);
  }
  expect(found).toEqual([]);
});
