import type { Object3D } from 'three';
import { endLife, getScript } from '../../../../engine/script/life.ts';
import { explode } from '../effects.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { Projectile } from '../shells/Projectile.ts';
import { placeOf } from '../space.ts';

/** Takes spent shots away (pinyin zi dan: bullet). Where one of the player's ends, there is an explosion. */
export function ziDanManagerUpdate(level: LevelDirector): void {
  level.ziDanData = level.ziDanData.filter((node) => {
    const shot = getScript(node, Projectile);
    if (shot && !shot.vis) return true;
    if (shot?.isPlayers) explode(level, placeOf(node));
    endLife(node);
    return false;
  });
}

/** Ends all shots in flight. */
export function ziDanClear(nodes: readonly Object3D[]): void {
  for (const node of nodes) {
    const shot = getScript(node, Projectile);
    if (shot) shot.vis = true;
    else endLife(node);
  }
}
