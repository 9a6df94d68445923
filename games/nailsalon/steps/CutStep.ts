/*
 * Runs the step in which a drill clears a nail of old polish. The desk's press, move and release
 * go to the `LedTool`, which leads the drill, while the `CutTrigger` on its bit reports each piece
 * through `hit`. Every hit adds its share to the desk's progress, and the last one starts the
 * timed ending. From then on the finger no longer reaches the drill.
 */
import type { PointData } from 'pixi.js';
import { type Object3D, Vector3 } from 'three';
import { addScript, endLife, setActive } from '../../../engine/script/life.ts';
import { playAnimations, playParticle } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Cutting } from '../state/phases.ts';
import { GameTables } from '../tables/GameTables.ts';
import { CutTrigger } from './CutTrigger.ts';
import type { Desk, Step } from './Desk.ts';
import { fullestLane, type Place } from './fullest.ts';
import { LedTool } from './overNail.ts';

/** Pieces of old polish that have to go. */
const PIECES = 20;
const START_Z = 0.365;
const OVER_NAIL = { x: -0.029, z: 0.299 };
const REST_MS = 300;
const OUT_MS = 500;

/** The drill takes the old polish off, piece by piece. */
export class CutStep implements Step {
  private readonly drill: Object3D;
  private readonly head: Object3D;
  private readonly led: LedTool;
  private readonly pieces: Object3D;
  private _curIndex = 0;

  constructor(
    readonly node: Object3D,
    private readonly desk: Desk,
  ) {
    this.drill = part(node, 'Polisher');
    // The shop counts tools from 0 and the node names count from 1: selection 0 takes
    // `Polisher001`.
    this.head = part(this.drill, `Polisher00${GameGlobals.shopSelect[GameTables.State_Cut]! + 1}`);
    this.drill.position.z = START_Z;
    setActive(this.head, true);
    playParticle(this.drill.children[0], false);
    // It comes first: each tick, the bit looks where it works, not where it is seen.
    this.led = new LedTool(this.drill, this.head, OVER_NAIL, desk.parts.world, () => bit.lift());
    // The tool above already holds a callback to `bit`, which exists only after the next
    // statement, so it must not be called while the tool is being made.
    this.pieces = part(node, 'NailPart');
    const bit = addScript(part(this.head, 'zhuantou'), CutTrigger, {
      pieces: this.pieces,
      hit: (piece: Object3D) => this.hit(piece),
    });
  }

  begin(): void {
    GameGlobals.curTool = this.drill;
    this.desk.showSlider(true);
  }

  /** Once the nail is clean, the drill leaves, and comes to no finger. */
  private get isNeeded(): boolean {
    return this._curIndex < PIECES;
  }

  press(finger: PointData): void {
    if (this.isNeeded) this.led.press(finger);
  }

  move(finger: PointData): boolean {
    return this.isNeeded && this.led.move(finger);
  }

  release(): void {
    if (this.isNeeded) this.led.lieDown();
  }

  left(): Place | undefined {
    // Until the first hit there is no lane to point to; later it is sought among the nodes still
    // under `pieces`, by their places in the world.
    if (this._curIndex === 0) return undefined;
    return fullestLane(this.pieces.children.map((piece) => piece.getWorldPosition(new Vector3())));
  }

  leave(): void {
    endLife(this.node);
  }

  private hit(piece: Object3D): void {
    const [splinters] = this.drill.children;
    if (splinters) {
      // The splinters hang on the drill, so the piece's place in the world is turned into the
      // drill's own space. Their position serves as the scratch vector.
      splinters.position.copy(this.drill.worldToLocal(piece.getWorldPosition(splinters.position)));
      playParticle(splinters, true);
    }
    AudioManager.inst.playVibrator(Tremble.Drill);
    this.desk.goOn(1 / PIECES);
    // Counted before it is compared, so the 20th hit ends the step, with 20 shares of 1/20 handed
    // on. Testing for equality lets the ending start only once.
    if (++this._curIndex === PIECES) this.finish();
  }

  private finish(): void {
    const { desk } = this;
    GameGlobals.bMouseMoving = false;
    desk.praise();
    // The phase changes 300 ms after the last piece, and the desk checks for the finish 500 ms
    // after that, once `Out` has had its time.
    desk.later(REST_MS, () => {
      GameGlobals.nSteps = Cutting.Done;
      desk.showSlider(false);
      playAnimations(this.head, 'Out');
      desk.later(OUT_MS, () => desk.checkFinish());
    });
  }
}
