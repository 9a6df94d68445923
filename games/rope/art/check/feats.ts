import { vi } from 'vitest';
import { getScript, getScripts } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Bullet } from '../../play/air/Bullet.ts';
import { Copter } from '../../play/air/Copter.ts';
import { Missile } from '../../play/air/Missile.ts';
import { Player } from '../../play/hand/Player.ts';
import { Weapon } from '../../play/hook/Weapon.ts';
import { barrelsLeft, roster } from '../../play/level/roster.ts';
import { Box } from '../../play/prop/Box.ts';
import { Brick } from '../../play/prop/Brick.ts';
import type { GameObject } from '../../play/prop/GameObject.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** What only happens where a level leaves room for it, and how often it did. */
export interface Feats {
  /** A villain's dart was sent back. */
  dart: number;
  /** A helicopter has fired a rocket. */
  fired: number;
  /** One was caught, and flung away. */
  rocket: number;
  /** One has reached the player. */
  struck: number;
  /** A crate was pulled away that hides a helicopter. */
  pull: number;
  /** A brick came down on a barrel, or beside it, and set it off. */
  brick: number;
}

/** Counts until the referee hears nothing more. Answers who tells how often it was by then. */
export function watchFeats(referee: object): () => Feats {
  const feats = { dart: 0, rocket: 0, pull: 0, brick: 0 };
  const fire = vi.spyOn(Missile.prototype, 'Fire').mockClear();
  MesManager.on(ESceneEvent.ReflectBullet, referee, () => void feats.dart++);
  MesManager.on(ESceneEvent.DragWeapons, referee, () => {
    const flung = getScripts(Player.instance.owner, Weapon).flatMap(({ EnemyTarget }) =>
      EnemyTarget?.isHit ? EnemyTarget : [],
    );
    feats.rocket += flung.filter((thing) => thing instanceof Missile).length;
    if (flung.some(hidesCopter)) feats.pull++;
  });
  GlobalD3Environment.Scene3D.traverse((node) => {
    const brick = getScript(node, Brick);
    if (!brick) return;
    const knock = brick.onCollisionEnter;
    // Only what goes off within its knock is its doing.
    brick.onCollisionEnter = (other) => {
      const barrels = barrelsLeft().length;
      knock.call(brick, other);
      if (barrelsLeft().length < barrels) feats.brick++;
    };
  });
  return () => {
    const shots = fire.mock.contexts.filter((shot) => shot instanceof Missile);
    const rockets = shots.filter((shot) => !(shot instanceof Bullet));
    const struck = rockets.filter(({ isHit, timer, time }) => !isHit && timer >= time);
    return { ...feats, fired: rockets.length, struck: struck.length };
  };
}

/** Crates of a fort come with its copter. */
const hidesCopter = (thing: GameObject) =>
  thing instanceof Box &&
  roster.enemies.some(
    (villain) => villain instanceof Copter && !villain.isHit && villain.owner.parent === thing.owner.parent,
  );
