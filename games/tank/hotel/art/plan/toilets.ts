import { plus, row, type Spot } from './Spot.ts';

/** Three of them stand side by side, from their back wall to their doors. */
export const CUBICLE = { wide: 1.36, back: -2.08, front: -0.72 };
const WAITING = 4;

export interface Cubicle {
  /** In front of its door. */
  check: Spot;
  /** At the seat. */
  stand: Spot;
  /** From where paper is thrown in, and where it lands. */
  paper: Spot;
  landing: Spot;
}

/** A toilet block. It is open to the left. */
export interface Toilet {
  id: string;
  middle: Spot;
  entrance: Spot;
  out: Spot;
  line: Spot[];
  cubicles: Cubicle[];
  pile: Spot;
  build: Spot;
}

/** What lies outside of the block, seen from its middle. */
interface Outside {
  out: Spot;
  line: Spot[];
  build: Spot;
}

export const BESIDE_CORRIDOR: Outside = {
  out: [-3.6, 0.3],
  line: row([-3, 1.05], [0, 0.95], WAITING),
  build: [-3.1, -0.8],
};
export const AT_HALLS_END: Outside = {
  out: [-3.6, 0.1],
  line: row([-2.85, 1.1], [-0.95, 0], WAITING),
  build: [-2.9, 0.2],
};

export function toilet(id: string, middle: Spot, { out, line, build }: Outside): Toilet {
  const at = (spot: Spot) => plus(middle, spot);
  return {
    id,
    middle,
    entrance: at([-1.5, 0.4]),
    out: at(out),
    line: line.map(at),
    cubicles: [-CUBICLE.wide, 0, CUBICLE.wide].map((x) => ({
      check: at([x, 0.1]),
      stand: at([x, -1.3]),
      paper: at([x + 0.04, 0.25]),
      landing: at([x + 0.42, -1.3]),
    })),
    pile: at([1.3, 0.85]),
    build: at(build),
  };
}
