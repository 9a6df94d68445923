import type { PointData } from 'pixi.js';
import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { endLife, setActive } from '../../../engine/script/life.ts';
import { clock, TICK } from '../../../engine/time/Clock.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { playAnimations, playCrossFadeAni } from '../scene/moves.ts';
import type { Parts } from '../scene/Parts.ts';
import { bring } from '../scene/wear.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { winLevel } from '../state/win.ts';
import { GameTables } from '../tables/GameTables.ts';
import { stepFile } from '../tables/paths.ts';
import { Arrow } from './Arrow.ts';
import { CutStep } from './CutStep.ts';
import type { Desk, Step } from './Desk.ts';
import { FileStep } from './FileStep.ts';
import { FingerSteps, USUAL_JOY_MS } from './FingerSteps.ts';
import { Hint } from './Hint.ts';
import { FULL_BAR, type Hud } from './Hud.ts';
import { PolishStep } from './PolishStep.ts';

const TREMBLE_MS = 30;
const PRAISE_MS = 800;
/** The last part of the joy: the whole hand comes into view. */
const DRAW_BACK_MS = 1000;
/** Seconds from the drumming fingers to their way back. */
const SETTLES = 0.2;

/** What the treatment asks of the salon. */
interface Salon {
  readonly parts: Parts;
  readonly mainLayer: Hud | undefined;
  /** The first step stands on the table. */
  onStateLoaded(): void;
  /** All steps are done and have been admired. */
  showEndOff(): void;
}

/** One customer's hand, from her first step to the last. What still comes when it has ended, is not heard. */
export class Treatment implements Desk {
  curNailAll: Object3D | undefined;
  private step: Step | undefined;
  private readonly placed: Object3D[] = [];
  private fingers: FingerSteps | undefined;
  private hasEnded = false;
  private hasBegun = false;
  private lastTremble = 0;
  private readonly arrow = new Arrow(this.parts);
  private readonly drag = new Hint((isShown) => this.arrow.show(isShown, this.step?.left?.()));
  private readonly hold = new Hint((isShown) => {
    if (isShown) this.hud?.handUIMove();
    else this.hud?.hideHandUI();
  });

  constructor(private readonly salon: Salon) {}

  get parts(): Parts {
    return this.salon.parts;
  }
  get hud(): Hud | undefined {
    return this.salon.mainLayer;
  }
  /** The works on single fingers, which the panel leads by drags. */
  get fingerSteps(): FingerSteps | undefined {
    return this.fingers;
  }

  /** Lays the table for the step that is due. */
  async lay(): Promise<void> {
    const state = GameGlobals._curData!.GameState[GameGlobals.nStateSteps - 1]!;
    GameGlobals.nSteps = 1;
    GameGlobals.nGameState = state;
    if (this.fingers && state > GameTables.State_Mill) this.step = this.fingers;
    else {
      const file = stepFile(state);
      await loader.need(file);
      if (this.hasEnded) return;
      const before = this.step;
      this.step = this.makeStep(state, makePrefab(file));
      before?.leave?.();
    }
    if (this.hasBegun) this.begin();
    else this.salon.onStateLoaded();
  }

  /** The player can begin. */
  begin(): void {
    this.hasBegun = true;
    if (!this.step) return;
    this.hud?.updateLvPoint();
    this.step.begin();
  }

  choose(): void {
    this.step?.choose?.();
  }
  press(finger: PointData): void {
    // Only the first touch hides a hint: further ones may be those of somebody who is stuck.
    if (!GameGlobals.bShowSlider) this.goOn();
    GameGlobals.bShowSlider = true;
    this.step?.press?.(this.arrow.follow(finger, this.step.left?.()));
  }
  move(finger: PointData): boolean {
    return this.step?.move?.(finger) ?? false;
  }
  release(): void {
    this.step?.release?.();
  }

  /** Shows all five nails, for the finished hand. */
  showNails(): void {
    this.step?.leave?.();
    if (this.curNailAll) setActive(this.curNailAll, true);
  }

  /** Clears the table. */
  end(): void {
    this.hasEnded = true;
    timers.clearAll(this);
    this.fingers?.dispose();
    for (const node of this.placed) endLife(node);
    this.showSlider(false);
    this.showHold(false);
    setActive(this.parts.endPart, false);
    setActive(this.parts.praise, false);
    GameGlobals.curTool = undefined;
  }

  later(ms: number, act: () => void): void {
    if (!this.hasEnded) timers.once(ms, this, act);
  }

  ticks(ms: number, act: () => void): () => void {
    timers.loop(ms, this, act);
    return () => timers.clear(this, act);
  }

  withPictures(names: string[], act: () => void): void {
    void bring(...names).then(() => {
      if (!this.hasEnded) act();
    });
  }

  showMainList(): void {
    this.hud?.showList(true);
    this.hud?.updateTask(true);
  }

  showSlider(isShown: boolean): void {
    if (isShown) GameGlobals.bShowSlider = false;
    this.drag.want(isShown);
  }
  showHold(isShown: boolean): void {
    if (isShown) GameGlobals.bShowSlider = false;
    this.hold.want(isShown);
  }

  goOn(share = 0): void {
    this.drag.heed();
    this.hold.heed();
    this.hud?.updateProgress(share * FULL_BAR);
  }

  onShocking(kind = Tremble.Other): void {
    const now = clock.frame * TICK;
    if (now - this.lastTremble < TREMBLE_MS) return;
    this.lastTremble = now;
    AudioManager.inst.playVibrator(kind);
  }

  praise(): void {
    if (GameGlobals.nStateSteps === GameGlobals.nStateLen) {
      winLevel();
      // Nobody leaves a customer who is happy: her reward is on its way.
      this.hud?.showRetButton(false);
    }
    const { praise } = this.parts;
    setActive(praise, false);
    setActive(praise, true);
    AudioManager.inst.playSound('praise');
    this.later(PRAISE_MS, () => setActive(praise, false));
  }

  checkFinish(joyMs = USUAL_JOY_MS): void {
    GameGlobals.nStateSteps++;
    if (GameGlobals.nStateSteps <= GameGlobals.nStateLen) {
      void this.lay();
      return;
    }
    this.hud?.updateLvPoint();
    setActive(this.parts.endPart, true);
    playAnimations(this.parts.hand, `Joy${lastFinger()}`);
    AudioManager.inst.playSound('win');
    this.later(joyMs - DRAW_BACK_MS, () => this.showWholeHand());
    this.later(joyMs, () => this.salon.showEndOff());
  }

  /** From the last nail back to all five: from there the hand is held up. */
  private showWholeHand(): void {
    const { camareNode: rig, hand } = this.parts;
    this.showNails();
    playAnimations(rig, 'ShowBack');
    playCrossFadeAni(hand, `ShowBack${lastFinger()}`, SETTLES);
  }

  private makeStep(state: number, node: Object3D): Step {
    this.parts.gameNode.add(node);
    this.placed.push(node);
    if (state === GameTables.State_Cut) return new CutStep(node, this);
    if (state === GameTables.State_Swear) return new PolishStep(node, this);
    if (state === GameTables.State_Mill) return new FileStep(node, this);
    this.fingers = new FingerSteps(node, this);
    return this.fingers;
  }
}

/** The finger that was worked on last, from 1, the thumb: all nails are cut, polished and filed at the middle one. */
const lastFinger = (): number => (GameGlobals._curData?.DrawAt?.at(-1) ?? 6) / 2;
