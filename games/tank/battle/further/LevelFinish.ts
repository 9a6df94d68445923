import { keepWin } from '../../save/gold.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { LevelActionState as State } from '../level/LevelActionState.ts';
import type { FurtherDirector } from './FurtherDirector.ts';

/** Ticks between the end of a won level and its chests. */
const TO_CHESTS = 60;

type Step = 'wait' | 'won' | 'lost' | 'over';

/** Gold that lies in a level. */
interface Coin {
  selfMoneyValue: number;
  /** Nobody has taken it yet. */
  isThrowState(): boolean;
}

/** An end that a level comes to by itself, for levels that nobody has to shoot empty. */
export class LevelFinish {
  isLevelWin = false;
  isPerfectComplete = false;
  isLevelFinish = false;
  /** Lets the level go on from where it stands: from the battle to its end, and from there until it is over. */
  isNextState = false;
  levelAllMoneys: Coin[] = [];
  /** Of a tower that the player has to hold, where there is one. */
  levelTowerHealth = 0;
  levelTowerHealthMax = 0;
  private step: Step = 'wait';
  private ticks = 0;

  constructor(private readonly level: FurtherDirector) {}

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

  /** Something other than a shot hurts the player. Pledged. */
  applyHurt(value: number): void {
    const { level } = this;
    if (!level.player || !this.isAlive()) return;
    level.player.selfHealth = Math.max(level.player.selfHealth - value, 0);
    level.refreshPlayerHealthValue();
    SoundPlayer.playSound('playerHit');
    if (!this.isAlive()) this.playerDead();
  }
  isAlive(): boolean {
    return (this.level.player?.selfHealth ?? 0) > 0;
  }

  /** The player goes on where he was beaten, or where his tower fell. */
  levelGameRelife(): void {
    const { level } = this;
    if (level.actionState !== State.FinishUpdate || this.isLevelWin || this.step !== 'over') return;
    this.isLevelFinish = false;
    if (this.levelTowerHealth <= 0) this.levelTowerHealth = this.levelTowerHealthMax;
    if (this.isAlive()) level.setActiionState(State.Battle);
    else level.resetPlayerData();
  }

  /** One frame. */
  update(): void {
    switch (this.level.actionState) {
      case State.Battle:
        this.goOn(State.FinishEnter);
        break;
      case State.FinishEnter:
        this.levelFinishEnter();
        break;
      case State.FinishUpdate:
        this.levelFinishUpdate();
        this.goOn(State.EndEnter);
        break;
      case State.EndEnter:
        this.isNextState = false;
        this.level.setActiionState(State.EndUpdate);
        break;
      case State.EndUpdate:
        this.goOn(State.Ended);
        break;
    }
  }

  private goOn(state: State): void {
    if (this.isNextState) this.level.setActiionState(state);
  }

  private levelFinishEnter(): void {
    const { level } = this;
    this.isNextState = false;
    this.isLevelFinish = true;
    this.ticks = 0;
    this.step = this.isLevelWin ? 'won' : 'lost';
    if (this.isLevelWin) keepWin();
    UserStore.isShowSignIn = true;
    UserStore.levelMoneyValue = this.levelAllMoneys
      .filter((coin) => coin.isThrowState())
      .reduce((sum, { selfMoneyValue }) => sum + selfMoneyValue, 0);
    level.refreshPlayerHealthValue();
    level.setActiionState(State.FinishUpdate);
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
