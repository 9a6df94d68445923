import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Plugin } from 'vite';

/** Models, screens in a form of their own, and programs: web servers send them as they are, unless told otherwise. */
const KINDS = /\.(lh|ls|bin|wasm)$/;

/** Packs such files in the build to half their size. The games' loader, which alone asks for them, unpacks them. */
export function packModels(): Plugin {
  return {
    name: 'pack-models',
    apply: 'build',
    async writeBundle({ dir }) {
      const names = readdirSync(dir!, { recursive: true, encoding: 'utf8' });
      const files = names.filter((name) => KINDS.test(name)).map((name) => join(dir!, name));
      await Promise.all(files.map(pack));
    },
  };
}

async function pack(file: string): Promise<void> {
  await writeFile(file, await promisify(gzip)(await readFile(file), { level: 9 }));
}
