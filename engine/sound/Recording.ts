/** Shorter files (bytes) are decoded while they load, so that they answer at once. Music waits until it plays. */
const SHORT = 60_000;
/** What phones' speakers give back; decoded music would take a third more memory at the usual rate. */
const RATE = 32_000;

/** A loaded sound or piece of music. */
export class Recording {
  /** Seconds from where to where it repeats; the whole file when it does not say. */
  readonly loop?: { from: number; to: number };
  /** What plays, while it is decoded. */
  buffer?: AudioBuffer;

  constructor(private readonly bytes: Uint8Array<ArrayBuffer>) {
    const head = new TextDecoder('latin1').decode(bytes.subarray(0, 2000));
    const [, from, to] = /LOOP=([\d.]+)-([\d.]+)/.exec(head) ?? [];
    if (from && to) this.loop = { from: Number(from), to: Number(to) };
  }

  async decode(): Promise<AudioBuffer> {
    // Decoding takes the buffer away, so it gets a copy.
    this.buffer ??= await new OfflineAudioContext(1, 1, RATE).decodeAudioData(this.bytes.slice().buffer);
    return this.buffer;
  }

  /** Gives up the decoded form, which is twenty times as large as the file. */
  forget(): void {
    this.buffer = undefined;
  }
}

/** Apple's web views learnt Ogg late and not everywhere: they get the MP3 that lies beside it. */
export function playableName(path: string): string {
  return navigator.vendor.startsWith('Apple') ? path.replace(/\.ogg$/, '.mp3') : path;
}

export async function parseRecording(bytes: Uint8Array<ArrayBuffer>): Promise<Recording> {
  const sound = new Recording(bytes);
  if (bytes.byteLength < SHORT && 'OfflineAudioContext' in globalThis) await sound.decode();
  return sound;
}
