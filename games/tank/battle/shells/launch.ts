import type { Object3D, Vector3 } from 'three';
import { addScript } from '../../../../engine/script/life.ts';
import { fromLibrary } from '../effects.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { face, placeOf } from '../space.ts';
import { Projectile } from './Projectile.ts';
import { ShotKind } from './ShotKind.ts';

interface Launch {
  /** Name of the shell's model in the library. */
  model: string;
  from: Object3D;
  target: Vector3;
  /** Where it flies when that is not straight to the target. */
  facing?: Vector3;
  power: number;
  id?: ShotKind;
  isCameraTrack?: boolean;
}

/** Sends a shell off. */
export function launch(level: LevelDirector, parentNode: Object3D, shot: Launch): Object3D {
  const { model, from, target, facing = target, power, id = ShotKind.Shell, isCameraTrack = false } = shot;
  const shell = fromLibrary(level, model, placeOf(from));
  face(shell, facing);
  addScript(shell, Projectile, { level }).initData({ id, mubiao: target, power, parentNode, isCameraTrack });
  level.ziDanData.push(shell);
  return shell;
}
