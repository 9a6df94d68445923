import { Piece } from './Piece.ts';
import { GAP, LENGTH } from './sizes.ts';

const END = LENGTH - GAP;

/** A piece, and how hard it is: 1 for everybody, 5 for those who know every move. */
export interface Design {
  hard: number;
  draw: (piece: Piece) => Piece;
}

/** The pieces of the courses. Each has an idea, and something for those who steer. */
export const DESIGNS: Record<string, Design> = {
  /** Nothing in the way: time to get going. */
  Stage01: { hard: 1, draw: (piece) => piece.floor().arrows(4, 16).boost(0.85, 10) },
  /** One hop in the middle. */
  Stage02: {
    hard: 1,
    draw: (piece) => piece.floor(GAP, 9.6).floor(10.4, END).arrows(4, 15).boost(-0.85, 13),
  },
  /** Boosts on alternate sides. */
  Stage03: {
    hard: 1,
    draw: (piece) => piece.floor().boost(0.85, 4.5).boost(-0.85, 9.5).boost(0.85, 14.5).arrows(17.5),
  },
  /** The first jump pad, over a gap that no edge jump crosses. */
  Stage04: {
    hard: 2,
    draw: (piece) => piece.floor(GAP, 9).jumpPad(7.4).floor(11.6, END).arrows(3.5, 14.5).boost(0.85, 17),
  },
  /** Stepping stones. */
  Stage05: {
    hard: 2,
    draw: (piece) =>
      piece.floor(GAP, 5).floor(5.9, 9.6).floor(10.5, 14.2).floor(15.1, END).boost(-0.85, 12.3).arrows(2.6),
  },
  /** A wall to climb, and off its far end. */
  Stage06: {
    hard: 2,
    draw: (piece) => piece.floor(GAP, END).climb(8, 12, 1.5).arrows(4, 15).boost(0.85, 17),
  },
  /** Soft rollers to turn over. */
  Stage07: { hard: 2, draw: (piece) => piece.floor().flip(5).flip(10).flip(15).boost(0.85, 12.4) },
  /** Up by a pad, down by a slide. */
  Stage08: {
    hard: 2,
    draw: (piece) =>
      piece.floor(GAP, 6).jumpPad(4.7, { up: 8, boost: 0.01 }).platform(6.6, 9, 1.5, 6).arrows(2.2),
  },
  /** Along the walls where the floor is missing. */
  Stage09: {
    hard: 3,
    draw: (piece) => piece.floor(GAP, 7).wallRun(7, 11.5).floor(11.5, END).arrows(3.5, 14).boost(0.85, 17),
  },
  /** A wall with a slide behind it. */
  Stage10: { hard: 3, draw: (piece) => piece.floor(GAP, 7).climb(7, 10, 1.8, 6).arrows(3) },
  /** Two pads, one after the other. */
  Stage11: {
    hard: 3,
    draw: (piece) =>
      piece.floor(GAP, 6).jumpPad(4.5).floor(8.4, 13).jumpPad(11.5).floor(15.6, END).boost(-0.85, 17.5),
  },
  /** Turns in the air between hops. */
  Stage12: {
    hard: 3,
    draw: (piece) =>
      piece.floor(GAP, 6.5).flip(3.6).floor(7.4, 13.2).flip(10.4).floor(14.1, END).boost(0.85, 16.8),
  },
  /** A long run along the walls. */
  Stage13: {
    hard: 4,
    draw: (piece) => piece.floor(GAP, 5.5).wallRun(5.5, 13).floor(13, END).boost(-0.85, 15.5),
  },
  /** A high wall. */
  Stage14: {
    hard: 4,
    draw: (piece) => piece.floor(GAP, END).climb(7, 11.5, 2.2).boost(0.85, 3.5).boost(-0.85, 16),
  },
  /** Pad, slide, and a gap to finish. */
  Stage15: {
    hard: 4,
    draw: (piece) => piece.floor(GAP, 5).jumpPad(3.8, { up: 8.6, boost: 0.01 }).platform(5.7, 7.6, 1.9, 7.4),
  },
  /** Small stones with boosts on them, for the brave. */
  Stage16: {
    hard: 5,
    draw: (piece) =>
      piece
        .floor(GAP, 3.6)
        .floor(4.6, 7.6)
        .boost(0.85, 6.1)
        .floor(8.6, 11.6)
        .boost(-0.85, 10.1)
        .floor(12.6, 15.6)
        .boost(0.85, 14.1)
        .floor(16.6, END),
  },
};

export function makePiece(name: string) {
  return DESIGNS[name]!.draw(new Piece(name)).build();
}
