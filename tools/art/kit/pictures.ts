import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** Where the parts lie that all games share. */
export const KIT_FOLDER = join(dirname(fileURLToPath(import.meta.url)), 'svg');

/** Drawings of a folder and of the folders in it, by their file names. */
export function drawings(folder: string): Record<string, string> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.svg'),
  );
  return Object.fromEntries(
    files.map((file) => [file.replace(/^.*\//, '').slice(0, -4), readFileSync(join(folder, file), 'utf8')]),
  );
}
