import type { PointData } from 'pixi.js';
import { showPrice } from '../../../common/screens/claim.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { BEGIN_ANEW } from '../save/pay.ts';
import type { Ware } from '../save/wares.ts';
import { lowerOnTall } from '../screens/display.ts';
import { gState } from '../tables/gState.ts';
import { targetCard } from './cards.ts';
import { RubbingHand } from './RubbingHand.ts';

/** How much lower the target's card stands on tall phones. */
const LOWER_CARD = 82;
const BAR_WIDTH = 486;
const TIP_FADE_MS = 200;
/** From the left edge of the hand that points to the right, to the tip of its finger. */
const FINGERTIP = 76;

/** The steps that the row of them shows: what each is about, and its last state. */
const STEPS: readonly [ware: Ware, end: gState][] = [
  ['special', gState.CLOTH_CHOOSE],
  ['color', gState.SPRAY],
  ['pattern', gState.BRUSH],
  ['jewelry', gState.JEWELRY_CHOOSE],
];
enum Chip {
  later,
  now,
  done,
  /** Done, but not as the target shows it. */
  missed,
}
const POP = { from: 1.4, ms: 360 };

/** What is seen round the stand: the target, the steps, and how far the pattern is. */
export class RunView {
  private readonly spPurpose: Node2D;
  private readonly btnRestart: Node2D;
  private readonly progress: Node2D;
  private readonly paintTip: Node2D;
  private readonly bareTip: Node2D;
  private readonly hand: RubbingHand;
  /** It is shown how to paint. */
  private isTipUp = false;
  /** It is shown what is still bare. */
  private isPointing = false;

  constructor(
    private readonly run: Node2D,
    private readonly hasMissed: (ware: Ware) => boolean,
    /** Where on the stage the garment's cloth begins and ends. */
    clothEnds: () => readonly [upper: number, lower: number],
  ) {
    this.spPurpose = run.find('spPurpose')!;
    this.btnRestart = run.find('btnRestart')!;
    this.progress = run.find('progress_brush')!;
    this.paintTip = run.find('paintTip')!;
    this.bareTip = run.find('bareTip')!;
    this.hand = new RubbingHand(this.paintTip.find('hand')!, clothEnds);
    lowerOnTall(this.spPurpose, LOWER_CARD);
    BEGIN_ANEW.on('paid', this.btnRestart, () => showPrice(this.btnRestart, 'video_ad', BEGIN_ANEW));
  }

  /** The run begins: only beginning anew is offered until the stand is reached. */
  show(): void {
    this.btnRestart.visible = true;
    showPrice(this.btnRestart, 'video_ad', BEGIN_ANEW);
  }

  changeGameState(state: gState): void {
    const isRun = state >= gState.CLOTH_CHOOSE && state <= gState.JEWELRY_CHOOSE;
    for (const part of [this.spPurpose, this.run.find('steps')!]) part.visible = isRun;
    if (!isRun) this.btnRestart.visible = false;
    else this.run.part('spPurpose/imgPurpose', Picture).skin = targetCard();
    const now = STEPS.findIndex(([, end]) => state <= end);
    STEPS.forEach(([ware], at) => {
      if (at < now) this.showChip(at, this.hasMissed(ware) ? Chip.missed : Chip.done);
      else this.showChip(at, at === now ? Chip.now : Chip.later);
    });
    this.showTip(state === gState.SPRAY || state === gState.BRUSH);
    this.bareTip.visible = false;
    this.isPointing = false;
    this.progress.visible = state === gState.BRUSH;
    if (state === gState.BRUSH) this.updateProgress_brush(0);
  }

  /** What a step has come to pops in. */
  private showChip(at: number, page: Chip): void {
    const chip = this.run.part(`steps/step${at}`, Panel);
    const state = chip.controller('state');
    if (state.page === page) return;
    state.page = page;
    screenTweens.stop(chip.scale);
    chip.scale.set(page >= Chip.done ? POP.from : 1);
    screenTweens.to(chip.scale, { x: 1, y: 1 }, POP.ms, { ease: 'backOut' });
  }

  /** Shows how much of the pattern is on; beyond 1 it is done. */
  updateProgress_brush(value: number): void {
    const [bar, number] = [this.progress.childAt(0)!, this.progress.childAt(1) as Label];
    const share = Math.min(value, 1);
    bar.width = share * BAR_WIDTH;
    number.text = `${Math.floor(share * 100)}%`;
  }

  /** Points at what is still bare, wherever that is on the stage by now; null once the player gets on. */
  pointTo(place: PointData | null): void {
    const { bareTip } = this;
    if (place) {
      bareTip.y = place.y - bareTip.height / 2;
      bareTip.find('hand')!.x = place.x - bareTip.x - FINGERTIP;
    }
    if (this.isPointing === (place !== null)) return;
    this.isPointing = place !== null;
    screenTweens.stop(bareTip);
    if (!bareTip.visible) bareTip.alpha = 0;
    bareTip.visible = true;
    const done = () => Object.assign(bareTip, { visible: this.isPointing });
    screenTweens.to<Node2D>(bareTip, { alpha: place ? 1 : 0 }, TIP_FADE_MS, { done });
  }

  /** It comes softly: whoever rubs already doesn't see it flash up. */
  private showTip(isNeeded: boolean): void {
    const { paintTip, hand } = this;
    screenTweens.stop(paintTip);
    Object.assign(paintTip, { visible: isNeeded, alpha: 0 });
    this.isTipUp = isNeeded;
    if (!isNeeded) {
      hand.stop();
      return;
    }
    hand.begin();
    screenTweens.to<Node2D>(paintTip, { alpha: 1 }, TIP_FADE_MS);
  }

  /** The player knows what to do. */
  hideTip(): void {
    if (!this.isTipUp) return;
    this.isTipUp = false;
    this.hand.stop();
    screenTweens.stop(this.paintTip);
    screenTweens.to<Node2D>(this.paintTip, { alpha: 0 }, TIP_FADE_MS);
  }
}
