import { payOnce } from '../../../../common/screens/answers.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import type { Dressed } from './index.ts';
import { bringPart } from './parts.ts';

/** What a level was worth, and how to claim it so many times. */
export interface Award {
  isWon: boolean;
  gold: number;
  leave(rate: number): void;
  /** Pays what a plain claim lacks to that, when the player has gone on. */
  payLate(rate: number): void;
}

const RATE = 5;
/** The number counts up or down in so many steps. */
const STEPS = 10;
const STEP_MS = 5;

/** On one host a tick takes the place of the wheel: with it, a won level pays five times for a video. */
export async function offerFiveTimes(screen: Dressed, award: Award): Promise<void> {
  const board = await bringPart('fiveTimes', screen.owner);
  if (!board) return;
  const endWheel = screen.owner.find('endWheel');
  if (endWheel) endWheel.visible = false;
  const [txtAward, checkMark] = [board.part('txtAward', Label), board.part('checkBox/checkMark', Node2D)];
  const [withVideo, plain] = [board.part('Btn_tt_next1', Node2D), board.part('Btn_tt_next2', Node2D)];
  let shown = award.gold;

  const show = (isChecked: boolean) => {
    checkMark.visible = isChecked;
    withVideo.visible = isChecked;
    plain.visible = !isChecked;
  };
  const goldAddAnimate = (goal: number, step: number) => {
    shown += (goal - shown) / step;
    txtAward.text = `+${Math.round(shown)}`;
    if (step > 1) screenTimers.once(STEP_MS, txtAward, goldAddAnimate, goal, step - 1);
  };
  const onCheck = () => {
    show(!checkMark.visible);
    goldAddAnimate(award.gold * (checkMark.visible ? RATE : 1), STEPS);
  };
  const onTap = (button: Node2D, tapped: () => void) =>
    button.onTap(null, () => {
      if (!screen.isThere) return;
      ScreenScript.click();
      tapped();
    });

  show(false);
  goldAddAnimate(award.gold, 1);
  onTap(board.part('checkBox', Node2D), onCheck);
  onTap(plain, () => award.leave(1));
  const pay = payOnce(
    () => screen.isThere,
    () => award.leave(RATE),
    () => award.payLate(RATE),
  );
  onTap(withVideo, () => ScreenScript.playVideo(pay, '观看完整视频才能获得钻石'));
}
