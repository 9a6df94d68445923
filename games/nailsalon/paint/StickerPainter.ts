import { MathUtils } from 'three';
import { CHANNELS, PaintedPicture, SIZE } from '../../../engine/world/paint/PaintedPicture.ts';

/** How far the spray bottle has to come, by its own count; the thumb is shorter. */
const FINISH = { finger: 200, thumb: 178 };
/** Where it begins in the world, and its own count for a unit. */
const START_Z = 0.28;
const DEPTH = 2000;
/** A strip of the sticker: its rows, its columns, and how rows follow from the depth. */
const STRIP = { rows: 12, left: 146, right: 366 };
const ROW = { each: 3, before: 40 };

interface Pictures {
  /** What the nail wears now. */
  begins: Readonly<Uint8Array>;
  /** What is seen of the film at first. */
  film: Readonly<Uint8Array>;
  /** Where the sticker is cut out. */
  mask: Readonly<Uint8Array>;
  /** The colours that come through there. */
  colours: Readonly<Uint8Array>;
}

interface Heard {
  /** Another strip has been laid. */
  goesOn(): void;
  done(): void;
}

/** Lays a sticker, strip by strip: its motif comes onto the nail, the rest of the colour stays on the film. */
export class StickerPainter {
  readonly nail: PaintedPicture;
  readonly film: PaintedPicture;
  private lastRow: number | undefined;
  private isDone = false;

  constructor(
    private readonly pictures: Pictures,
    private readonly isThumb: boolean,
    private readonly heard: Heard,
  ) {
    this.nail = new PaintedPicture(pictures.begins as Uint8Array);
    this.film = new PaintedPicture(pictures.film as Uint8Array);
  }

  /** Lays the strip below the bottle, which stands there in the world. */
  onHitRay(z: number): void {
    if (this.isDone || z < START_Z) return;
    const depth = DEPTH * (z - START_Z);
    if (depth > (this.isThumb ? FINISH.thumb : FINISH.finger)) {
      this.isDone = true;
      this.heard.done();
      return;
    }
    const row = Math.floor(ROW.each * depth - ROW.before);
    if (row === this.lastRow) return;
    this.lastRow = row;
    this.Painting(row);
    this.heard.goesOn();
  }

  /** What sprays out of the bottle now. */
  get colour(): string {
    const row = MathUtils.clamp((this.lastRow ?? 0) + STRIP.rows, 0, SIZE - 1);
    const first = (row * SIZE + SIZE / 2) * CHANNELS;
    return `rgb(${this.pictures.colours.subarray(first, first + 3).join()})`;
  }

  dispose(): void {
    this.nail.dispose();
    this.film.dispose();
  }

  private Painting(row: number): void {
    const { mask, colours, begins } = this.pictures;
    const { left, right } = STRIP;
    const [top, foot] = [Math.max(row, 0), Math.min(row + STRIP.rows, SIZE)];
    for (let y = top; y < foot; y++)
      for (let x = left; x < right; x++) {
        const first = (y * SIZE + x) * CHANNELS;
        const isCutOut = mask[first + 3]! > 0;
        for (let part = first; part < first + CHANNELS; part++) {
          this.nail.pixels[part] = isCutOut ? colours[part]! : begins[part]!;
          this.film.pixels[part] = isCutOut ? 0 : colours[part]!;
        }
      }
    const area = { left, top, right, foot };
    this.nail.touch(area);
    this.film.touch(area);
  }
}
