import { getScripts } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Missile } from '../../play/air/Missile.ts';
import { Player } from '../../play/hand/Player.ts';
import { Weapon } from '../../play/hook/Weapon.ts';

/** What only happens where a level leaves room for it, and how often it did. */
export interface Feats {
  /** A villain's dart was sent back. */
  dart: number;
  /** A helicopter's rocket was caught, and flung away. */
  rocket: number;
}

/** Counts until the referee hears nothing more. */
export function watchFeats(referee: object): Feats {
  const feats: Feats = { dart: 0, rocket: 0 };
  MesManager.on(ESceneEvent.ReflectBullet, referee, () => void feats.dart++);
  MesManager.on(ESceneEvent.DragWeapons, referee, () => {
    for (const { EnemyTarget } of getScripts(Player.instance.owner, Weapon))
      if (EnemyTarget instanceof Missile && EnemyTarget.isHit) feats.rocket++;
  });
  return feats;
}
