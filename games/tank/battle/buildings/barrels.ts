import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { ExplosiveBarrel } from './ExplosiveBarrel.ts';

/** Sets a barrel off, if the node is one that still stands. */
export function setOffBarrel(level: LevelDirector, node: Object3D | null): boolean {
  const at = node ? level.zhayaoNodesData.indexOf(node) : -1;
  if (at < 0) return false;
  level.zhayaoNodesData.splice(at, 1);
  getScript(node!, ExplosiveBarrel)?.kaiqijiance();
  return true;
}
