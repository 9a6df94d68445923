import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { seenAt, stopsShells } from '../../battle/aim/sight.ts';
import { EnemyFlyingSoldier } from '../../battle/enemies/EnemyFlyingSoldier.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import type { UnitTypeTag } from '../../battle/roster/families.ts';
import { tagOf, unitBehind } from '../../battle/roster/trace.ts';
import { Projectile } from '../../battle/shells/Projectile.ts';

/** A shell, and the enemy who was under the crosshair when the finger let go. */
interface Shot {
  shell: Projectile;
  unit: Object3D;
  kind: UnitTypeTag;
  /** He was still on his way into the picture, across it. */
  isEntering: boolean;
}

/** A flyer's first leg leads him in from the side; from its end on he flies at the player. */
const isEntering = (unit: Object3D) => getScript(unit, EnemyFlyingSoldier)?.moveIndex === 0;

/** What becomes of shells that were fired with an enemy under the crosshair. */
export class LetGo {
  private readonly shots: Shot[] = [];

  constructor(private readonly level: LevelDirector) {
    const player = level.player!;
    const fire = player.addZiDan.bind(player);
    player.addZiDan = (target, isLast) => {
      const unit = this.underCrosshair();
      const before = level.ziDanData.at(-1);
      fire(target, isLast);
      const shell = level.ziDanData.at(-1);
      if (unit && shell && shell !== before && !this.isDoomed(unit))
        this.shots.push({
          shell: getScript(shell, Projectile)!,
          unit,
          kind: tagOf(unit)!,
          isEntering: isEntering(unit),
        });
    };
  }

  /** Each shot by the kind of enemy that it was for, and whether it has hit him. */
  get shotsAt(): { kind: UnitTypeTag; isEntering: boolean; hits: boolean }[] {
    return this.shots.map(({ shell, unit, kind, isEntering }) => ({
      kind,
      isEntering,
      hits: shell.attackNodeData === unit || shell.attackNodeDatas.includes(unit),
    }));
  }

  private underCrosshair(): Object3D | undefined {
    const { level } = this;
    const { x, y } = level.crosshair;
    const [first] = seenAt(level.scene.mainCamera, x, y).filter(stopsShells);
    return first && unitBehind(level, first.node);
  }

  /** Another shell is on its way to him, after which there may be nobody to hit. */
  private isDoomed(unit: Object3D): boolean {
    return this.shots.some((shot) => shot.unit === unit && this.level.ziDanData.includes(shot.shell.owner));
  }
}
