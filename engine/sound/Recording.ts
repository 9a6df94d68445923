/** Shorter files (bytes) are decoded while they load, so that they answer at once. Music waits until it plays. */
const SHORT = 60_000;
/** What phones' speakers give back; decoded music would take a third more memory at the usual rate. */
const RATE = 32_000;

/** Some decoders put silence in front. Where it ends is looked for in so many seconds. */
const LEAD = 0.1;
/** What is quieter than this share of a sound's first moments is silence, or an echo that the coding leaves. */
const SILENT = 0.1;

/** A loaded sound or piece of music. */
export class Recording {
  /** Seconds from where to where it repeats; the whole file when it does not say. */
  readonly loop?: { from: number; to: number };
  /** What plays, while it is decoded. */
  buffer?: AudioBuffer;
  /** Seconds of silence in front of a sound: whoever touches something hears it at once. */
  lead = 0;

  constructor(private readonly bytes: Uint8Array<ArrayBuffer>) {
    const head = new TextDecoder('latin1').decode(bytes.subarray(0, 2000));
    const [, from, to] = /LOOP=([\d.]+)-([\d.]+)/.exec(head) ?? [];
    if (from && to) this.loop = { from: Number(from), to: Number(to) };
  }

  async decode(): Promise<AudioBuffer> {
    // Decoding takes the buffer away, so it gets a copy.
    this.buffer ??= await new OfflineAudioContext(1, 1, RATE).decodeAudioData(this.bytes.slice().buffer);
    this.lead = leadOf(this.buffer);
    return this.buffer;
  }

  /** How long it lasts once, decoded as it is. */
  get seconds(): number {
    return this.loop ? this.loop.to - this.loop.from : this.buffer!.duration;
  }

  /** Gives up the decoded form, which is twenty times as large as the file. */
  forget(): void {
    this.buffer = undefined;
  }
}

function leadOf(buffer: AudioBuffer): number {
  const length = Math.min(Math.round(LEAD * buffer.sampleRate), buffer.length);
  const first = buffer.getChannelData(0).subarray(0, length);
  const loudest = first.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  return first.findIndex((value) => Math.abs(value) >= loudest * SILENT) / buffer.sampleRate;
}

/** Apple's web views learnt Ogg late and not everywhere: they get the MP3 that lies beside it. */
export function playableName(path: string): string {
  return navigator.vendor.startsWith('Apple') ? path.replace(/\.ogg$/, '.mp3') : path;
}

export async function parseRecording(bytes: Uint8Array<ArrayBuffer>): Promise<Recording> {
  const sound = new Recording(bytes);
  // What this browser can't play is left out when its turn comes: it must not hold up the game's loading.
  if (bytes.byteLength < SHORT) await sound.decode().catch(() => {});
  return sound;
}
