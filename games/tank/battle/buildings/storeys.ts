import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { blowAway } from '../damage/wreck.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { FALLEN } from '../rules.ts';
import type { Blow } from '../shells/blast.ts';
import { placeOf, towards } from '../space.ts';

/** What still stands of a building. */
export interface Building {
  nodeName: string;
  /** Pieces of its walls; their names say the storey. */
  rootQiangTi: Object3D[];
  /** Panes of its windows. */
  rootBoLi: Object3D[];
}

const LOWEST = 1;
const HIGHEST = 7;
/** A storey bears those above it as long as more pieces than this stand. */
const TOO_FEW = 1;
/** Milliseconds until fallen pieces hit others. */
const SOLID_AFTER = 200;
/** Walls weigh more than what tanks are made of. What is hit is driven outwards this strongly. */
const WALL = 2;
const OUTWARDS = 420;

/** Names of a storey and of all above it. */
export function getDiaoLuoName(storey: number): string[] {
  return Array.from({ length: HIGHEST - storey + 1 }, (_, above) => `Body${storey + above}`);
}

/** A blast reaches a piece of a building. */
export function cengJi(node: Object3D, blow: Blow): void {
  const building = blow.level.suiPian.find(({ nodeName }) => nodeName === node.parent?.parent?.name);
  if (!building) return;
  if (takeOut(building.rootQiangTi, node)) {
    knockOut(node, blow);
    cengDiaoLuo(node.name, building, blow);
    takeAlong(node, building, blow);
  } else if (takeOut(building.rootBoLi, node)) knockOut(node, blow);
}

/** A storey that has lost its walls bears nothing: all above it comes down. */
function cengDiaoLuo(storey: string, building: Building, blow: Blow): void {
  const number = Number(storey.replace('Body', ''));
  const standing = building.rootQiangTi.filter(({ name }) => name === storey);
  if (standing.length > TOO_FEW || !(number >= LOWEST && number < HIGHEST)) return;
  for (const name of getDiaoLuoName(number + 1)) {
    for (const piece of building.rootQiangTi.filter((each) => each.name === name)) {
      takeOut(building.rootQiangTi, piece);
      fall(piece);
      takeAlong(piece, building, blow);
    }
  }
}

/** With a piece of wall go its panes and whoever stands on it. */
function takeAlong(piece: Object3D, building: Building, blow: Blow): void {
  boliPanDing(piece, building);
  npcPanDing(piece, blow);
}

function boliPanDing(piece: Object3D, { rootBoLi }: Building): void {
  for (const { name } of childNamed(piece, 'win')?.children ?? []) {
    for (const pane of rootBoLi.filter((each) => each.name === name)) {
      takeOut(rootBoLi, pane);
      fall(pane);
    }
  }
}

function npcPanDing(piece: Object3D, blow: Blow): void {
  for (const { name } of childNamed(piece, 'npc')?.children ?? []) crush(`Enemy_${name}`, blow);
}

/** More than anybody can take. */
const CRUSHED = 100_000;

/** What an enemy stood on has fallen. */
export function crush(name: string | undefined, { level, source, from }: Blow): void {
  for (const unit of namesakes(level, name)) level.attackEnemy(unit, CRUSHED, source, from);
}

const namesakes = ({ npcs }: LevelDirector, name: string | undefined) =>
  npcs.filter((unit) => unit.name === name);

function knockOut(piece: Object3D, { from }: Blow): void {
  const direction = towards(from, placeOf(piece));
  blowAway([piece], { direction, isDirected: true, drive: OUTWARDS, mass: WALL, solidAfter: SOLID_AFTER });
}

const fall = (piece: Object3D) => blowAway([piece], { ...FALLEN, mass: WALL, solidAfter: SOLID_AFTER });

function takeOut(list: Object3D[], node: Object3D): boolean {
  const at = list.indexOf(node);
  if (at >= 0) list.splice(at, 1);
  return at >= 0;
}
