import { createMp3Encoder, createOggEncoder } from 'wasm-media-encoders';
import type { Made } from '../recipe.ts';
import type { Stereo } from './stereo.ts';
import { mix, RATE, scale, type Wave } from './wave.ts';

/** An MP3 begins and ends with some silence; this much of a loop (seconds) repeats on either side of it. */
const SEAM = 0.15;

/**
 * The files of a sound: `name.ogg`, by which games ask for it, and `name.mp3` beside it for phones that
 * can't read the first. `quality` goes from 0 to 10.
 */
export async function soundFiles(
  path: string,
  sound: Stereo | [Wave],
  { quality = 2, loop = false } = {},
): Promise<Made> {
  return {
    [path]: await encodeOgg(sound, quality),
    [beside(path)]: loop ? await encodeLoop(sound) : await encodeMp3(sound),
  };
}

/**
 * The files of something that hums or rattles without end. An Ogg may lose its last few samples, and each turn
 * would click: both files are MP3s, which say from where to where they repeat.
 */
export async function humFiles(path: string, sound: Stereo | [Wave]): Promise<Made> {
  const hum = await encodeLoop(sound);
  return { [path]: hum, [beside(path)]: hum };
}

const beside = (path: string) => path.replace(/\.ogg$/, '.mp3');

/**
 * A sound for games that ask for `name.wav`. Decoders go by what is in a file, and every phone reads an MP3,
 * which weighs a tenth. Loops have no gap.
 */
export async function wavFile(
  path: string,
  sound: Stereo | [Wave],
  { loop = false, bitrate = 48 } = {},
): Promise<Made> {
  return { [path]: await (loop ? encodeLoop : encodeMp3)(sound, bitrate) };
}

async function encodeOgg(sound: Wave[], quality: number): Promise<Uint8Array> {
  const encoder = await createOggEncoder();
  encoder.configure({
    sampleRate: RATE,
    channels: sound.length as 1 | 2,
    vbrQuality: quality,
    oggSerialNo: 1,
  });
  return Buffer.concat([Buffer.from(encoder.encode(sound)), Buffer.from(encoder.finalize())]);
}

/** The phones that need it mostly have one loudspeaker: one channel that is clear, not two that are not. */
async function encodeMp3(sound: Wave[], bitrate = 48): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: bitrate as 48 });
  const both = scale(mix(...sound), 1 / sound.length);
  return Buffer.concat([Buffer.from(encoder.encode([both])), Buffer.from(encoder.finalize())]);
}

/** A loop that says itself from where to where (seconds) it repeats. */
async function encodeLoop(sound: Wave[], bitrate = 48): Promise<Uint8Array> {
  const seam = Math.round(SEAM * RATE);
  const wide = sound.map((wave) => {
    const padded = new Float32Array(wave.length + 2 * seam);
    padded.set(wave.subarray(wave.length - seam));
    padded.set(wave, seam);
    padded.set(wave.subarray(0, seam), seam + wave.length);
    return padded;
  });
  const seconds = sound[0]!.length / RATE;
  return Buffer.concat([comment(`LOOP=${SEAM}-${SEAM + seconds}`), await encodeMp3(wide, bitrate)]);
}

/** A text in front of an MP3, which players skip (ID3, version 2.3). */
function comment(text: string): Buffer {
  const frame = Buffer.alloc(11 + text.length);
  frame.write('TXXX');
  frame.writeUInt32BE(text.length + 1, 4);
  frame.write(text, 11, 'latin1');
  const head = Buffer.from('ID3\x03\0\0\0\0\0\0', 'latin1');
  head[9] = frame.length;
  return Buffer.concat([head, frame]);
}
