import { loader } from '../../../engine/load/loader.ts';
import { isRecord } from '../save/LocalStore.ts';
import { BINARY_PACK, TEXT_PACK } from '../tables/paths.ts';

// Small files that the game always needs come together in two packs. Without these they come one by one.

export async function preLoadJsonFile(): Promise<void> {
  const files = await loader.fetch<unknown>(TEXT_PACK);
  if (!isRecord(files)) return;
  for (const [path, text] of Object.entries(files))
    if (typeof text === 'string') await take(path, new TextEncoder().encode(text));
}

export async function preLoadBinFile(): Promise<void> {
  const pack = await loader.fetch<Uint8Array<ArrayBuffer>>(BINARY_PACK);
  if (!pack) return;
  for (const [path, bytes] of pasred3bin(pack)) await take(path, bytes);
  loader.forget(BINARY_PACK);
}

/** Reads the files of a binary pack. What reaches beyond the pack's end is left out. */
export function pasred3bin(pack: Uint8Array<ArrayBuffer>): [path: string, bytes: Uint8Array<ArrayBuffer>][] {
  if (pack.length < 4) return [];
  const base = 4 + new DataView(pack.buffer, pack.byteOffset).getUint32(0, true);
  return Object.entries(readIndex(pack.subarray(4, base))).flatMap(([path, place]) => {
    if (!isRecord(place)) return [];
    const [start, end] = [Number(place.start), Number(place.end)];
    const fits = start >= 0 && start <= end && base + end <= pack.length;
    return fits ? [[path, pack.slice(base + start, base + end)]] : [];
  });
}

function readIndex(bytes: Uint8Array): Record<string, unknown> {
  try {
    const index: unknown = JSON.parse(new TextDecoder().decode(bytes));
    return isRecord(index) ? index : {};
  } catch {
    return {};
  }
}

/** A damaged file is fetched by itself later. */
async function take(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
  await loader
    .take(path, bytes)
    .catch((error: unknown) => console.warn(`${path} is damaged in its pack`, error));
}
