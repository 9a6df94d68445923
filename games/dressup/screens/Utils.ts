import { ColorMatrixFilter } from 'pixi.js';
import type { List } from '../../../engine/flat/List.ts';

/** Every second pixel is looked at; each has four bytes. */
const SAMPLE = 8;
/** Whatever is not quite black is drawn. */
const DRAWN = 1;
/** Who comes so close has done it all, in per cent. */
const ENOUGH = 97;

const LAST_ITEM = 9;
const WANDER_MS = 20_000;

/** How much two pictures are alike, colours for pictures, and lists that wander. */
export class Utils {
  /**
   * How much of a picture the second one has, in whole per cent. What it has beside that counts against it. Pledged.
   */
  static pixelsContrast(
    pixels: Readonly<Uint8Array>,
    pixels2: Readonly<Uint8Array>,
    width: number,
    height: number,
  ): number {
    const [wanted, there] = [pixels, pixels2].map((bytes) => Utils.pixelsToBinary(bytes, DRAWN));
    let [total, similar, more] = [0, 0, 0];
    for (let at = 0; at < (width * height) / 2; at++) {
      if (wanted![at]) {
        total++;
        if (there![at]) similar++;
      } else if (there![at]) more++;
    }
    if (total === 0) return more === 0 ? 100 : 0;
    const result = Math.max(Math.floor(((similar - more) / total) * 100), 0);
    return result > ENOUGH ? 100 : result;
  }

  /** 1 for each sample that is at least as bright as a value, else 0. Without a value the mean decides. */
  static pixelsToBinary(pixels: Readonly<Uint8Array>, value?: number): Uint8Array {
    const bright = Float64Array.from({ length: Math.floor(pixels.length / SAMPLE) }, (_, at) => {
      const [red, green, blue] = pixels.subarray(at * SAMPLE, at * SAMPLE + 3);
      return 0.299 * red! + 0.587 * green! + 0.114 * blue!;
    });
    const least = value || bright.reduce((sum, one) => sum + one, 0) / bright.length;
    return Uint8Array.from(bright, (one) => (one >= least ? 1 : 0));
  }

  /** Multiplies the colours of whatever it is put on. Pledged. */
  static createColorFilter(red = 0, green = 0, blue = 0): [ColorMatrixFilter] {
    const filter = new ColorMatrixFilter();
    filter.matrix = [red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0];
    return [filter];
  }

  /** Lets a list wander from its first item on. */
  static twMoveList(list: List): void {
    list.scrollTo(0);
    list.scrollTo(LAST_ITEM, WANDER_MS);
  }

  static stopMove(list: List): void {
    // Whoever puts it somewhere ends its way.
    const { scroll } = list;
    list.scroll = scroll;
  }
}
