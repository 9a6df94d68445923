import { MathUtils } from 'three';
import { type Area, SIZE } from '../../../engine/world/paint/PaintedPicture.ts';
import type { Way } from '../../../engine/world/paint/sweep.ts';
import type { ModelInfo } from '../tables/ModelData.ts';

/** Where a tool touches a garment. */
export interface Place {
  /** Pixels round the garment, from the left edge of its first sheet. */
  around: number;
  /** Pixels down from the top of the picture, without the sheets above. */
  down: number;
}

/** A garment is looked at in so many fields: round its axis, and from top to bottom. */
const FIELDS = { round: 8, high: 5 };
/** In so many steps from top to bottom it is looked for where the cloth begins. */
const STEPS = 10;
/** Where less than this share is covered, players see that it is bare. */
const BARE = 0.6;

const { euclideanModulo } = MathUtils;

const sum = (numbers: readonly number[]) => numbers.reduce((total, one) => total + one, 0);
const leastOf = (numbers: readonly number[]) => numbers.indexOf(Math.min(...numbers));

/** The side that looks into a direction, and the middle of a side, in degrees from the garment's front. */
const sideOf = (direction: number) => Math.floor((euclideanModulo(direction + 90, 360) / 360) * FIELDS.round);
const middleOf = (side: number) => ((side + 0.5) / FIELDS.round) * 360 - 90;

/** Leads from places on a garment to those in its picture: one sheet round the body, or two halves. */
export class Sheet {
  private readonly sheets: number;
  /** Rows of the picture in which nothing of the garment lies above it. */
  readonly area: Area;

  constructor(private readonly garment: Readonly<ModelInfo>) {
    const { type, uvTop, uvHeigth } = garment;
    this.sheets = type === 0 ? 1 : 2;
    this.area = { left: 0, right: SIZE, top: uvTop, foot: type === 0 ? uvTop + uvHeigth : SIZE };
  }

  /** How many pixels of the picture there are to be covered. */
  get pixels(): number {
    return SIZE * (this.area.foot - this.area.top);
  }

  /** The height of the garment's middle in the world. */
  get middle(): number {
    return this.heightOf(0.5);
  }

  /** Whether the garment hangs at this point of the world, with the skin under its straps. */
  hangsAt({ x, y }: { x: number; y: number }): boolean {
    const { top, width, heigth } = this.garment;
    return Math.abs(x) <= width / 2 && y <= top && y >= top - heigth;
  }

  /** The height in the world of what lies so far down the garment: 0 for its upper edge, 1 for the lower one. */
  private heightOf(share: number): number {
    return this.garment.top - share * this.garment.heigth;
  }

  /** The heights of the world between which it is cloth, a little inside of both ends. */
  clothEnds(isCloth: (height: number) => boolean): [upper: number, lower: number] {
    const heights = Array.from({ length: STEPS }, (_, step) => this.heightOf((step + 0.5) / STEPS));
    return [heights.find(isCloth) ?? heights[0]!, heights.at(-1)!];
  }

  /** The direction from which the fewest marks on its pixels are seen, in degrees from the garment's front. */
  barestSide(marks: Readonly<Uint8Array>): number {
    const sides = Array.from({ length: FIELDS.round }, (_, side) => sum(this.seenFrom(marks, side)));
    return middleOf(leastOf(sides));
  }

  /** The height in the world at which its cloth is barest, seen from a direction; null where it is nowhere bare. */
  barestHeight(
    marks: Readonly<Uint8Array>,
    direction: number,
    isCloth: (height: number) => boolean,
  ): number | null {
    const side = sideOf(direction);
    const most = (3 * SIZE * this.sheets * this.garment.uvHeigth) / FIELDS.round / FIELDS.high;
    const bare = this.seenFrom(marks, side)
      .map((marked, at) => ({ marked, height: this.heightOf((at + 0.5) / FIELDS.high) }))
      .filter(({ marked, height }) => marked < BARE * most && isCloth(height))
      .sort((a, b) => a.marked - b.marked);
    return bare[0]?.height ?? null;
  }

  /** The direction from its axis in which a height of its cloth is barest, of those that are seen from a direction. */
  barestDirection(marks: Readonly<Uint8Array>, direction: number, height: number): number {
    const { top, heigth } = this.garment;
    const row = Math.floor(((top - height) / heigth) * FIELDS.high);
    const sides = [0, -1, 1].map((next) => sideOf(direction) + next);
    const marked = sides.map((side) => this.countMarks(marks, euclideanModulo(side, FIELDS.round), row));
    return middleOf(sides[leastOf(marked)]!);
  }

