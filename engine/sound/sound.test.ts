/*
 * Plays sounds in a real browser and measures what reaches the loudspeaker. Requests are answered
 * with tones made here, and an analyser is hung beside the last connection of the way out; the
 * tests start music and sounds and poll the spectrum until just the expected tones ring. The sound
 * object, the loader and the analyser are shared by the tests, so a click before each one opens or
 * wakes the output, and afterwards music, sound volume and the plain tones are reset.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { loader } from '../load/loader.ts';
import type { Recording } from './Recording.ts';
import { sound } from './sound.ts';
import { Voice } from './Voice.ts';

/** What the loudspeaker gets, tapped on its way. */
let ear: AnalyserNode | undefined;

beforeAll(() => {
  // Taken before the spy replaces it: the replacement has to call the real one, or it would call
  // itself without end.
  const connect = AudioNode.prototype.connect as (this: AudioNode, to: AudioNode) => AudioNode;
  vi.spyOn(AudioNode.prototype, 'connect').mockImplementation(function (this: AudioNode, to: AudioNode) {
    if (to instanceof AudioDestinationNode) {
      // Made once, behind the compressor, so that it measures the limited mix. Without smoothing,
      // no reading carries a rest of the one before.
      ear ??= new AnalyserNode(this.context, { fftSize: 2048, smoothingTimeConstant: 0 });
      connect.call(this, ear);
    }
    return connect.call(this, to);
  } as never);
  // Each file is a tone of as many hertz as its name says. Calls are long, and some begin late.
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    // A name without digits, such as missing.wav, gives NaN and so a text that can't be decoded.
    const hertz = Number(/(\d+)\.(wav|ogg)$/.exec(String(address))?.[1]);
    // At 16000 samples a second these last 4, 2 and 0.2 seconds. The first two are beyond the 1.6
    // seconds from which music steps back.
    const count = /long/.test(String(address)) ? 64_000 : /call/.test(String(address)) ? 32_000 : 3200;
    const silent = String(address).includes('late') ? 800 : 0;
    return hertz ? new Response(tone(hertz, count, silent)) : new Response('no sound');
  });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

beforeEach(() => userEvent.click(document.body));

afterEach(() => {
  sound.soundVolume = 1;
  sound.stopMusic();
  for (const hertz of [500, 1000, 2000, 3000]) sound.stop(`${hertz}.wav`);
});

/** One tone as a WAV file, with so many samples of 16000 a second, the first of them silent. */
function tone(hertz: number, count: number, silent: number): ArrayBuffer {
  const rate = 16_000;
  const file = new DataView(new ArrayBuffer(44 + count * 2));
  const text = (at: number, letters: string) =>
    new Uint8Array(file.buffer).set(new TextEncoder().encode(letters), at);
  text(0, 'RIFF');
  text(8, 'WAVEfmt ');
  text(36, 'data');
  // Sizes are in bytes, little-endian: 36 is the header of 44 without its first 8, and each sample
  // takes 2.
  for (const [at, value] of [
    [4, 36 + count * 2],
    [16, 16],
    [24, rate],
    [28, rate * 2],
    [40, count * 2],
  ])
    file.setUint32(at!, value!, true);
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ])
    file.setUint16(at!, value!, true);
  // The silent samples need no writing, as a new buffer is all zeros. 9000 of 32767 is about 0.27
  // of full loudness.
  for (let at = silent; at < count; at++)
    file.setInt16(44 + at * 2, 9000 * Math.sin((2 * Math.PI * hertz * at) / rate), true);
  return file.buffer;
}

/** How loud a tone is right now, in decibels. */
function loudness(hertz: number): number {
  if (!ear) return Number.NEGATIVE_INFINITY;
  const levels = new Float32Array(ear.frequencyBinCount);
  ear.getFloatFrequencyData(levels);
  // The spectrum is cut into equal steps of sampleRate / fftSize: at 48000 hertz, a tone of 1000
  // falls on 42.7, so level 43 is read.
  return levels[Math.round((hertz * ear.fftSize) / ear.context.sampleRate)]!;
}

