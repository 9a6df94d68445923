import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { playAniByFrames1, playAnimations, playIntervalAni, playParticle } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { changeToolT } from '../scene/wear.ts';
import { Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Filing } from '../state/phases.ts';
import { NAIL_SHAPES } from '../tables/choices.ts';
import { GameTables } from '../tables/GameTables.ts';
import type { Desk, Step } from './Desk.ts';

/** The clip's frames in a second, and where in it the sides are filed, the file changes over, and leaves. */
const PACE = 30;
const SIDES = [40, 130] as const;
const CHANGE = 100;
/** The file leaves in the last part of the clip, however long that is. */
const OUT = 190 / 220;
/** A side takes so many ticks of filing. */
const TICKS = 60;
const TICK_MS = 25;
/** The last ones change nothing that is seen. They come by themselves: whoever sees a filed side lifts his finger. */
const ALIKE = 2;
const COMES_MS = 500;
const MOVE_MS = 1000;

/** The file gives the nails their shape, first on one side, then on the other. */
export class FileStep implements Step {
  private readonly curNail: Object3D;
  private readonly knife: Object3D;
  private readonly frames: number;
  private readonly filed = Object.values(NAIL_SHAPES)[GameGlobals.sNailShape]!;
  private index = 0;
  private isAside = false;

  constructor(
    readonly node: Object3D,
    private readonly desk: Desk,
  ) {
    this.curNail = part(node, GameGlobals.getNailNodeName('Nail_'));
    this.knife = part(this.curNail, 'Knife001');
    this.frames = GameTables.AniFrames[GameGlobals.sNailShape]![0]!;
    void changeToolT(part(this.knife, 'Knife002'), GameTables.State_Mill);
  }

  begin(): void {
    const { desk, curNail } = this;
    setActive(curNail, true);
    this.dust(false);
    playAniByFrames1(curNail, 'In', 0);
    desk.later(COMES_MS, () => {
      GameGlobals.nSteps = Filing.Comes;
      playAnimations(curNail, 'In');
      if (this.filed === 'right') this.stepAside(true);
      desk.later(MOVE_MS, () => {
        GameGlobals.nSteps = Filing.Ready;
        desk.showHold(true);
        this.file(0);
      });
    });
  }

  press(): void {
    this.dust(true);
  }

  release(): void {
    this.dust(false);
  }

  leave(): void {
    // A finger may have come down since, and its lifting is the next step's.
    this.dust(false);
    setActive(this.curNail, false);
  }

  /** Files one side, 0 or 1, as long as the finger is down. */
  private file(side: 0 | 1): void {
    const { desk } = this;
    const stop = desk.ticks(TICK_MS, () => {
      if (!GameGlobals.bMouseMoving && this.index < TICKS - ALIKE) return;
      // A finger that lay there before the file came is held, too.
      if (GameGlobals.nSteps === Filing.Ready) GameGlobals.nSteps = Filing.FirstSide;
      if (!GameGlobals.bParticling) this.dust(true);
      this.index++;
      playAniByFrames1(this.curNail, 'Filing', (SIDES[side] + this.index) / PACE);
      // A nail that is filed on one side only fills half of the bar.
      desk.goOn(1 / (2 * TICKS));
      desk.onShocking(Tremble.File);
      if (this.index < TICKS) return;
      stop();
      this.index = 0;
      if (side === 0 && this.filed === 'both') this.changeOver();
      else this.finish();
    });
  }

  private changeOver(): void {
    GameGlobals.nSteps = Filing.ChangesOver;
    this.dust(false);
    playIntervalAni(this.curNail, 'Filing', CHANGE / PACE);
    this.stepAside(true);
    this.desk.later(MOVE_MS, () => {
      GameGlobals.nSteps = Filing.SecondSide;
      this.file(1);
    });
  }

  private finish(): void {
    const { desk } = this;
    GameGlobals.nSteps = Filing.Done;
    desk.showHold(false);
    desk.praise();
    this.dust(false);
    playIntervalAni(this.curNail, 'Filing', (OUT * this.frames) / PACE);
    if (this.isAside) this.stepAside(false);
    desk.curNailAll = part(this.node, 'NailShow');
    desk.later(MOVE_MS, () => desk.checkFinish());
  }

  /** The camera over the table goes to the side that is filed, and back. */
  private stepAside(isAside: boolean): void {
    if (isAside === this.isAside) return;
    this.isAside = isAside;
    playAnimations(this.desk.parts.camareNode, isAside ? 'mozhijia' : 'mozhijiaBack');
  }

  private dust(isOn: boolean): void {
    GameGlobals.bParticling = isOn;
    for (const cloud of this.knife.children.slice(1)) playParticle(cloud, isOn);
  }
}
