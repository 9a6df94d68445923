import { playableName } from '../sound/Recording.ts';
import { kindOf } from './kinds.ts';
import { placeOf } from './places.ts';

/** Browsers open six connections to a server; more at once only slow down those that matter. */
const AT_ONCE = 6;
/** Waits before each further try, in milliseconds. */
const WAITS = [500, 1500];
/** A transfer that brings nothing for so long (milliseconds) is given up and tried again. */
const STALL = 15_000;
/** Share of a file's load that its transfer makes; reading its content is the rest. */
const TRANSFER = 0.9;

/** The server says that there is no such file: trying again would not help. */
export class Missing extends Error {}

/** Fetches and reads a file, and tries again when the network fails. */
export async function fetchFile(path: string, tell: (share: number) => void): Promise<unknown> {
  for (let tries = 0; ; tries++) {
    try {
      const { bytes, type } = await inTurn(() =>
        transfer(placeOf(playableName(path)), (share) => tell(share * TRANSFER)),
      );
      return await kindOf(path, type)(bytes, path);
    } catch (error) {
      const wait = WAITS[tries];
      if (error instanceof Missing || wait === undefined) throw error;
      await new Promise((resolve) => setTimeout(resolve, wait));
    }
  }
}

let open = 0;
const waiting: (() => void)[] = [];

async function inTurn<Result>(act: () => Promise<Result>): Promise<Result> {
  if (open >= AT_ONCE) await new Promise<void>((resolve) => waiting.push(resolve));
  else open++;
  try {
    return await act();
  } finally {
    // Whoever waits takes over the place.
    const next = waiting.shift();
    if (next) next();
    else open--;
  }
}

async function transfer(url: string, tell: (share: number) => void) {
  const stop = new AbortController();
  let stall = setTimeout(() => stop.abort(new Error('the network is silent')), STALL);
  const alive = () => {
    clearTimeout(stall);
    stall = setTimeout(() => stop.abort(new Error('the network is silent')), STALL);
  };
  try {
    const response = await fetch(url, { signal: stop.signal });
    const type = response.headers.get('content-type') ?? '';
    if (response.status >= 400 && response.status < 500)
      throw new Missing(`the server answers ${response.status}`);
    if (!response.ok) throw new Error(`the server answers ${response.status}`);
    // Some servers answer the app's front page for whatever they don't have.
    if (type.startsWith('text/html')) throw new Missing('there is no such file');

    const length = Number(response.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let received = 0;
    for (const reader = response.body!.getReader(); ; ) {
      const { done, value } = await reader.read();
      if (done) break;
      alive();
      parts.push(value);
      received += value.byteLength;
      // The length is that of the packed file, what arrives is unpacked.
      if (length > 0) tell(Math.min(received / length, 1));
    }
    return { type, bytes: await unpack(join(parts, received)) };
  } finally {
    clearTimeout(stall);
  }
}

function join(parts: readonly Uint8Array[], length: number): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(length);
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** Builds hold files packed that no web server packs on their way. They begin with the mark of gzip. */
async function unpack(bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array<ArrayBuffer>> {
  if (bytes[0] !== 0x1f || bytes[1] !== 0x8b) return bytes;
  const packed = new ReadableStream<Uint8Array<ArrayBuffer>>({
    start(stream) {
      stream.enqueue(bytes);
      stream.close();
    },
  });
  const whole = new Response(packed.pipeThrough(new DecompressionStream('gzip')));
  return new Uint8Array(await whole.arrayBuffer());
}
