import type { Layout } from '../flat/description.ts';
import { loader } from './loader.ts';

/** Brings a layout together with the pictures that it shows, so that nothing pops up late. */
export async function loadLayout(path: string, needed = false): Promise<Layout | undefined> {
  await (needed ? loader.need(path) : loader.load(path));
  const layout = loader.get<Layout>(path);
  if (layout) await loader.load([...picturesOf(layout)], { optional: true });
  return layout;
}

/** Brings layouts and their pictures for later: they are there then, even if the network has gone. */
export async function prefetchLayouts(paths: readonly string[]): Promise<void> {
  await loader.prefetch(paths);
  await loader.prefetch(paths.flatMap((path) => [...picturesOf(loader.get<Layout>(path) ?? {})]));
}

/** Pictures stand in a layout under these names. */
const SKINS = new Set(['skin', 'skins', 'down', 'off', 'selected']);

function* picturesOf(part: object): Iterable<string> {
  for (const [name, value] of Object.entries(part)) {
    if (typeof value === 'object' && value !== null) yield* picturesOf(value);
    const paths = SKINS.has(name) ? [value].flat() : [];
    yield* paths.filter((path) => typeof path === 'string' && path !== '');
  }
}
