import type { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';
import { LangManager } from '../core/language/LangManager.ts';
import { makeToast } from '../core/toast.ts';

/** A video is here sooner as a rule. Whoever waits for longer wants to know that his tap was heard. */
const SAID_AFTER_MS = 1000;
const BREATH_MS = 1400;
/** It lies over the words of the offer that was tapped, and has to be read there also where its breath is thinnest. */
const OPACITY = 1;

let waiting: ReturnType<typeof setTimeout> | undefined;
let note: Node2D | undefined;

/** Says over the game that the video is on its way, if it takes its time. */
export function sayVideoComes(): void {
  hushVideoNote();
  waiting = setTimeout(() => {
    const made = makeToast(LangManager.Ins.isZH ? '视频加载中…' : 'Loading the video…', OPACITY);
    made.position.set(stage.width / 2, stage.height / 2);
    stage.addChild(made);
    // It breathes: something is going on.
    const breathe = (share: number) => {
      made.alpha = 0.88 - 0.12 * Math.cos(2 * Math.PI * share);
    };
    screenTweens.to(made, {}, BREATH_MS, { times: 0, step: breathe });
    note = made;
  }, SAID_AFTER_MS);
}

/** The video is there, or nothing comes any more. */
export function hushVideoNote(): void {
  clearTimeout(waiting);
  note?.destroy();
  note = undefined;
}