/** The tones that are heard right now. */
const heard = () => [500, 1000, 2000, 3000].filter((hertz) => loudness(hertz) > -45);

/**
 * The lists must be equal, so a tone too many fails as well; name them in rising order. Without
 * tones it waits for silence.
 */
const hears = (...tones: number[]) => vi.waitFor(() => expect(heard()).toEqual(tones), { interval: 10 });
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

test('one piece of music plays without end, with sounds beside it', async () => {
  sound.playMusic('500.ogg');
  await hears(500);
  // Twice the length of the file: the music must have begun again by then.
  await wait(400);
  // Sounds that come late are left out.
  await loader.load('2000.wav');
  sound.play('2000.wav', { times: 10 });
  await hears(500, 2000);
  await hears(500);
  sound.playMusic('1000.ogg');
  await hears(1000);
  sound.stopMusic();
  await hears();
});

test('a sound ends when told, however often it plays; what never came is no harm', async () => {
  sound.play('2000.wav', { times: 0 });
  sound.play('2000.wav', { times: 0 });
  sound.play('3000.wav', { times: 0 });
  sound.play('missing.wav');
  await hears(2000, 3000);
  sound.stop('2000.wav');
  await hears(3000);
  // Stopped before it has come.
  sound.play('1000.wav', { times: 0 });
  // This removes the play from the map at once; when the file arrives, begin no longer finds it
  // there and starts nothing.
  sound.stop('1000.wav');
  await wait(100);
  expect(heard()).toEqual([3000]);
});

test('whoever waits for a sound hears once that it is over: played, stopped, or left out', async () => {
  await loader.load('2000.wav');
  const over: string[] = [];
  const say = (what: string) => () => over.push(what);
  sound.play('missing.wav', { done: say('missing') });
  sound.play('2000.wav', { from: 0.1, done: say('played') });
  sound.play('3000.wav', { times: 0, done: say('stopped') });
  sound.playMusic('1000.ogg', { times: 1, done: say('music') });
  // A sorted copy, because the order in which they end doesn't matter. The held sound must still
  // be missing here.
  await vi.waitFor(() => expect([...over].sort()).toEqual(['missing', 'music', 'played']));
  await hears(3000);
  sound.stop('3000.wav');
  await hears();
  // Time for a second call of any done to show up as a duplicate.
  await wait(100);
  expect([...over].sort()).toEqual(['missing', 'music', 'played', 'stopped']);
});

test('music and sounds are muted apart, and all is silent while the phone shows something else', async () => {
  sound.playMusic('500.ogg');
  sound.play('2000.wav', { times: 0 });
  await hears(500, 2000);
  sound.musicMuted = true;
  await hears(2000);
  sound.musicMuted = false;
  sound.soundVolume = 0;
  await hears(500);
  sound.soundVolume = 1;
  await hears(500, 2000);

  sound.pause();
  await vi.waitFor(() => expect(ear!.context.state).toBe('suspended'));
  sound.play('3000.wav');
  // A touch tries to wake the output, but the pause outweighs it. The sound asked for meanwhile is
  // left out, not saved for later.
  await userEvent.click(document.body);
  expect(ear!.context.state).toBe('suspended');
  sound.resume();
  await hears(500, 2000);
  await wait(50);
  expect(heard()).toEqual([500, 2000]);
});

test('music goes on by itself after a phone call has taken the loudspeaker', async () => {
  sound.playMusic('500.ogg');
  await hears(500);
  const context = ear!.context as AudioContext;
  // Suspended past the sound object, as a call would do it: the change of state alone must bring
  // it back.
  await context.suspend();
  await vi.waitFor(() => expect(context.state).toBe('running'));
});