  /** How many pixels have a mark on one side and those beside it, from top to bottom. */
  private seenFrom(marks: Readonly<Uint8Array>, side: number): number[] {
    return Array.from({ length: FIELDS.high }, (_, height) =>
      sum(
        [-1, 0, 1].map((next) => this.countMarks(marks, (side + next + FIELDS.round) % FIELDS.round, height)),
      ),
    );
  }

  /** How many pixels of a field have a mark. */
  private countMarks(marks: Readonly<Uint8Array>, side: number, height: number): number {
    const { uvTop, uvHeigth } = this.garment;
    const width = (SIZE * this.sheets) / FIELDS.round;
    const { x, y } = this.spot({ around: side * width, down: uvTop });
    const [from, to] = [height, height + 1].map((edge) => y + Math.floor((edge / FIELDS.high) * uvHeigth));
    let count = 0;
    for (let row = from!; row < to!; row++)
      for (const mark of marks.subarray(row * SIZE + x, row * SIZE + x + width)) if (mark) count++;
    return count;
  }

  /**
   * The place that a tool touches: at a height of the world, and in a direction (degrees, 0 to the front) of
   * the garment, which may have been turned. Nothing when the garment has no picture there.
   */
  placeOf(height: number, direction: number): Place | undefined {
    const { top, heigth, uvTop, uvHeigth } = this.garment;
    const below = top - height;
    if (below < 0 || below > heigth) return undefined;
    const angle = (direction + 450) % 360;
    return {
      around: (angle / 360) * SIZE * this.sheets,
      down: Math.floor((below / heigth) * uvHeigth + uvTop),
    };
  }

  /** The whole pixel of a place, in its sheet. */
  private spot({ around, down }: Place) {
    // Straight at the seam of two halves, the front ends in its own first column.
    const onSeam = this.sheets === 2 && around === SIZE;
    const sheet = onSeam ? 0 : Math.floor(around / SIZE);
    return { x: Math.floor(around % SIZE), y: down + this.above(sheet) };
  }

  private above(sheet: number): number {
    return sheet * (this.garment.uvHeigth + this.garment.uvTop);
  }

  /** A tool that stays where it is. */
  stay(at: Place): Way[] {
    const spot = this.spot(at);
    return [{ from: spot, to: spot }];
  }

  /**
   * The way from one place to another, the short way round the garment. Where it leads over a seam it goes
   * on in the other sheet, or at the other edge of the only one.
   */
  way(from: Place, to: Place): Way[] {
    const round = SIZE * this.sheets;
    const aside = ((((to.around - from.around) % round) + 1.5 * round) % round) - round / 2;
    const end = from.around + aside;
    const seams = [];
    const [low, high] = [Math.min(from.around, end), Math.max(from.around, end)];
    for (let seam = Math.ceil(low / SIZE) * SIZE; seam < high; seam += SIZE) if (seam > low) seams.push(seam);
    if (aside < 0) seams.reverse();
    const stops = [from.around, ...seams, end];
    return stops.slice(1).map((stop, at) => {
      const start = stops[at]!;
      const sheet = Math.floor((start + stop) / 2 / SIZE);
      const above = this.above(((sheet % this.sheets) + this.sheets) % this.sheets);
      const spot = (around: number) => ({
        x: around - sheet * SIZE,
        y: above + from.down + (to.down - from.down) * (aside === 0 ? 1 : (around - from.around) / aside),
      });
      return { from: aside === 0 ? { x: spot(start).x, y: above + from.down } : spot(start), to: spot(stop) };
    });
  }

  /** The way from the height of one place to another place, so many degrees broad to either side of it. */
  broadWay(from: Place, to: Place, degrees: number): Way[] {
    const aside = (degrees / 360) * SIZE * this.sheets;
    return this.way({ ...from, around: to.around - aside }, { ...to, around: to.around + aside });
  }

  /** How far two places are apart, in pixels. */
  distance(from: Place, to: Place): number {
    const round = SIZE * this.sheets;
    const aside = Math.abs(from.around - to.around) % round;
    return Math.hypot(Math.min(aside, round - aside), from.down - to.down);
  }
}
