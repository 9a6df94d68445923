/** Where each key leads, by its code: W, A, S and D. */
const WAYS: Readonly<Record<string, readonly ['offsetX' | 'offsetY', number]>> = {
  KeyD: ['offsetX', 1],
  KeyA: ['offsetX', -1],
  KeyW: ['offsetY', -1],
  KeyS: ['offsetY', 1],
};

/** The direction in which keys lead somebody who walks, aside and down. No level asks for it yet. Pledged. */
export class Keys {
  offsetX = 0;
  offsetY = 0;

  onKeyDown({ code }: KeyboardEvent): void {
    const way = WAYS[code];
    if (way) this[way[0]] = way[1];
  }

  onKeyUp({ code }: KeyboardEvent): void {
    const way = WAYS[code];
    if (way) this[way[0]] = 0;
  }

  /** Nobody walks any more. */
  resetTouch(): void {
    this.offsetX = 0;
    this.offsetY = 0;
  }
}
