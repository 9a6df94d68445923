import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import {
  drawCorner,
  drawFlatRoof,
  drawGable,
  drawPane,
  type HouseInks,
  PANE_IN,
  STOREY,
} from '../houses/house.ts';
import { GLOW, STANDING } from '../materials.ts';
import { Part } from '../parts/Part.ts';
import { loosePiece, whole } from './loose.ts';
import type { FootSoldier } from './soldier.ts';

export interface House extends HouseInks {
  at: [x: number, z: number];
  /** Degrees that its front is turned to its right. */
  turned: number;
  storeys: number;
  flat?: true;
  /** Lit windows shine at night. */
  lit?: true;
  /** Who looks out of which storey, counted from 1. */
  people?: Record<number, FootSoldier>;
  /** Storeys whose people hide behind glass until the first shot. */
  ambush?: number[];
}

/** Who looks out of a storey: his unit's name, and whether a pane hides him at first. */
export interface Resident {
  name: string;
  hides: boolean;
}
export type Residents = Map<number, Resident>;

const { wide, deep, high, window, wall } = STOREY;
export const paneName = (storey: number) => `pane${storey}`;

/** What of a corner stops shots: the window stays open. As drawn, for the left corner. */
const CORNER_BOXES = (side: 1 | -1): [Triple, Triple][] => {
  const pillar = (wide - window) / 2;
  const front = -deep / 2 + wall / 2;
  const out = side * (window / 2 + pillar / 2);
  return [
    [
      [out, high / 2, front],
      [pillar, high, wall],
    ],
    [
      [side * (wide / 2 - wall / 2), high / 2, -deep / 4],
      [wall, high, deep / 2],
    ],
    [
      [(side * window) / 4, 0.3, front],
      [window / 2, 0.6, wall],
    ],
    [
      [(side * wide) / 4, high - 0.2, -deep / 4],
      [wide / 2, 0.4, deep / 2],
    ],
  ];
};

/** A house as the battle reads it: walls named by storey, and panes that walls take along. */
export function makeBuilding(number: number, house: House, residents: Residents, ground: number): Object3D {
  const corners = SIDES.map((side) => part(`corner ${side}`, (shape) => drawCorner(shape, side, house)));
  const glass = house.lit ? GLOW : STANDING;
  const pane = part('pane', (shape) => drawPane(shape, house.glass), glass);
  const storeys = Array.from({ length: house.storeys }, (_, at) => at + 1);
  const walls = storeys.flatMap((storey) => wallsOf(storey, corners, residents.get(storey)));
  const panes = storeys
    .filter((storey) => hasPane(residents.get(storey)))
    .map((storey) => paneOf(storey, pane));
  const building = node(
    `Builbing${number}`,
    [house.at[0], ground, house.at[1]],
    whole(node('House_Container', [0, 0, 0], ...walls, ...roofsOf(house))),
    whole(node('House_Windows', [0, 0, 0], ...panes)),
  );
  building.rotation.y = (house.turned * Math.PI) / 180;
  return building;
}

const SIDES = [1, -1] as const;

const part = (name: string, draw: (shape: Shape) => void, material = STANDING) =>
  new Part(name, draw, { material });

/** Whoever looks out of an open window has no glass before him. */
const hasPane = (resident?: Resident) => !resident || resident.hides;

const floorOf = (storey: number) => (storey - 1) * high;

/** Two corners in front, which take along pane and people, and the same two behind. */
function wallsOf(storey: number, corners: Part[], resident?: Resident): Object3D[] {
  return [false, true].flatMap((isBack) =>
    corners.map((corner, nth) => {
      const pane = hasPane(resident) && paneName(storey);
      const children = isBack ? [] : [...takesAlong('win', pane), ...takesAlong('npc', resident?.name)];
      const piece = loosePiece(corner, { name: `Body${storey}`, boxes: CORNER_BOXES(SIDES[nth]!), children });
      if (isBack) turnRound(piece);
      piece.position.y += floorOf(storey);
      return piece;
    }),
  );
}

function paneOf(storey: number, pane: Part): Object3D {
  const glass = loosePiece(pane, { name: paneName(storey) });
  glass.position.y += floorOf(storey);
  glass.position.z += -deep / 2 + PANE_IN;
  return glass;
}

/** The battle knows no storey above it; there, roofs belong to the highest. */
const HIGHEST = 7;

function roofsOf(house: House): Object3D[] {
  const name = `Body${Math.min(house.storeys + 1, HIGHEST)}`;
  const draw = house.flat ? drawFlatRoof : drawGable;
  return SIDES.map((side) => {
    const roof = loosePiece(
      part(`roof ${side}`, (shape) => draw(shape, side, house)),
      { name },
    );
    roof.position.y += house.storeys * high;
    return roof;
  });
}

/** The back of a house is its front turned round. */
function turnRound(piece: Object3D): void {
  piece.position.x *= -1;
  piece.position.z *= -1;
  piece.rotation.y = Math.PI;
}

/** What falls with a piece. Units are named there without the beginning of their names. */
const takesAlong = (kind: 'win' | 'npc', name: string | false | undefined): Object3D[] =>
  name ? [node(kind, [0, 0, 0], node(name.replace('Enemy_', '')))] : [];

/** Where somebody stands who looks out of a storey, in the world. */
export function windowOf({ at, turned }: House, storey: number, ground: number): Triple {
  const behind = deep / 2 - 0.98;
  const angle = (turned * Math.PI) / 180;
  const floor = ground + (storey - 1) * high + 0.25;
  return [at[0] - Math.sin(angle) * behind, floor, at[1] - Math.cos(angle) * behind];
}
