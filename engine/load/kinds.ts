import { parseRecording } from '../sound/Recording.ts';
import { parsePicture } from './pictures.ts';

/** Turns the bytes of a file into what games work with. */
export type Parse = (bytes: Uint8Array<ArrayBuffer>, path: string) => unknown;

const kinds = new Map<string, Parse>([
  ['.json', (bytes) => JSON.parse(new TextDecoder().decode(bytes))],
  ...['.png', '.jpg', '.jpeg', '.webp'].map((ending): [string, Parse] => [ending, parsePicture]),
  ...['.ogg', '.mp3', '.wav'].map((ending): [string, Parse] => [ending, parseRecording]),
]);

export function addKind(ending: string, parse: Parse): void {
  kinds.set(ending, parse);
}

/** How to read a file; pictures of the web are often known by their type alone. Others stay bytes. */
export function kindOf(path: string, type: string): Parse {
  const [ending] = /\.\w+$/.exec(path.replace(/[?#].*$/, '').toLowerCase()) ?? [];
  const known = ending && kinds.get(ending);
  if (known) return known;
  return type.startsWith('image/') ? parsePicture : (bytes) => bytes;
}
