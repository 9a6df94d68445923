import type { Object3D } from 'three';
import { isActive } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import { placeOf } from '../../battle/space.ts';

/** What is seen through the scope, in pixels from its middle. */
const LENS = 320;

/** Whom the player has had in his picture, and what the others did to him. */
export class Sightings {
  /** Damage by those whom he had not seen yet. */
  unseen = 0;
  private readonly seen = new Set<Object3D>();

  constructor(private readonly level: LevelDirector) {
    const attack = level.attackEnemy.bind(level);
    level.attackEnemy = (target, power, attacker, from) => {
      if (target === level.playerControl && attacker && !this.seen.has(attacker)) this.unseen += power;
      attack(target, power, attacker, from);
    };
  }

  look(): void {
    const { level, seen } = this;
    for (const unit of level.npcs)
      if (isActive(unit) && !seen.has(unit) && isInPicture(level, unit)) seen.add(unit);
  }
}

/** Whether a unit is in the player's picture now. */
export function isInPicture(level: LevelDirector, unit: Object3D): boolean {
  const { x, y, behind } = toStagePoint(level.scene.mainCamera, placeOf(unit));
  if (behind) return false;
  const { width, height } = stage;
  if (level.aimState === 1) return Math.hypot(x - width / 2, y - height / 2) < LENS;
  return x > 0 && x < width && y > 0 && y < height;
}
