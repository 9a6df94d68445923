import type { PointData } from 'pixi.js';
import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { playAnimations } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';
import type { Desk, Step } from './Desk.ts';
import type { Place } from './fullest.ts';
import { FULL_BAR } from './Hud.ts';
import { OrnamentWork } from './OrnamentWork.ts';
import { PictureWork } from './PictureWork.ts';
import { StickerWork } from './StickerWork.ts';

/** Between two views of the hand, and until the list comes. */
const VIEW_MS = 1000;
const LIST_MS = 2000;

/** How long the finished hand is looked at before the result, by the step that was the last. */
const JOY_MS: Readonly<Record<number, number>> = { 4: 3000, 5: 2500, 6: 2300 };
export const USUAL_JOY_MS = 3000;

/** Steps that have things of their own beside the nail. */
const BESIDE = [GameTables.State_Draw, GameTables.State_Draw2, GameTables.State_Beautify];

/** What one finger gets. */
export interface FingerWork extends Omit<Step, 'node' | 'begin'> {
  /** Shows on another nail what the last one got. */
  changeOtherT(finger: number): void;
  dispose?(): void;
}

/** Pictures, stickers and ornaments, one finger after the other. */
export class FingerSteps implements Step {
  private readonly nails: Object3D;
  private readonly works = new Map<number, FingerWork>();

  constructor(
    readonly node: Object3D,
    private readonly desk: Desk,
  ) {
    this.nails = part(node, GameGlobals.getNailNodeName('NailAll_'));
  }

  /** The finger that is worked on, from 1, the thumb. */
  private get finger(): number {
    return GameGlobals._curData!.DrawAt![GameGlobals.nCurFinger - 1]! / 2;
  }

  private get work(): FingerWork {
    const step = GameGlobals.nGameState;
    let work = this.works.get(step);
    if (!work) {
      work = this.makeWork(step);
      this.works.set(step, work);
    }
    return work;
  }

  /** Who follows the panel's drags, when it is their turn. */
  get drawColor(): PictureWork | undefined {
    const work = this.works.get(GameTables.State_Draw);
    return work instanceof PictureWork ? work : undefined;
  }
  get drawPaper(): StickerWork | undefined {
    const work = this.works.get(GameTables.State_Draw2);
    return work instanceof StickerWork ? work : undefined;
  }

  /** Brings the next finger to the place of work, and lets choose. */
  begin(): void {
    const { desk } = this;
    if (GameGlobals.nCurFinger === 1) this.changeAni();
    else this.switchFingeAni();
    const { camareNode: rig, hand } = desk.parts;
    desk.later(VIEW_MS, () => {
      playAnimations(rig, 'Show');
      playAnimations(hand, `Show${this.finger}`);
    });
    this.layBeside(GameGlobals.nGameState);
    desk.hud?.RefreshList();
    desk.later(LIST_MS, () => desk.showMainList());
  }

  choose(): void {
    this.work.choose?.();
  }
  press(finger: PointData): void {
    this.work.press?.(finger);
  }
  move(finger: PointData): boolean {
    return this.work.move?.(finger) ?? false;
  }
  release(): void {
    this.work.release?.();
  }

  left(): Place | undefined {
    return this.work.left?.();
  }

  leave(): void {
    this.layBeside(undefined);
  }

  /** Frees what its nails wear. */
  dispose(): void {
    for (const work of this.works.values()) work.dispose?.();
  }

  /** Lays what belongs to a step beside the nail, and takes the rest away. */
  private layBeside(now: number | undefined): void {
    for (const step of BESIDE) setActive(part(this.node, `Beside${step}`), step === now);
  }

  /** Before the first finger the whole hand is seen. */
  private changeAni(): void {
    const { desk, nails } = this;
    if (desk.curNailAll) setActive(desk.curNailAll, false);
    desk.curNailAll = nails;
    setActive(nails, true);
    playAnimations(desk.parts.camareNode, 'ShowAll');
    playAnimations(desk.parts.hand, 'ShowAll');
  }

  /** The finger before goes back to the others. */
  private switchFingeAni(): void {
    const { camareNode: rig, hand } = this.desk.parts;
    const before = GameGlobals._curData!.DrawAt![GameGlobals.nCurFinger - 2]! / 2;
    playAnimations(rig, 'ShowBack');
    playAnimations(hand, `ShowBack${before}`);
  }

  private makeWork(step: number): FingerWork {
    const bench = {
      desk: this.desk,
      node: this.node,
      nails: this.nails,
      finger: () => this.finger,
      done: () => this.stepsOver(),
    };
    if (step === GameTables.State_Draw) return new PictureWork(bench);
    if (step === GameTables.State_Draw2) return new StickerWork(bench);
    return new OrnamentWork(bench);
  }

  /** This finger is done. */
  private stepsOver(): void {
    const { hud } = this.desk;
    const step = GameGlobals.nGameState;
    this.desk.praise();
    GameGlobals.nCurFinger++;
    GameGlobals.nLookSelect = 0;
    GameGlobals.nSteps = 1;
    GameGlobals.bGameWin = false;
    hud?.setProgress(FULL_BAR);
    hud?.updateTask(false);
    hud?.handSlip(false);
    hud?.handSlip1(false);
    if (GameGlobals.nCurFinger > GameGlobals.nDrawLen) this.checkChange();
    this.desk.checkFinish(JOY_MS[step]);
  }

  /** Nails that were not worked on get the last picture, sticker or ornament. */
  private checkChange(): void {
    for (const [at, step] of (GameGlobals._curData!.ChangeState ?? []).entries())
      if (!GameGlobals.findFinger(2 * (at + 1))) this.works.get(step)?.changeOtherT(at + 1);
  }
}

/** What the works on single fingers share. */
export interface Bench {
  desk: Desk;
  /** The prefab with all their tools, and in it the nails: finger k's is child 2k. */
  node: Object3D;
  nails: Object3D;
  finger(): number;
  done(): void;
}
