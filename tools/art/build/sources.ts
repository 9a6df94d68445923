import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { filesBelow, ROOT } from './paths.ts';

const CODE = /\.[cm]?[jt]s$/;
const IMPORTS = /^\s*(?:import|export)\s(?!type\s)(?:[^'"`;]*?\sfrom\s*)?['"](\.[^'"]+)['"]/gm;

/** The files and all that they import, from near to far. Imports inside functions don't count. */
export function withImports(files: string[]): string[] {
  const seen = new Set(files);
  for (const file of seen) {
    if (!CODE.test(file)) continue;
    for (const [, path] of read(file).toString().matchAll(IMPORTS)) seen.add(join(dirname(file), path!));
  }
  return [...seen];
}

/** One short text that changes when any of the files does, or the `names` that are told beside them. */
export function fingerprint(paths: string[], names: string[] = []): string {
  const hash = createHash('sha256').update(names.join('\0'));
  for (const file of [...withImports(paths.flatMap(filesBelow))].sort())
    hash.update(file).update('\0').update(read(file)).update('\0');
  return hash.digest('hex').slice(0, 20);
}

const contents = new Map<string, Buffer>();

function read(file: string): Buffer {
  let content = contents.get(file);
  if (!content) {
    try {
      content = readFileSync(join(ROOT, file));
    } catch {
      // A missing import is told by the recipe that fails over it.
      content = Buffer.from('missing');
    }
    contents.set(file, content);
  }
  return content;
}

/** Files may have changed: look at them again. */
export function forgetSources(): void {
  contents.clear();
}
