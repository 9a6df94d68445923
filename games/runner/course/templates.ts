import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { addScript, setActive } from '../../../engine/script/life.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { ObjectPool } from '../race/ObjectPool.ts';
import { modelFile } from '../runner/files.ts';
import { Stage } from './Stage.ts';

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

/** Brings pieces for a later course, while the player does something else. */
export async function prefetchPieces(pieces: string[]): Promise<void> {
  const missing = takePieces(pieces);
  if (missing.length > 0 && (await loader.prefetch(missing))) takePieces(pieces);
}