test('the same sound twice at once is heard once, and however many play, nothing crackles', async () => {
  await loader.load('2000.wav');
  const over = vi.fn();
  sound.play('2000.wav');
  sound.play('2000.wav', { done: over });
  // No waiting here: a repeat within 40 milliseconds is turned away inside play itself, which
  // calls done before it returns.
  expect(over).toHaveBeenCalledOnce();
  // Held sounds are not limited to four or merged. With four of a file in the map, each starts at
  // 1 / √4 = 0.5, so together they are asked for at twice the volume of one.
  for (const file of ['500.wav', '1000.wav', '2000.wav', '3000.wav'])
    for (let time = 0; time < 4; time++) sound.play(file, { times: 0 });
  await hears(500, 1000, 2000, 3000);
  const wave = new Float32Array(ear!.fftSize);
  let loudest = 0;
  for (let time = 0; time < 20; time++) {
    ear!.getFloatTimeDomainData(wave);
    loudest = Math.max(loudest, ...wave.map(Math.abs));
    await wait(20);
  }
  // The lower bound proves that the mix is loud enough to put the limit to the test; above 1 the
  // wave would be cut off.
  expect(loudest).toBeGreaterThan(0.7);
  expect(loudest).toBeLessThanOrEqual(1);
});

test('a sound that is held goes on, however often the same is played beside it', async () => {
  const over = vi.fn();
  sound.play('3000.wav', { times: 0, done: over });
  // 45 milliseconds are just beyond the 40 within which repeats are dropped. At the fifth, after
  // about 180, four of 0.2 seconds still ring and the oldest must go; the held one came first, but
  // isn't counted.
  for (let time = 0; time < 6; time++) {
    sound.play('3000.wav');
    await wait(45);
  }
  expect(over).not.toHaveBeenCalled();
  sound.stop('3000.wav');
  expect(over).toHaveBeenCalledOnce();
});

test('a sound that the browser cannot play keeps nobody waiting', async () => {
  // Loading succeeds with any content; only decoding fails. Then fetchSound gives undefined, and
  // play ends at once.
  expect(await loader.load('strange.wav', { optional: true })).toBe(true);
  const over = vi.fn();
  sound.play('strange.wav', { done: over });
  await vi.waitFor(() => expect(over).toHaveBeenCalledOnce());
});

test('music steps back while a call is heard, and returns after the longest', async () => {
  await loader.load(['call1000.wav', 'long2000.wav']);
  // Loud is above -27 and stepped back below -32; the gap between keeps a level on its way from
  // passing as either.
  const isLoud = () => vi.waitFor(() => expect(loudness(500)).toBeGreaterThan(-27), { interval: 10 });
  sound.playMusic('500.ogg');
  await isLoud();
  // A busy machine may sleep through a whole call: then it comes once more.
  await vi.waitFor(async () => {
    sound.play('call1000.wav');
    await wait(300);
    expect(loudness(500)).toBeLessThan(-32);
  });
  await isLoud();
  sound.play('long2000.wav');
  await vi.waitFor(() => expect(heard()).toContain(2000), { interval: 10 });
  // The long sound holds the music down for 4 - 0.8 = 3.2 seconds, the call for only 1.2. When the
  // call is over after 2, the music must still be low: the shorter one may not cut the longer one
  // short.
  await new Promise<void>((done) => sound.play('call1000.wav', { done }));
  expect(loudness(500)).toBeLessThan(-32);
  await isLoud();
});

test('a sound begins at once, whatever silence its decoder puts in front', async () => {
  await loader.load('late1000.wav');
  // 800 silent samples of 16000 a second are 0.05 seconds.
  expect(loader.get<Recording>('late1000.wav')!.lead).toBeCloseTo(0.05, 3);
});

test('a voice is as loud as its holder wants, whatever the others do', async () => {
  sound.soundVolume = 0;
  const voice = new Voice('3000.wav', 0);
  await hears(3000);
  // Silence by volume doesn't end the voice: it plays on unheard, and can be turned up again until
  // it is stopped.
  voice.volume = 0;
  await hears();
  voice.volume = 1;
  await hears(3000);
  voice.stop();
  await hears();
});
