/*
 * Presses a sticker onto one nail: a film comes in over it, then a bottle, and drags move the
 * bottle along while the painter is told where it stands. Once its four pictures are there, choose
 * makes a painter, puts its textures on nail and film and calls comeIn, which takes nSteps from
 * Comes to Ready; until then press and drag do nothing. The painter answers through two callbacks:
 * one fills the bar, the other calls finish, which sends film and bottle out and reports to the
 * bench. The newest painter is the one at work; the older ones are kept until dispose.
 */
import { Mesh, type Object3D } from 'three';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { ownMaterials } from '../../../engine/world/graphics.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import { pixelsOf } from '../../../engine/world/paint/pixels.ts';
import { filmShadow } from '../look/shadows.ts';
import { StickerPainter } from '../paint/StickerPainter.ts';
import { playAnimations } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { picture, picturePath, wearTexture } from '../scene/wear.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Placing } from '../state/phases.ts';
import type { Bench, FingerWork } from './FingerSteps.ts';

/** How far the bottle comes with each move of the finger, in units, and where it begins. */
const STEP = 0.002;
const START_Z = 0.2817621;
/** Strips that fill the bar. */
const STRIPS = 48;
/**
 * Both this and READY_MS count from the film's entry. Between 800 and 1500 ms the bottle can
 * already be pressed, but drags don't move it yet, because bDrawed is still set.
 */
const BOTTLE_MS = 800;
const READY_MS = 1500;
const OUT_MS = 1000;
const THUMB = 1;

/** A sticker: the spray presses its motif through the film. */
export class StickerWork implements FingerWork {
  private readonly sticker: Object3D;
  private readonly bottle: Object3D;
  private readonly mist: Particles;
  /** What nails wear lasts as long as the nails. */
  private readonly painters: StickerPainter[] = [];

  constructor(private readonly bench: Bench) {
    this.sticker = part(bench.node, 'Sticker');
    this.bottle = part(bench.node, 'Bottle');
    this.mist = getScript(part(this.bottle, 'mist'), Particles)!;
  }

  /**
   * Fingers count from 1 and films from 0, so finger 3 has child 2. It is looked up anew at each
   * read and follows the bench's finger.
   */
  private get film(): Mesh {
    const film = this.sticker.children[this.bench.finger() - 1];
    if (film instanceof Mesh) return film;
    throw new Error('A finger has no film');
  }

  choose(): void {
    const { desk, nails, finger } = this.bench;
    const names = {
      begins: `start_${GameGlobals.nCurFinger}`,
      mask: `NailSticker_${GameGlobals.nLookSelect + 1}`,
      film: `NailSticker2_${GameGlobals.nLookSelect + 1}`,
      colours: coloursOfLevel(),
    };
    desk.withPictures(Object.values(names), () => {
      console.log(picturePath(names.mask), picturePath(names.colours));
      const pixels = (name: string) => pixelsOf(picture(name));
      const painter = new StickerPainter(
        {
          begins: pixels(names.begins),
          mask: pixels(names.mask),
          film: pixels(names.film),
          colours: pixels(names.colours),
        },
        finger() === THUMB,
        {
          goesOn: () => {
            desk.goOn(1 / STRIPS);
            this.mist.settings = { ...this.mist.settings, colors: [painter.colour] };
          },
          done: () => this.finish(),
        },
      );
      this.painters.push(painter);
      const { film } = this;
      ownMaterials(film);
      film.customDepthMaterial = filmShadow;
      // Nails are found at twice the finger's number: finger 3 is child 6.
      wearTexture(nails.children[2 * finger()]!, painter.nail.texture);
      wearTexture(film, painter.film.texture);
      this.comeIn(film);
    });
  }

  /** Whichever way the finger goes, but for up, the bottle goes on. */
  onMouseMove2(_dx: number, dy: number): void {
    const painter = this.painters.at(-1);
    if (!GameGlobals.bStart || GameGlobals.bDrawed || !painter || GameGlobals.nSteps !== Placing.Ready)
      return;
    AudioManager.inst.playVibrator(Tremble.Pen);
    if (dy < 0) return;
    // The step is the same however far the finger went: ten moves bring 0.02 units. A sideways
    // move has dy 0 and counts, too.
    this.bottle.position.z += STEP;
    painter.onHitRay(this.bottle.position.z);
  }

  press(): void {
    // The flag pairs the two animations: a second press doesn't start Apply1 again, and Apply2
    // follows only a press. As finish clears it, lifting the finger afterwards doesn't disturb the
    // way out.
    if (GameGlobals.bPlayingAni || GameGlobals.nSteps !== Placing.Ready) return;
    GameGlobals.bPlayingAni = true;
    playAnimations(this.bottle, 'Apply1');
  }

  release(): void {
    if (!GameGlobals.bPlayingAni) return;
    GameGlobals.bPlayingAni = false;
    playAnimations(this.bottle, 'Apply2');
  }

  changeOtherT(finger: number): void {
    const last = this.painters.at(-1);
    if (last) wearTexture(this.bench.nails.children[2 * finger]!, last.nail.texture);
  }

  dispose(): void {
    for (const painter of this.painters) painter.dispose();
  }

  private comeIn(film: Object3D): void {
    const { bottle, sticker } = this;
    const { desk } = this.bench;
    GameGlobals.nSteps = Placing.Comes;
    GameGlobals.bDrawed = true;
    GameGlobals.curTool = bottle;
    setActive(film, true);
    playAnimations(sticker, 'In');
    desk.later(BOTTLE_MS, () => {
      // Set back before it is shown, or the bottle would appear where the last finger's work left
      // it.
      bottle.position.z = START_Z;
      setActive(bottle, true);
      playAnimations(bottle, 'In');
      GameGlobals.nSteps = Placing.Ready;
    });
    desk.later(READY_MS, () => {
      desk.hud?.handSlip(true);
      GameGlobals.bDrawed = false;
    });
  }

  private finish(): void {
    // Held in a constant, since the getter may give another finger's film by the time the timer
    // hides this one.
    const { bottle, sticker, film } = this;
    GameGlobals.bMouseMoving = false;
    GameGlobals.bPlayingAni = false;
    GameGlobals.bDrawed = true;
    playAnimations(sticker, 'Out');
    playAnimations(bottle, 'Out');
    this.bench.desk.later(OUT_MS, () => {
      setActive(bottle, false);
      setActive(film, false);
    });
    this.bench.done();
  }
}

/** The colours that shine through the stickers of this level. */
function coloursOfLevel(): string {
  const path = GameGlobals._curData!.targetPng ?? 'res/image/target_1.png';
  // Pictures are asked for by bare name, so folder and ending both go: "res/image/target_1.png"
  // becomes "target_1". Without the g flag only the folder would.
  return path.replace(/^res\/image\/|\.png$/g, '');
}
