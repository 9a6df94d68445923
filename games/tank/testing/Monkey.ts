import { breathe } from '../../../common/testing/breathe.ts';
import { isInFront } from '../../../common/testing/inFront.ts';
import { Monkey as AnyMonkey } from '../../../common/testing/Monkey.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { placeOf } from '../battle/space.ts';
import { shootAt } from '../battle/testing/marksman.ts';
import { level } from './game.ts';

/** Also presses the scope at every moment, shoots, and is hit. */
export class Monkey extends AnyMonkey {
  /** Takes its hands away, and plays on like anybody else, until the next battle can begin. */
  async calmDown(): Promise<void> {
    this.letGo();
    const before = level();
    const isNext = () => level() !== before && level()?.actionState === LevelActionState.WaitingForStart;
    for (let turn = 0; !isNext(); turn++) {
      if (turn > 400) throw new Error(`Nobody gets out of here:\n${this.diary.join('\n')}`);
      this.goOn();
      clock.step(20);
      await breathe();
    }
    clock.step(120);
  }

  protected override tricks(): (() => void)[] {
    return [this.shoot, this.shoot, this.shoot, this.beHit];
  }

  protected override favourite(): { x: number; y: number } | undefined {
    return seen('fireBut')?.toStage({ x: 90, y: 90 });
  }

  private goOn(): void {
    const way = WAYS_ON.map((name) => seen(name)).find((button) => button && isInFront(button));
    const [enemy] = level()?.npcs ?? [];
    if (way) this.free[0]!.tap(way);
    else if (level()?.actionState === LevelActionState.WaitingForStart) this.free[0]!.tap({ x: 360, y: 420 });
    else if (enemy && seen('fireBut')) level().attackEnemy(enemy, 1e5, level().playerControl, placeOf(enemy));
  }

  private shoot(): void {
    const enemy = this.one(level()?.npcs ?? []);
    if (!enemy || !seen('fireBut')) return;
    this.note(`shoots at ${enemy.name}`);
    shootAt(level(), enemy, 1, 3);
  }

  private beHit(): void {
    const battle = level();
    if (battle?.aimState !== 1) return;
    this.note('is hit');
    battle.attackEnemy(battle.playerControl, 300, battle.npcs[0] ?? null, placeOf(battle.owner));
  }
}

/** Buttons that lead on from every screen to the next battle. */
const WAYS_ON = [
  ...['abandonBut', 'btn_putonglingqu', 'btn_nothank', 'fangqiBut', 'fanhuiBut'],
  ...['closeButton', 'closeBtn', 'closeBut'],
  // A ticked box hides the way to decline.
  'checkBox',
];
