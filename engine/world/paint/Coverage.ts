import { SIZE } from './PaintedPicture.ts';

/** Which pixels of a picture are done, and how many, without ever counting them anew. */
export class Coverage {
  /** One mark for each pixel; 0 for those that are not done. */
  readonly marks = new Uint8Array(SIZE * SIZE);
  /** How many pixels have a mark. */
  done = 0;

  mark(pixel: number, mark = 1): void {
    if (this.marks[pixel] === 0) this.done++;
    this.marks[pixel] = mark;
  }

  clear(): void {
    this.marks.fill(0);
    this.done = 0;
  }
}
