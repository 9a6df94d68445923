import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { addScript, setActive } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { ObjectPool } from '../race/ObjectPool.ts';
import { modelFile } from '../runner/files.ts';
import { Stage } from './Stage.ts';

/** Milliseconds without anything new after which nobody waits for the pieces of the next race any more. */
const SILENCE = 3000;

/** Keeps a node as the template of everything with its name. */
export function addTemplate(node: Object3D): void {
  setActive(node, false);
  addScript(node, Stage);
  ObjectPool.prefabDic.set(node.name, node);
}

/** Takes over the pieces whose files are there, and answers the files that are missing. */
export function takePieces(pieces: string[]): string[] {
  const missing = new Set<string>();
  for (const piece of pieces) {
    if (ObjectPool.prefabDic.has(piece)) continue;
    if (loader.get(modelFile(piece))) addTemplate(makePrefab(modelFile(piece)));
    else missing.add(modelFile(piece));
  }
  return [...missing];
}

/** Brings files that the next race wants, for as long as the network gives anything. */
export function bringSoon(files: string[]): Promise<void> {
  return new Promise((end) => {
    const wait = () => timers.once(SILENCE, end, end);
    wait();
    loader.load(files, { optional: true, progress: wait }).then(() => {
      timers.clear(end, end);
      end();
    });
  });
}

/** Brings pieces for a later course, while the player does something else. */
export async function prefetchPieces(pieces: string[]): Promise<void> {
  const missing = takePieces(pieces);
  if (missing.length > 0 && (await loader.prefetch(missing))) takePieces(pieces);
}
