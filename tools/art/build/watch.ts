import { watch } from 'node:fs';
import { join } from 'node:path';
import { ROOT, sourceFolders } from './paths.ts';

/** Editors write several files at once: wait until they are done (milliseconds). */
const SETTLE = 200;

/** Builds again after each change of a source, one build at a time. */
export function onSourceChange(build: () => Promise<unknown>): void {
  let waiting: NodeJS.Timeout | undefined;
  let running = Promise.resolve<unknown>(undefined);
  const changed = () => {
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      running = running.then(build).catch((error) => console.error(error));
    }, SETTLE);
  };
  for (const folder of sourceFolders()) watch(join(ROOT, folder), { recursive: true }, changed);
  console.log('Watching the sources.');
}
