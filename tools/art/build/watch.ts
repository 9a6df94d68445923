import { watch } from 'node:fs';
import { join } from 'node:path';
import { ROOT, sourceFolders } from './paths.ts';

/** Editors write several files at once: wait until they are done (milliseconds). */
const SETTLE = 200;

/** Builds, and again after each change of a source, one build at a time. What changes during a build counts, too. */
export function buildOnChange(build: () => Promise<unknown>): void {
  let waiting: NodeJS.Timeout | undefined;
  let running = Promise.resolve<unknown>(undefined);
  const buildNext = () => {
    running = running.then(build).catch((error) => console.error(error));
  };
  const changed = () => {
    clearTimeout(waiting);
    waiting = setTimeout(buildNext, SETTLE);
  };
  for (const folder of sourceFolders()) watch(join(ROOT, folder), { recursive: true }, changed);
  console.log('Watching the sources.');
  buildNext();
}
