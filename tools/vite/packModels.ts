import { readdirSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { basename, extname, join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Plugin } from 'vite';

/** Models, screens in a form of their own, and programs: web servers send them as they are, unless told otherwise. */
const KINDS = /(?:\.gz)?(\.(?:lh|ls|bin|wasm))(?=\?|$)/;

/**
 * Where such a file lies packed. Phones keep for ever what an address has brought: under the plain one, the pages of a
 * release that packs nothing would go on finding what they can't read.
 */
export const packedPlace = (address: string) => address.replace(KINDS, '.gz$1');

/** Packs such files in the build to half their size. The games' loader, which alone asks for them, unpacks them. */
export function packModels(): Plugin {
  return {
    name: 'pack-models',
    apply: 'build',
    config: () => ({
      build: {
        rollupOptions: {
          output: {
            assetFileNames: ({ names: [name = ''] }) => packedPlace(`assets/[name]-[hash]${extname(name)}`),
          },
        },
      },
    }),
    async writeBundle({ dir }) {
      const files = readdirSync(dir!, { recursive: true, encoding: 'utf8' }).map((name) => join(dir!, name));
      await Promise.all(files.filter((file) => KINDS.test(file)).map(pack));
      await Promise.all(files.filter((file) => basename(file) === 'version.json').map(listPacked));
    },
  };
}

async function pack(file: string): Promise<void> {
  const packed = await promisify(gzip)(await readFile(file), { level: 9 });
  await rm(file);
  await writeFile(packedPlace(file), packed);
}

/** Lets a game's list of its files tell where they lie. */
async function listPacked(list: string): Promise<void> {
  const versions: Record<string, string> = JSON.parse(await readFile(list, 'utf8'));
  const places = Object.entries(versions).map(([path, address]) => [path, packedPlace(address)]);
  await writeFile(list, JSON.stringify(Object.fromEntries(places)));
}
