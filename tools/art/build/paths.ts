import { readdirSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The checkout; every other path of the build is relative to it. */
export const ROOT = resolve(dirname(fileURLToPath(import.meta.url)), '../../..');
/** Where the made files go; the development server and the app's build take them from here. */
export const BUILT = 'built';
/** What the build remembers of earlier runs. */
export const MEMORY = '.cache/art';

const NO_SOURCES = new Set(['node_modules', 'built', 'dist', 'test-results', 'playwright-report']);

/** Folders of the checkout that can hold sources. */
export function sourceFolders(folder = ''): string[] {
  return readdirSync(join(ROOT, folder), { withFileTypes: true })
    .filter((entry) => entry.isDirectory() && !entry.name.startsWith('.') && !NO_SOURCES.has(entry.name))
    .map((entry) => join(folder, entry.name));
}

/** Every file below a folder, or the file itself; nothing when it isn't there. */
export function filesBelow(path: string): string[] {
  try {
    return readdirSync(join(ROOT, path), { withFileTypes: true, recursive: true })
      .filter((entry) => entry.isFile())
      .map((entry) => relative(ROOT, join(entry.parentPath, entry.name)))
      .sort();
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOTDIR') return [path];
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
    throw error;
  }
}
