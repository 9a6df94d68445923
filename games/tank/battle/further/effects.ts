/*
 * Copies a model by name out of the level's `FX` group, hangs it under `parent` (the level's owner
 * by default) and leaves its removal to `TimedEffect`.
 */
import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { putAt } from '../space.ts';
import { TimedEffect } from './TimedEffect.ts';

/** Shows one of the library's further effects, which takes itself away. */
export function addEffect(level: LevelDirector, name: string, at: Vector3, parent = level.owner): void {
  const group = childNamed<Object3D>(level.scene.models, 'FX');
  const model = group && childNamed(group, name);
  // Without the group or the model nothing is added, and the caller isn't told.
  if (!model) return;
  const effect = copyNode(model);
  parent.add(effect);
  putAt(effect, at);
  addScript(effect, TimedEffect);
}
