import { guarded } from '../guard.ts';
import { playableName } from '../sound/Recording.ts';
import { type Atlases, addAtlases, atlasOf, cutPicture } from './atlases.ts';
import { addKind, kindOf, type Parse } from './kinds.ts';
import { askToTryAgain } from './notice.ts';
import { pageIsThere } from './openAnew.ts';
import { listed, mountFolder, placeOf, useVersions, type Versions } from './places.ts';
import { fetchFile, Missing } from './transfer.ts';

export interface LoadOptions {
  /** Hears the share that is done, from 0 to 1; the last one is always exactly 1. */
  progress?: (share: number) => void;
  /** The game can do without these files: their absence is no matter for the player. */
  optional?: boolean;
  /** The game stands still without them: the player can only try again. */
  needed?: boolean;
}

interface Running {
  share: number;
  heard: Set<() => void>;
  done: Promise<boolean>;
}

const cache = new Map<string, unknown>();
const running = new Map<string, Running>();
/** What the server has said that it doesn't have. */
const gone = new Set<string>();
/** The batch that was asked for last, for later. */
let prefetched: Promise<boolean> = Promise.resolve(true);

/** Brings files by their paths, which begin at the game's folder, and keeps what they hold. */
export const loader = {
  /**
   * Loads what isn't there yet, side by side. When files that the game needs can't be had, the player
   * is asked to try again. Answers whether everything is there; never throws.
   */
  async load(paths: string | readonly string[], options: LoadOptions = {}): Promise<boolean> {
    const { progress, optional, needed } = options;
    const all = [...new Set([paths].flat())];
    const begun = new Set(all.filter((path) => running.has(path)));
    let missing = await loadAll(all, (share) => progress && share < 1 && guarded(() => progress(share)));
    // Somebody who could do without has asked before, perhaps too early.
    if (!optional && missing.some((path) => begun.has(path))) missing = await loadAll(missing);
    while (missing.length > 0 && !optional && (await askToTryAgain(needed))) {
      missing = await loadAll(missing);
      // A release has come since the page was opened: only a new page knows where it has these files.
      if (missing.some((path) => gone.has(path)) && (await pageIsThere())) location.reload();
    }
    if (progress) guarded(() => progress(1));
    return missing.length === 0;
  },

  /** Loads files without which nothing can go on. When this returns, they are there. */
  async need(paths: string | readonly string[], progress?: LoadOptions['progress']): Promise<void> {
    while (!(await loader.load(paths, { progress, needed: true })));
  },

  /** What a loaded file holds. */
  get<Content>(path: string): Content | undefined {
    return cache.get(path) as Content | undefined;
  },

  /** Takes in a file that came inside another one. What is there already stays as it is. */
  async take(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    if (cache.has(path) || running.has(path)) return;
    cache.set(path, await kindOf(path, '')(bytes, path));
  },

  /** Whether files are on their way. */
  get busy(): boolean {
    return running.size > 0;
  },

  /** Forgets what a file holds, once it has been read for good. */
  forget(path: string): void {
    cache.delete(path);
  },

  /** Loads one file that the caller can do without, and answers what it holds. */
  async fetch<Content>(path: string): Promise<Content | undefined> {
    await loader.load(path, { optional: true });
    return loader.get<Content>(path);
  },

  /**
   * Brings files that will be wanted later (prefetching), one batch after the other, so that what is
   * wanted now isn't held up. Answers whether this batch is there.
   */
  prefetch(paths: readonly string[]): Promise<boolean> {
    prefetched = prefetched.then(() => loader.load(paths, { optional: true }));
    return prefetched;
  },

  /**
   * Lets the browser bring files that are asked for soon, in this order. It needs no script for that, so they
   * come even while the page is busy.
   */
  announce(paths: readonly string[]): void {
    const links = paths.map((path) => {
      const href = placeOf(playableName(path));
      return Object.assign(document.createElement('link'), {
        rel: 'preload',
        as: 'fetch',
        crossOrigin: 'anonymous',
        href,
      });
    });
    document.head.append(...links);
  },

  /** Says where paths with this beginning lie: a folder, relative to the game's or anywhere. */
  mount(beginning: string, folder: string): void {
    mountFolder(beginning, folder);
  },

  /** Says what files with this ending hold. */
  kind(ending: string, parse: Parse): void {
    addKind(ending, parse);
  },

  /**
   * Reads the list of the game's files, and under which names their present versions lie, so that everything but
   * this list can be kept for ever.
   */
  async versions(path = 'version.json'): Promise<void> {
    await loader.need(path);
    useVersions(loader.get<Versions>(path)!);
  },

  /** The game's files whose paths look so. Whoever adds one to `art/` finds it here. */
  listed,

  /** Reads which single pictures lie in atlases, so that they are found by their own paths: without it, all are lost. */
  async atlases(path: string): Promise<void> {
    await loader.need(path);
    addAtlases(loader.get<Atlases>(path)!);
  },
};

/** Loads files side by side and answers those that can't be had. */
async function loadAll(paths: string[], progress?: (share: number) => void): Promise<string[]> {
  const files = paths.map(loadOne);
  let last = 0;
  const tell = () => {
    const share = files.reduce((sum, file) => sum + file.share, 0) / files.length;
    if (share > last) progress?.(share);
    last = Math.max(share, last);
  };
  for (const file of files) file.heard.add(tell);
  const there = await Promise.all(files.map((file) => file.done));
  for (const file of files) file.heard.delete(tell);
  return paths.filter((_, at) => !there[at]);
}

const PRESENT: Running = { share: 1, heard: new Set(), done: Promise.resolve(true) };

/** The load of a file: the one that runs already, or a new one. */
function loadOne(path: string): Running {
  if (cache.has(path)) return PRESENT;
  const known = running.get(path);
  if (known) return known;
  const file: Running = { share: 0, heard: new Set(), done: Promise.resolve(false) };
  const tell = (share: number) => {
    file.share = share;
    for (const listener of file.heard) listener();
  };
  running.set(path, file);
  file.done = bring(path, tell)
    .then((content) => cache.set(path, content))
    .then(
      () => true,
      (error: unknown) => {
        console.warn(`${path} can't be loaded: ${error instanceof Error ? error.message : error}`);
        if (error instanceof Missing) gone.add(path);
        return false;
      },
    )
    .finally(() => {
      running.delete(path);
      tell(1);
    });
  return file;
}

async function bring(path: string, tell: (share: number) => void): Promise<unknown> {
  const atlas = atlasOf(path);
  if (!atlas) return fetchFile(path, tell);
  if (!(await loadOne(atlas).done)) throw new Error(`its atlas ${atlas} is missing`);
  return cutPicture(path, loader.get(atlas)!);
}
