import type { PointData, Size } from 'pixi.js';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Widths for one unit of height. Phones that are taller leave room above; those that are shorter have none to spare. */
const TALL = 1170 / 2532;
const SHORT = 375 / 667;

/** Measures of the screen, and ways between the design's units and a frame of another size. Pledged. */
export class Display {
  designSize: Size = { width: 720, height: 1280 };
  frameSize: Size = { width: 640, height: 1134 };
  visibleSize: Size = { width: 720, height: 1280 };
  /** Places for whoever follows the design's size, or the canvas's. Nobody does yet. */
  desginEvent: (() => void) | null = null;
  canvasEvent: (() => void) | null = null;

  /** Takes the measures of this screen. Without it, those of a usual phone are used. */
  init(): void {
    const { clientWidth, clientHeight } = document.documentElement;
    this.frameSize = { width: clientWidth, height: clientHeight };
    this.visibleSize = { width: stage.width, height: stage.height };
    for (const [name, { width, height }] of [
      ['d', this.designSize],
      ['f', this.frameSize],
      ['v', this.visibleSize],
    ] as const)
      console.log(`${name}w = ${width},${name}h = ${height}`);
  }

  getFixScale(): PointData {
    const { frameSize, visibleSize } = this;
    return { x: frameSize.width / visibleSize.width, y: frameSize.height / visibleSize.height };
  }

  screenToDesign(x: number, y: number): PointData {
    const scale = this.getFixScale();
    console.log(scale);
    return { x: x / scale.x, y: y / scale.y };
  }

  designToScreen(x: number, y: number): PointData {
    const scale = this.getFixScale();
    return { x: x * scale.x, y: y * scale.y };
  }

  sizeToDesign(width: number, height: number): Size {
    const { x, y } = this.screenToDesign(width, height);
    return { width: x, height: y };
  }

  sizeToScreen(width: number, height: number): Size {
    const { x, y } = this.designToScreen(width, height);
    return { width: x, height: y };
  }

  /** The height that goes with a width, and the other way round. */
  getHeight(width: number): number {
    return (width * this.frameSize.height) / this.frameSize.width;
  }

  getWidth(height: number): number {
    return (height * this.frameSize.width) / this.frameSize.height;
  }

  /** A tall phone: screens put some parts lower, below its camera. The stage is a whole number of units high. */
  largeScreen(): boolean {
    return stage.height >= Math.floor(stage.width / TALL);
  }

  bigScreen(): boolean {
    return stage.width / stage.height < SHORT;
  }
}

export const display = new Display();

/** So much lower do screens stand on tall phones, below the camera. */
export const BELOW_CAMERA = 120;

/** Keeps a part so much lower as long as the phone is a tall one: below its camera. */
export function lowerOnTall(part: Node2D, by: number): void {
  let lowered = 0;
  onTall(part, (isTall) => {
    // From wherever it is: a transition may have shifted it.
    part.y -= lowered;
    lowered = isTall ? by : 0;
    part.y += lowered;
  });
}

/** Tells whether the phone is a tall one, now and whenever that may have changed, as long as the part lives. */
export function onTall(part: Node2D, place: (isTall: boolean) => void): void {
  const tell = () => place(display.largeScreen());
  stage.events.on('resize', part, tell);
  tell();
}
