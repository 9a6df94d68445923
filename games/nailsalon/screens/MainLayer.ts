import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { TransitionName } from '../../../engine/flat/names.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Filing } from '../state/phases.ts';
import { FULL_BAR, type Hud } from '../steps/Hud.ts';
import { GameTables } from '../tables/GameTables.ts';
import { choicePicture } from '../tables/paths.ts';
import { Choices } from './level/Choices.ts';
import { getTaskScore, wishOf } from './level/score.ts';
import { ToolDrag } from './level/ToolDrag.ts';
import { theSalon } from './Salon.ts';
import { showAnew } from './showAnew.ts';

/** The hand leaves before the picture comes onto the nail. */
const PICTURE_MS = 200;
const SHRINK_MS = 300;
/** Of what is missing in the bar, it gains so much in each tick. */
const FILLS = 0.3;
/** The hint to hold: half of the hand's press, and how long the ring is seen. */
const HINT = { size: 1.2, ms: 300, rest: 500 };
const POINTS = { wide: 156, narrow: 186 };
/** Steps that have a mark of their own. */
const MARKS = 4;

const parts = {
  imgBg: Node2D,
  btnReset: Button,
  selectNode: Panel,
  taskBg: Panel,
  taskImg: Picture,
  imgHand: Node2D,
  imgRing: Node2D,
  slipBg: Panel,
  slipBg1: Panel,
  barBg: Node2D,
  progressBar: Node2D,
  pointbg: Node2D,
  more: Label,
};

/** Lies over the hand while a level runs: tools follow the finger, and the customer's wishes are met. */
export class MainLayer extends screenWith(parts) implements Hud {
  declare private choices: Choices;
  private progress = 0;

  override onAwake(): void {
    super.onAwake();
    new ToolDrag(this.imgBg);
    this.choices = new Choices(this.selectNode, (isBought) => this.onListOk(isBought));
    this.onTap(this.btnReset, this.giveUp);
    this.updateLvPoint();
    this.RefreshList();
  }

  override onUpdate(): void {
    const missing = this.progress - this.progressBar.width;
    if (missing !== 0) this.progressBar.width += Math.abs(missing) < 1 ? missing : missing * FILLS;
  }

  RefreshList(): void {
    this.choices.fill(GameGlobals.nGameState);
  }

  showList(isShown: boolean): void {
    this.choices.show(isShown);
  }

  updateTask(isShown: boolean): void {
    const { nGameState: step, nCurScene, bTryUse } = GameGlobals;
    const { taskBg } = this;
    const isFirstVisit = nCurScene === 1 && !bTryUse;
    if (isShown && !(isFirstVisit && step > GameTables.State_Swear)) {
      screenTweens.stop(taskBg.scale);
      showAnew(this.taskImg, choicePicture(step, wishOf(step), GameGlobals._curData!));
      for (const mark of ['met', 'missed']) taskBg.part(mark, Node2D).visible = false;
      taskBg.visible = true;
      taskBg.transition('ani3').play();
      return;
    }
    taskBg.transition('ani3').stop();
    screenTweens.to(taskBg.scale, { x: 0, y: 0 }, SHRINK_MS, { ease: 'quadIn' });
  }

  updateLvPoint(isShown = true): void {
    this.barBg.visible = isShown;
    this.pointbg.visible = isShown;
    if (!isShown) return;
    const { nStateLen, nStateSteps } = GameGlobals;
    // After the last step it stays full.
    if (nStateSteps <= nStateLen) this.setProgress(0);
    for (const [at, point] of this.pointbg.children.entries()) {
      const step = at + 1;
      point.visible = step <= nStateLen;
      const state = step < nStateSteps ? 2 : step === nStateSteps ? 3 : 1;
      if (!(point instanceof Picture)) continue;
      point.skin = `res/image/state${state}.png`;
      point.part('missed', Node2D).visible = step < nStateSteps && GameGlobals.missedSteps.includes(step);
    }
    // Who sees four ticks shall know that fingers are left.
    const left = nStateLen - Math.max(nStateSteps - 1, MARKS);
    this.more.text = left > 0 ? `+${left}` : '';
    this.pointbg.x = nStateLen >= 4 ? POINTS.wide : POINTS.narrow;
  }

