import { highpass, lowpass, shelf } from './filter.ts';
import { peak, RATE, scale, type Wave } from './wave.ts';

export type Stereo = [left: Wave, right: Wave];

/** Milliseconds after which the walls of a small bright hall answer, for the left ear. */
const WALLS = [25.3, 26.9, 29.0, 30.7, 32.2, 33.8, 35.3, 36.7];
const CORNERS = [12.6, 10, 7.7, 5.1];
/** The right ear hears them a little later (milliseconds). */
const APART = 0.52;

/** Share of the sound that a wall gives back. */
const ECHO = 0.72;

/** What a small hall answers to a piece that repeats: its end rings on in its beginning. */
export function room(input: Wave): Stereo {
  const twice = new Float32Array(input.length * 2);
  twice.set(input);
  twice.set(input, input.length);
  const sent = lowpass(highpass(twice, 250), 6500);
  return [0, APART].map((later) => {
    const sum = new Float32Array(sent.length);
    for (const wall of WALLS) echo(sent, sum, wall + later);
    return CORNERS.reduce((wave, corner) => scatter(wave, corner + later), scale(sum, 0.12)).slice(
      input.length,
    );
  }) as Stereo;
}

function echo(input: Wave, sum: Wave, milliseconds: number): void {
  const line = new Float32Array(Math.round((milliseconds / 1000) * RATE));
  let soft = 0;
  for (let at = 0, place = 0; at < input.length; at++, place = (place + 1) % line.length) {
    const back = line[place]!;
    soft = back * 0.7 + soft * 0.3;
    line[place] = input[at]! + soft * ECHO;
    sum[at]! += back;
  }
}

function scatter(input: Wave, milliseconds: number): Wave {
  const line = new Float32Array(Math.round((milliseconds / 1000) * RATE));
  return input.map((value, at) => {
    const place = at % line.length;
    const back = line[place]!;
    line[place] = value + back * 0.5;
    return back - value;
  });
}

/** What counts for the ear: deep tones less, bright ones more. */
function heard(wave: Wave): Wave {
  return highpass(shelf(wave, 1500, 4), 38, 0.5);
}

function power(wave: Wave): number {
  let sum = 0;
  for (const value of wave) sum += value * value;
  return sum / wave.length;
}

/** Loudness as people hear it, in LUFS. */
export function loudness(sound: Wave[]): number {
  return -0.691 + 10 * Math.log10(sound.reduce((sum, wave) => sum + power(heard(wave)), 0));
}

/** How loud one voice is in its strong moments, in LUFS; its rests don't count. */
export function presence(voice: Wave): number {
  const wave = heard(voice);
  const step = Math.round(0.2 * RATE);
  const moments = Array.from({ length: Math.floor(wave.length / step) }, (_, at) =>
    power(wave.subarray(at * step, (at + 2) * step)),
  ).sort((one, other) => other - one);
  const sounding = moments.filter((moment) => moment > moments[0]! / 100);
  return -0.691 + 10 * Math.log10(sounding[Math.floor(sounding.length / 10)]!);
}

/** How loud a short sound is in the fifth of a second in which it is loudest, in LUFS. */
export function impact(sound: Wave[]): number {
  const window = Math.round(0.2 * RATE);
  const waves = sound.map(heard);
  let [now, most] = [0, 0];
  for (let at = 0; at < waves[0]!.length; at++) {
    for (const wave of waves) now += wave[at]! ** 2 - (wave[at - window] ?? 0) ** 2;
    most = Math.max(most, now);
  }
  return -0.691 + 10 * Math.log10(most / window);
}

/** Brings a sound to a loudness, and rounds off the peaks that would then be too high. */
export function level(sound: Stereo, lufs: number, measure = loudness): Stereo {
  if (!(lufs < 0)) throw new Error(`No sound can be as loud as ${lufs} LUFS; a blast has -10`);
  const gain = 10 ** ((lufs - measure(sound)) / 20);
  return sound.map((wave) => wave.map((value) => round(value * gain))) as Stereo;
}

/** What is quieter than this share of a sound's loudest moment can't be heard beside it. */
const FAINT = 0.006;
/** Seconds in which a sound that is cut off dies away. */
const FADE = 0.04;

/** Cuts off what can't be heard at either end of a sound, so that it begins at once. */
export function trim(sound: Stereo): Stereo {
  const faint = FAINT * Math.max(...sound.map(peak));
  const isFaint = (at: number) => sound.every((wave) => Math.abs(wave[at] ?? 0) <= faint);
  let [start, end] = [0, Math.max(...sound.map((wave) => wave.length))];
  while (start < end && isFaint(start)) start++;
  while (end > start && isFaint(end - 1)) end--;
  const fade = FADE * RATE;
  return sound.map((wave) =>
    wave.slice(start, end).map((value, at) => value * Math.min((end - start - at) / fade, 1)),
  ) as Stereo;
}

/** Up to here peaks stay as they are; nothing gets louder than the sum of both. */
const STRAIGHT = 0.6;
const ROUNDED = 0.28;

function round(value: number): number {
  const over = Math.abs(value) - STRAIGHT;
  return over <= 0 ? value : Math.sign(value) * (STRAIGHT + ROUNDED * Math.tanh(over / ROUNDED));
}
