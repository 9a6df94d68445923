// What `GameGlobals.nSteps` says, which begins at 1 in each step of a level.

/** The old polish. */
export enum Cutting {
  Done = 2,
}

/** The polish: the player chooses, the bottle is opened, the brush lays it down. */
export enum Polishing {
  Opens = 2,
  Brushes = 3,
  Done = 4,
}

/** The file: one side after the other, unless the shape has only one. */
export enum Filing {
  Comes = 2,
  /** It waits for the finger. */
  Ready = 3,
  FirstSide = 4,
  ChangesOver = 5,
  SecondSide = 6,
  /** The nail has its shape. */
  Done = 7,
}

/** A picture. */
export enum Painting {
  Done = 3,
}

/** A sticker or an ornament: it comes, waits for the finger, and an ornament lands. */
export enum Placing {
  Comes = 2,
  Ready = 3,
  Lands = 4,
}
