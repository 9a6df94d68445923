import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The drawings of a folder by their paths in it, without those of the kit. */
export function drawingsByPath(folder: string): Record<string, string> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file.endsWith('.svg') && !file.startsWith('kit/'),
  );
  return Object.fromEntries(
    files.map((file) => [file.slice(0, -4), readFileSync(join(folder, file), 'utf8')]),
  );
}
