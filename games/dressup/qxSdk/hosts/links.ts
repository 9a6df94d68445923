import type { Launch } from './runtimes.ts';

/** Whether a game was opened by a link: from one of these places on the host, or with a link's own mark. */
export function isLinked(launch: Launch | null, scenes: readonly number[] = []): boolean {
  if (!launch) return false;
  if (scenes.includes(Number(launch.scene))) {
    console.log('open by code');
    return true;
  }
  return Object.hasOwn(Object(launch.query), 'customLink');
}
