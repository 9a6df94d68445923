import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { MEMORY, ROOT } from './paths.ts';

/** Small records between builds, one file each, so that builds side by side don't disturb each other. */
export function recall<Record>(name: string): Record | undefined {
  try {
    return JSON.parse(readFileSync(fileOf(name), 'utf8'));
  } catch {
    return undefined;
  }
}

export function remember(name: string, record: object): void {
  writeWhole(fileOf(name), JSON.stringify(record));
}

/** Writes a file so that nobody ever reads half of it. */
export function writeWhole(file: string, content: Uint8Array | string): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = join(dirname(file), `.${process.pid}.draft`);
  writeFileSync(draft, content);
  renameSync(draft, file);
}

function fileOf(name: string): string {
  return join(ROOT, MEMORY, `${createHash('sha256').update(name).digest('hex').slice(0, 16)}.json`);
}
