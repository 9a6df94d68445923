/** Ids of ad units that take turns. */
export class Turns {
  private count = 0;

  constructor(private readonly ids: string[]) {}

  /** The id whose turn it is; an empty text when there are none. */
  get current(): string {
    return this.ids[this.count % this.ids.length] ?? '';
  }

  next(): string {
    const id = this.current;
    this.count++;
    return id;
  }
}
