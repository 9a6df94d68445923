import { Mesh, type Object3D, Raycaster, Vector3 } from 'three';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { loader } from '../../../engine/load/loader.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { overNail } from '../art/models/nail/place.ts';
import { brushAt, wet } from '../look/WetMaterial.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { part } from '../scene/Parts.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { NAIL_SHAPES } from '../tables/choices.ts';
import { GameTables } from '../tables/GameTables.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import { beginAnew, openGame } from '../testing/game.ts';
import { playOn } from '../testing/plain.ts';
import { FULL_BAR } from './Hud.ts';
import '../../../engine/testing/longPlay.ts';

const { State_Cut, State_Swear, State_Mill, State_Draw, State_Draw2 } = GameTables;
/** What may be hidden of that which is left, by the step: a brush and a file lie where they go on. */
const HIDDEN: Readonly<Record<number, number>> = {
  [State_Cut]: 0,
  [State_Swear]: 0.25,
  [State_Mill]: 0.25,
  [State_Draw]: 0,
  [State_Draw2]: 0,
};
/** A player stops to look when so much of the bar is full, and looks until he is shown again what to do. */
const STOPS = 0.6;
const LOOKS_TICKS = 330;
const MOST_ACTS = 600;
const PICTURES_APART = 8;
const HINTS = ['slipBg', 'slipBg1', 'imgHand', 'imgRing'];

beforeAll(openGame);
afterEach(() => vi.restoreAllMocks());

const bar = () => (seen('progressBar')?.width ?? 0) / FULL_BAR;

/** Plays up to that step, and does a good part of it. */
async function stopAt(state: number, nCurScene: number): Promise<void> {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  await beginAnew({ nCurScene });
  const isDue = () => GameGlobals.bStart && GameGlobals.nGameState === state;
  for (let act = 0; !isDue() && act < MOST_ACTS; act++) {
    playOn();
    await breathe();
  }
  const finger = new Finger();
  // A side of a slanted nail that is filed fills half of the bar.
  const isHalf = state === State_Mill && Object.values(NAIL_SHAPES)[GameGlobals.sNailShape] !== 'both';
  const stops = isHalf ? STOPS / 2 : STOPS;
  for (let act = 0; bar() < stops && act < MOST_ACTS; act++) {
    if (seen('selectNode')) playOn();
    else {
      finger.down(360, 640);
      for (let move = 1; move <= 20 && bar() < stops; move++) {
        const rubbed = 20 * act + move;
        const y = state === State_Draw2 ? 500 + 10 * move : 640 + 190 * Math.sin(rubbed / 4);
        finger.move(360 + 75 * Math.sin(rubbed / 9), y);
      }
      finger.up();
    }
    // What lies on the nails takes its place when a picture is drawn, which is slow.
    if (act % PICTURES_APART === 0) clock.draw();
    await breathe();
  }
  expect(GameGlobals.nGameState).toBe(state);
}

/** Places of what is still to be done. */
function placesLeft(state: number): Vector3[] {
  const { world } = NailSalonScene.instance.parts;
  if (state === State_Swear) {
    const shares = Array.from({ length: 100 }, (_, at) => at / 100).filter((share) => share > wet.value);
    return shares.map((share) => new Vector3(...overNail(...brushAt(share))));
  }
  if (state === State_Cut) return part(world, 'NailPart').children.flatMap(pointsOf);
  if (state === State_Mill) return pointsOf(part(part(world, GameGlobals.getNailNodeName('Nail_')), 'nail3'));
  const nails = part(world, GameGlobals.getNailNodeName('NailAll_'));
  return pointsOf(nails.children[GameGlobals._curData!.DrawAt![GameGlobals.nCurFinger - 1]!]!);
}

function pointsOf(node: Object3D): Vector3[] {
  if (!(node instanceof Mesh)) throw new Error(`"${node.name}" shows nothing`);
  const { count } = node.geometry.attributes.position;
  return Array.from({ length: Math.ceil(count / 7) }, (_, at) =>
    node.localToWorld(node.getVertexPosition(at * 7, new Vector3())),
  );
}

/** Whether the tool, the arrow or a hint on the panel is drawn over that place. */
function makeIsHidden(state: number): (place: Vector3) => boolean {
  const { world, slider } = NailSalonScene.instance.parts;
  const camera = world.camera!;
  const tool =
    state === State_Mill
      ? part(part(world, GameGlobals.getNailNodeName('Nail_')), 'Knife001')
      : GameGlobals.curTool!;
  const drawn: Object3D[] = [];
  for (const node of [tool, slider]) node.traverseVisible((each) => each instanceof Mesh && drawn.push(each));
  const hints = HINTS.flatMap((name) => seen(name) ?? []);
  const eye = camera.getWorldPosition(new Vector3());
  return (place) => {
    const towards = place.clone().sub(eye);
    const ray = new Raycaster(eye, towards.clone().normalize(), 0, towards.length());
    if (ray.intersectObjects(drawn, false).length > 0) return true;
    const { x, y } = toStagePoint(camera, place);
    return hints.some((hint) => {
      const [from, to] = [hint.toStage({ x: 0, y: 0 }), hint.toStage({ x: hint.width, y: hint.height })];
      return x > from.x && x < to.x && y > from.y && y < to.y;
    });
  };
}

it('whoever stops to look sees what is left, in every step and on every shape of nails', async () => {
  const levels = Object.values(loader.get<LevelTable>(LEVEL_TABLE)!);
  const stops = new Map<string, readonly [state: number, level: number]>();
  for (const [at, { GameState, Shape }] of levels.entries())
    for (const state of GameState.filter((each) => each in HIDDEN)) {
      // Until they are filed, all nails are alike.
      const stop = state < State_Mill ? `${state}` : `${state} on shape ${Shape}`;
      if (!stops.has(stop)) stops.set(stop, [state, at + 1]);
    }
  const hidden: string[] = [];
  for (const [name, [state, level]] of stops) {
    await stopAt(state, level);
    clock.step(LOOKS_TICKS);
    clock.draw();
    const places = placesLeft(state);
    const share = places.filter(makeIsHidden(state)).length / places.length;
    if (!(share <= HIDDEN[state]!)) hidden.push(`${name}: ${share.toFixed(2)}`);
  }
  expect(hidden).toEqual([]);
});
