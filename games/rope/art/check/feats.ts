import { Vector3 } from 'three';
import { getScript, getScripts } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Missile } from '../../play/air/Missile.ts';
import { Player } from '../../play/hand/Player.ts';
import { Weapon } from '../../play/hook/Weapon.ts';
import { Brick } from '../../play/prop/Brick.ts';
import { SETS_OFF } from '../../play/rules.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** What only happens where a level leaves room for it, and how often it did. */
export interface Feats {
  /** A villain's dart was sent back. */
  dart: number;
  /** Falling bricks have set off a barrel. */
  bricks: number;
  /** A helicopter's rocket was caught, and flung away. */
  rocket: number;
}

/** From the foot of a barrel to that of a brick which has set it off, in units. */
const NEAR = SETS_OFF.brick + 0.3;

/** Counts until the referee hears nothing more. */
export function watchFeats(referee: object): Feats {
  const feats: Feats = { dart: 0, bricks: 0, rocket: 0 };
  MesManager.on(ESceneEvent.ReflectBullet, referee, () => void feats.dart++);
  MesManager.on(ESceneEvent.DragWeapons, referee, () => {
    for (const { EnemyTarget } of getScripts(Player.instance.owner, Weapon))
      if (EnemyTarget instanceof Missile && EnemyTarget.isHit) feats.rocket++;
  });
  MesManager.on(ESceneEvent.Explode, referee, (at: Vector3) => {
    GlobalD3Environment.Scene3D.traverseVisible((node) => {
      if (getScript(node, Brick) && node.getWorldPosition(new Vector3()).distanceTo(at) < NEAR)
        feats.bricks++;
    });
  });
  return feats;
}
