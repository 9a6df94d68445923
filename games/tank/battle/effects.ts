import { Object3D, type Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { endLife, getScript } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import type { LevelDirector } from './LevelDirector.ts';
import { BLAST } from './rules.ts';
import { putAt } from './space.ts';

/** Milliseconds that most effects last. */
const EFFECT_TIME = 1000;

/** Puts a copy of a model of the library into the level. It keeps the model's name. */
export function fromLibrary(level: LevelDirector, name: string, at: Vector3, parent = level.owner): Object3D {
  const model = childNamed(level.scene.models, name);
  if (!model) console.error(`模型库里没有 ${name}`);
  const copy = model ? copyNode(model) : Object.assign(new Object3D(), { name });
  copy.position.copy(at);
  parent.add(copy);
  if (parent !== level.owner) putAt(copy, at);
  return copy;
}

/** Shows an effect of the library for a while. */
export function flash(
  level: LevelDirector,
  name: string,
  at: Vector3,
  { lasts = EFFECT_TIME, parent = level.owner }: { lasts?: number; parent?: Object3D } = {},
): Object3D {
  const effect = fromLibrary(level, name, at, parent);
  endLater(effect, lasts);
  return effect;
}

/** So far its fire is drawn at its own size, in units. */
const FIRE = 3.1;

/** Something blows up, to be seen and heard: the fire goes as far as the blast, which is a shell's if nothing is said. */
export function explode(level: LevelDirector, at: Vector3, reach: number = BLAST.reach[0] / 2): void {
  flash(level, 'E6', at).scale.setScalar(reach / FIRE);
  SoundPlayer.playSound('playerZiDanBaozha');
}

/** Ends a node after so many milliseconds. */
export function endLater(node: Object3D, ms: number): void {
  timers.once(ms, node, endLife as (node: Object3D) => void, node);
}

/** Milliseconds in which a piece shrinks to nothing. */
const SHRINKING = 300;

/** Ends a piece after so many milliseconds; it shrinks away instead of being gone all at once. */
export function vanishLater(node: Object3D, ms: number): void {
  endLater(node, ms);
  shrinkBefore(node, ms);
}

/** Shrinks what will be gone after so many milliseconds. */
export function shrinkBefore(node: Object3D, ms: number): void {
  tweens.to(node.scale, { x: 0.01, y: 0.01, z: 0.01 }, SHRINKING, { delay: ms - SHRINKING, ease: 'backIn' });
}

/** Shakes the player's picture. */
export function shakePicture({ scene }: LevelDirector): void {
  getScript(scene.mainCameraTranslate, Animator)?.restart('DouDong');
}