  updateProgress(more: number): void {
    this.progress = Math.min(this.progress + more, FULL_BAR);
  }

  setProgress(width: number): void {
    this.progress = Math.min(width, FULL_BAR);
    if (width === 0) this.progressBar.width = 0;
  }

  handUIMove(): void {
    if (!this.wantsHolding()) return;
    const { imgHand, imgRing } = this;
    const { scale } = imgHand;
    imgHand.visible = true;
    screenTweens.stop(scale);
    scale.set(1);
    const press = () => {
      imgRing.visible = this.wantsHolding() && imgHand.visible;
      if (imgRing.visible) screenTimers.once(HINT.rest, this, this.handUIMove);
    };
    const { size, ms } = HINT;
    screenTweens.to(scale, { x: size, y: size }, ms, {
      ease: 'sineInOut',
      done: () => {
        imgRing.visible = false;
        screenTweens.to(scale, { x: 1, y: 1 }, ms, { ease: 'sineInOut', done: press });
      },
    });
  }

  hideHandUI(): void {
    screenTimers.clear(this, this.handUIMove);
    screenTweens.stop(this.imgHand.scale);
    this.imgHand.visible = false;
    this.imgRing.visible = false;
  }

  handSlip(isShown: boolean): void {
    showHint(this.slipBg, 'ani2', isShown);
  }

  handSlip1(isShown: boolean): void {
    showHint(this.slipBg1, 'ani4', isShown);
  }

  showRetButton(isShown: boolean): void {
    this.btnReset.visible = isShown;
  }

  override destroy(): void {
    this.owner.destroy();
  }

  private wantsHolding(): boolean {
    const { nGameState: step, nSteps } = GameGlobals;
    return step === GameTables.State_Draw2 || (step === GameTables.State_Mill && nSteps < Filing.Done);
  }

  /** Brings the choice onto the nail, with points when it was wished for or bought. */
  private onListOk(isBought: boolean): void {
    const { nGameState: step, nLookSelect } = GameGlobals;
    const salon = theSalon();
    this.showList(false);
    const gift = nLookSelect + 1;
    const isWish = wishOf(step) === gift;
    if (isWish || isBought) GameGlobals.taskScore += getTaskScore(step);
    // A special customer is happy with whatever she gets: so it was promised.
    const isHappy = isWish || isBought || GameGlobals.bTryUse;
    if (!isHappy) GameGlobals.missedSteps.push(GameGlobals.nStateSteps);
    else if (!isWish) {
      GameGlobals.otherGifts[GameGlobals.nStateSteps] = gift;
      showAnew(this.taskImg, choicePicture(step, gift, GameGlobals._curData!));
    }
    const mark = isHappy ? 'met' : 'missed';
    this.taskBg.part(mark, Node2D).visible = true;
    this.taskBg.transition(mark).play();
    if (step === GameTables.State_Swear) {
      salon.changeSwearTexture();
      GameGlobals.nSweared = nLookSelect;
    } else if (step === GameTables.State_Draw2) {
      GameGlobals.nSelectPaper = nLookSelect + 1;
      salon.changePaperT();
    } else if (step === GameTables.State_Draw) {
      GameGlobals.nSelectDraw = nLookSelect + 1;
      screenTimers.once(PICTURE_MS, this, () => salon.changeDrawT());
    } else if (step === GameTables.State_Beautify) {
      GameGlobals.nSelectBeauty = nLookSelect + 1;
      salon.changeBeauty();
    }
  }

  /** Back to the menu, where the same wish waits. Whoever has finished gets the reward instead. */
  private giveUp(): void {
    if (!GameGlobals.bStart || GameGlobals.bPlayerMove || GameGlobals.isOver) return;
    GameGlobals.bStart = false;
    GameGlobals.bClickReset = true;
    const salon = theSalon();
    this.destroy();
    salon.mainLayer = undefined;
    salon.removeNode();
    salon.nextGame(false);
  }
}

function showHint(hint: Panel, move: TransitionName, isShown: boolean): void {
  hint.visible = isShown;
  if (isShown) hint.transition(move).play({ times: 0 });
  else hint.transition(move).stop();
}

registerScript('script/core/MainLayer', MainLayer);
