import { UserStore } from '../../save/UserStore.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { LevelActionState as State } from '../level/LevelActionState.ts';

/** Ticks between the end of a won level and its chests. */
const TO_CHESTS = 60;

type Step = 'wait' | 'won' | 'lost' | 'over';

/** An end that a level comes to by itself, for levels that nobody has to shoot empty. */
export class LevelFinish {
  isLevelWin = false;
  isPerfectComplete = false;
  isLevelFinish = false;
  private step: Step = 'wait';
  private ticks = 0;

  constructor(private readonly level: LevelDirector) {}

  /** The player is beaten. */
  playerDead(): void {
    if (this.level.actionState !== State.Battle) return;
    this.isLevelWin = false;
    this.level.setActiionState(State.FinishEnter);
  }

  /** The level has reached its goal. */
  levelFinishActive(): void {
    if (this.level.actionState !== State.Battle) return;
    this.isLevelWin = true;
    this.isPerfectComplete = true;
    this.level.setActiionState(State.FinishEnter);
  }

  /** The player goes on where he was beaten. */
  levelGameRelife(): void {
    if (this.level.actionState !== State.FinishUpdate || this.isLevelWin || this.step !== 'over') return;
    this.isLevelFinish = false;
    this.level.resetPlayerData();
  }

  /** One frame. */
  update(): void {
    const { level } = this;
    if (level.actionState === State.FinishEnter) this.levelFinishEnter();
    else if (level.actionState === State.FinishUpdate) this.levelFinishUpdate();
  }

  private levelFinishEnter(): void {
    this.isLevelFinish = true;
    this.ticks = 0;
    this.step = this.isLevelWin ? 'won' : 'lost';
    UserStore.isShowSignIn = true;
    this.level.setActiionState(State.FinishUpdate);
  }

  private levelFinishUpdate(): void {
    const { level, step } = this;
    if (step === 'won') {
      this.ticks += UserStore.frameOffsetValue;
      if (this.ticks <= TO_CHESTS) return;
      level.screens.ShowUIPanel('Box', false);
      level.hud?.showGameGoldUI(true);
      UserStore.setTimeScale(1);
    } else if (step === 'lost') level.screens.ShowUIPanel('Fail', false);
    this.step = 'over';
  }
}
