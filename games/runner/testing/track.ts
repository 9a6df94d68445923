import { AnimationClip, BufferGeometry, Group, Mesh, Object3D, PerspectiveCamera } from 'three';
import { vi } from 'vitest';
import { addScript, setActive } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import type { Triple } from '../../../engine/world/extras.ts';
import { showWorld, World } from '../../../engine/world/World.ts';
import { MOVES } from '../art/runners/moves/moves.ts';
import { LevelController } from '../course/LevelController.ts';
import { addTemplate } from '../course/templates.ts';
import { GameController } from '../race/GameController.ts';
import { CLASSIC } from '../race/LevelState.ts';
import { race } from '../race/Race.ts';
import type { Player } from '../runner/Player.ts';
import { CHALLENGES } from '../save/daily.ts';
import { Global } from '../save/Global.ts';
import { wireScene } from '../start/wireScene.ts';
import { GameData } from '../tables/GameData.ts';

// A course of plain boxes with six runners, for tests that drive the clock by hand.

/** Height of all floors, and length of a piece. */
export const FLOOR = 6;
export const LENGTH = 20;
/** Seconds that a clip of the stand-in runners lasts. */
const CLIP = 0.4;
const THICK = 0.5;
const HIGH = 0.6;
/** A volume right across the floor. */
const ACROSS: Triple = [3, HIGH, 0.5];

/** A volume over the floor: its name, where its middle stands along the piece, its size. */
export interface VolumeNote {
  name: string;
  z: number;
  x?: number;
  y?: number;
  size?: Triple;
}

export function node(name: string, ...children: Object3D[]): Group {
  const group = new Group();
  group.name = name;
  if (children.length > 0) group.add(...children);
  return group;
}

function spots(name: string, ...places: Triple[]): Group {
  return node(
    name,
    ...places.map((place) => {
      const spot = new Object3D();
      spot.position.set(...place);
      return spot;
    }),
  );
}

/** Something solid, or a place that reports who comes. */
export function box(name: string, size: Triple, at: Triple, trigger = false): Object3D {
  const solid = node(name);
  solid.position.set(...at);
  addScript(solid, Collider, { size, trigger });
  return solid;
}

/** A floor from `from` to `to` with its touchdown volume; `volumes` stand on it. */
export function piece(
  name: string,
  volumes: VolumeNote[] = [],
  floors: readonly (readonly [from: number, to: number])[] = [[0, LENGTH]],
): Object3D {
  const ground = node('Ground');
  const danger = node('Dager');
  for (const [from, to] of floors) {
    const [middle, long] = [(from + to) / 2, to - from];
    ground.add(box('floor', [3, THICK, long], [0, FLOOR - THICK / 2, middle]));
    const touchdown = box('CollisionTouchdownScript', [3, HIGH, long], [0, FLOOR + HIGH / 2, middle], true);
    const spot = new Object3D();
    spot.position.set(0, 0, 1 - long / 2);
    touchdown.add(spot);
    danger.add(touchdown);
  }
  for (const { name, z, x = 0, y = FLOOR + HIGH / 2, size = ACROSS } of volumes)
    danger.add(box(name, size, [x, y, z], true));
  const section = node('section', ground, danger);
  const curtain = box('mubu', [3, 2, 0.2], [0, FLOOR + 1, LENGTH - 1], true);
  return node(
    name,
    section,
    curtain,
    spots('_EnemyPos', [-1, FLOOR, 2], [0.5, FLOOR, 2.5], [1, FLOOR, 3]),
    spots('_EnemyAutoPos', [-0.5, FLOOR, 5], [0.5, FLOOR, 4]),
  );
}

/** A model of one node, with clips in which nothing moves. */
export function standIn(name: string): Object3D {
  const model = node(name, node('crown'), node('body', new Mesh(new BufferGeometry())));
  const clips = Object.keys(MOVES).map((each) => new AnimationClip(each, CLIP));
  addScript(model, Animator).furnish({}, clips);
  return model;
}

function mainScene(): World {
  const root = node('SceneRoot');
  const camera = new PerspectiveCamera();
  camera.name = 'Camera';
  root.add(camera, node('UICameraRoot'), box('sea', [400, 1, 400], [0, -0.5, 0], true));
  for (const name of ['Player', ...[0, 1, 2, 3, 4].map((id) => `playerEnemy${id}`)])
    root.add(node(name, ...MODELS.map(standIn)));
  const start = node(
    'Start',
    node(
      'section',
      node('Ground', box('floor', [3, THICK, 10], [0, FLOOR - THICK / 2, -5])),
      node('Dager', box('CollisionTouchdownScript', [3, HIGH, 10], [0, FLOOR + HIGH / 2, -5], true)),
    ),
    spots('_EnemyPos', [-0.6, FLOOR, -2], [0.6, FLOOR, -2]),
  );
  const end = node(
    'End',
    node(
      'section',
      node('Ground', box('floor', [3, THICK, 10], [0, FLOOR - THICK / 2, 5])),
      node('Dager', box('CollisionEndScript', [3, 2, 0.2], [0, FLOOR + 1, 1], true)),
    ),
    node('confettiLeft'),
  );
  root.add(start, end, node('Airwall'));
  const world = new World();
  world.add(root);
  return world;
}

/** Those that runners wear when every draw takes the first. */
const MODELS = [1, 2, 3, 4, 5, 6].map((number) => `Player${number}`);

const PLAIN = ['Stage1', 'Stage2', 'Stage3'];

/** Puts the scene on the stage. Courses are made of the given pieces. */
export function openTrack(pieces = PLAIN.map((name) => piece(name))): void {
  globalThis.tavoSdk = undefined;
  // Every draw takes the first.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  wireScene(mainScene());
  // Also from the middle of a course nobody falls through a piece that comes late.
  race.on('moved', null, () => {
    for (const { owner } of Global.stageArray) setActive(owner, true);
  });
  for (const each of pieces) addTemplate(each);
  setCourse(pieces.map(({ name }) => name));
  showWorld(Global.mainScene);
}

/** Enough for classic ones beside the daily challenges. */
const COURSES = CHALLENGES + 50;

/** Says which pieces all courses have, one after the other. */
export function setCourse(names: string[]): void {
  const places = [...names, 'End'].map((_, at) => `0,0,${at * LENGTH}`);
  const row = { LevelData: names.join('_'), PosString: places.join('_'), AiDataId: 'AI1' };
  GameData.LevelDataList = Array.from({ length: COURSES }, () => row);
}

/** Lets that much game time pass. */
export const pass = (seconds: number) => clock.step(Math.round(seconds * 60));

/** Builds a course, lets it rise, and starts the race: from the start line, or from a place on the course. */
export function startRace(from?: { z: number; x?: number }): Player {
  LevelController.instance.newloadLevel(Global.level, CLASSIC);
  pass(1.6);
  const { player } = Global;
  if (from) player.owner.position.set(from.x ?? 0, FLOOR, from.z);
  clock.step(2);
  GameController.instance.startPlayerGame();
  return player;
}

/** Lets the race go on until the result, or for `seconds` at most. */
export function finishRace(seconds = 90): void {
  for (let tick = 0; race.isOn && tick < seconds * 60; tick++) clock.step();
}
