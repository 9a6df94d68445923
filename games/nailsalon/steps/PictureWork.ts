/*
 * Drags move the pen, and the pixel under its tip goes to a ColorPainter whose texture the nail
 * wears. Choosing frees the last painter and builds a new one once both pictures are there. The
 * painter reports progress and the end through its two callbacks. GameGlobals.bDrawed is shared by
 * all the handlers: it is cleared by a choice and set at the end, and while it is set nothing is
 * painted.
 */
import type { PointData } from 'pixi.js';
import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { pixelsOf } from '../../../engine/world/paint/pixels.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { ColorPainter } from '../paint/ColorPainter.ts';
import { pixelUnder, placeOfPixel } from '../paint/place.ts';
import { playAnimations } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { materialOf, picture, wearTexture } from '../scene/wear.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Painting } from '../state/phases.ts';
import type { Bench, FingerWork } from './FingerSteps.ts';
import { fullestLane, type Place } from './fullest.ts';
import { LedTool, STAGE_UNITS } from './overNail.ts';

/** Where the pen's tip is, seen from its node. */
const TIP = { x: 0.02, z: 0.07 };
const OVER_NAIL = { x: 0.05, z: 0.31 };
const OUT_MS = 1000;
/** How faintly the picture shows over the nail before it is painted. */
const GUIDE = 0.2;

/** A picture, painted with the pen over its faint outline. */
export class PictureWork implements FingerWork {
  private readonly pen: Object3D;
  private readonly led: LedTool;
  /**
   * Undefined from a choice until its pictures are there; drags in that time move nothing.
   */
  private painter: ColorPainter | undefined;

  constructor(private readonly bench: Bench) {
    this.pen = part(bench.node, 'Pen');
    const { world } = bench.desk.parts;
    this.led = new LedTool(this.pen, part(this.pen, 'Pen001'), OVER_NAIL, world, () => this.lift());
  }

  choose(): void {
    const { desk, nails, finger } = this.bench;
    const name = `NailPicture_${GameGlobals.nLookSelect + 1}`;
    const begins = `start_${GameGlobals.nCurFinger}`;
    // The last nail's painter is done: a stroke before the new one is there must not end this nail, too.
    this.dispose();
    GameGlobals.bDrawed = false;
    this.led.begin();
    GameGlobals.curTool = this.pen;
    setActive(this.pen, true);
    desk.showSlider(true);
    desk.withPictures([name, begins], () => {
      const [nail, guide] = [nails.children[2 * finger()]!, part(nails, `Twinkle${finger()}`)];
      this.painter = new ColorPainter(
        pixelsOf(picture(begins)),
        pixelsOf(picture(name)),
        GameGlobals.nLookSelect + 1,
        {
          // Each call is a tenth of the step, so ten calls make it whole.
          goesOn: () => desk.goOn(1 / 10),
          done: () => this.finish(nail, guide, name),
        },
      );
      wearTexture(nail, this.painter.texture);
      wearTexture(guide, textureOf(picture(name)));
      materialOf(guide).opacity = GUIDE;
    });
  }

  /** The pen follows the finger, by units of the stage; also on its way out, when it paints no more. */
  onMouseMove2(dx: number, dy: number): void {
    const { painter, pen } = this;
    if (!GameGlobals.bStart || !painter) return;
    // The stage's y runs along the table's z, so the pen keeps its height.
    pen.position.x += dx / STAGE_UNITS;
    pen.position.z += dy / STAGE_UNITS;
    if (GameGlobals.bDrawed) return;
    if (painter.bCut) {
      AudioManager.inst.playVibrator(Tremble.Pen);
      this.bench.desk.goOn();
    }
    // The tip paints, not the pen's node: with the node at x 0.10 the tip is at 0.12. Where there
    // is no pixel under it, the stroke breaks as it does on lifting.
    painter.onHitRay(pixelUnder(pen.position.x + TIP.x, pen.position.z + TIP.z));
  }

  press(finger: PointData): void {
    if (!GameGlobals.bDrawed) this.led.press(finger);
  }

  move(finger: PointData): boolean {
    return !GameGlobals.bDrawed && this.led.move(finger);
  }

  release(): void {
    this.lift();
    // After the end the pen leaves by its Out clip, so it is no longer laid down.
    if (!GameGlobals.bDrawed) this.led.lieDown();
  }

  left(): Place | undefined {
    const left = this.painter?.left().map(placeOfPixel) ?? [];
    // Places that lead back to no pixel are dropped, so nobody is led to a spot where the tip
    // can't paint. Without a painter the list is empty.
    return fullestLane(left.filter(({ x, z }) => pixelUnder(x, z)));
  }

  /** The next stroke begins where the pen comes down. */
  private lift(): void {
    this.painter?.onHitRay(undefined);
  }

  changeOtherT(finger: number): void {
    // nSelectDraw already counts from 1, unlike nLookSelect in choose, so nothing is added: 3
    // gives NailPicture_3.
    const name = `NailPicture_${GameGlobals.nSelectDraw}`;
    wearTexture(this.bench.nails.children[2 * finger]!, textureOf(picture(name)));
  }

  dispose(): void {
    this.painter?.dispose();
    // Forgetting it makes a second call harmless: both the next choice and the end of the whole
    // step free the painter.
    this.painter = undefined;
  }

  private finish(nail: Object3D, guide: Object3D, name: string): void {
    GameGlobals.bMouseMoving = false;
    GameGlobals.bDrawed = true;
    GameGlobals.bPlayingAni = false;
    GameGlobals.nSteps = Painting.Done;
    // From here the nail wears the picture itself, so the painter's texture can be freed at the
    // next choice.
    wearTexture(nail, textureOf(picture(name)));
    materialOf(guide).opacity = 0;
    playAnimations(this.pen, 'Out');
    this.bench.desk.showSlider(false);
    this.bench.desk.later(OUT_MS, () => setActive(this.pen, false));
    // Comes last, since it raises nCurFinger and resets nSteps for the next finger.
    this.bench.done();
  }
}
