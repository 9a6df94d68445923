/*
 * Builds the smallest world in which a director can run a battle: camera rig, player, ground and a
 * library of shells and effects, plus whatever the caller adds. The world is shown first, then the
 * director is put on it and gets a few ticks to set up. Worlds from elsewhere take the same last
 * step through `direct`. The battle itself isn't begun here, and whoever opens a level has to call
 * its `end`.
 */
import { type Object3D, PerspectiveCamera } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { endWorld, showWorld, World } from '../../../../engine/world/World.ts';
import { UserStore } from '../../save/UserStore.ts';
import { LevelDirector } from '../LevelDirector.ts';
import { marker, node, off, solid } from './parts.ts';
import { QuietScreens } from './QuietScreens.ts';

// A bare level for tests that drive the clock by hand.

const SHELLS = ['ZD1', 'ZD2', 'ZD3', 'ZD4', 'ZD5'];
/**
 * Bare nodes: the battle can find and copy them by name, but there is nothing in them to see.
 */
const EFFECTS = ['E4_1', 'E5', 'E5_1', 'E6', 'E8', 'guang'];
/** Across a shell's blast. */
const BLAST = 6;

function library(): Object3D {
  // Both parts of a shell start switched off. The range is a trigger box around the shell's
  // middle, so it reaches half of `BLAST`, 3 units, each way.
  const shells = SHELLS.map((name) =>
    node(
      name,
      [0, 0, 0],
      off(node('attack')),
      off(solid('attackRange', [BLAST, BLAST, BLAST], [0, 0, 0], true)),
    ),
  );
  const track = node('TrackRoot', [0, 0, 0], node('CameraNode'), node('p1', [3, 4, -14]));
  return node('Model', [0, 0, 0], ...shells, ...EFFECTS.map((name) => node(name)), track);
}

function rig(): Object3D {
  const camera = new PerspectiveCamera(50, 0.56, 0.1, 500);
  camera.name = 'Main Camera';
  // A three.js camera looks along its own -z. Half a turn makes it look along +z, where the tests
  // put their enemies.
  camera.rotation.y = Math.PI;
  const muzzles = [1, 2, 3].map((number) => node(`firePos${number}`, [0, -1, 14], node('to', [0, 0, 40])));
  const inner = node(
    'Camera',
    [0, 0, 0],
    node('firePos', [0, -1, 14]),
    node('ForwardNode', [0, 0, 60]),
    node('fiinalPos', [0, -1, 14]),
    node('daodanfirePos', [0, 0, 0], ...muzzles),
    node('Main Camera', [0, 0, 0], camera),
  );
  // At rest the offsets add up: `firePos` lies at height 4 - 1 = 3 and at z -13 + 14 = 1.
  return node('Camera', [0, 4, -13], inner);
}

function player(): Object3D {
  const skins = [1, 2, 3, 4, 5, 6].map((number) => node(`Player${number}`, [0, 0, 0], node('V_Base_Turret')));
  // Points beside the player for shots that miss: one in front of him, one above.
  const misses = node('MissRoot', [0, 0, 0], node('MissFront', [0, 1, 3]), node('MissTop', [0, 5, 0]));
  return node(
    'Player',
    [0, 0, 0],
    marker('player'),
    node('Players', [0, 0, 0], ...skins),
    node('hit', [0, 0, 0], solid('playerHitPos', [2.4, 2, 2.4], [0, 1, 0])),
    node('paoTaiLookPos', [0, 1, 20]),
    misses,
  );
}

/** A level with these things in it, ready to be begun. */
export interface TestLevel<Director extends LevelDirector = LevelDirector> {
  level: Director;
  screens: QuietScreens;
  end(): void;
}

export const openLevel = (...things: Object3D[]): TestLevel => openLevelBy(LevelDirector, ...things);

/** The same with a director of another kind. */
export function openLevelBy<Director extends LevelDirector>(
  kind: new () => Director,
  ...things: Object3D[]
): TestLevel<Director> {
  const world = new World();
  // One unit thick with its middle at -0.5, so its top is at height 0, where units stand. It runs
  // from z -40 to 160.
  const ground = solid('Ground_Green', [200, 1, 200], [0, -0.5, 60]);
  world.add(rig(), player(), node('attackPos', [0.5, 0, 0.9]), ground, ...things);
  showWorld(world);
  return { ...directBy(kind, world, library()), end: () => endWorld(world) };
}

/** Gives a level its director, without any screen, and lets it be set up. */
export const direct = (world: World, models: Object3D) => directBy(LevelDirector, world, models);

function directBy<Director extends LevelDirector>(kind: new () => Director, world: World, models: Object3D) {
  const screens = new QuietScreens();
  // Outer and inner nodes share the names `Camera` and `Main Camera`, so each search starts from
  // the node found before. A search from the world again would not tell them apart.
  const cameraRoot = childNamed<Object3D>(world, 'Camera')!;
  const mainCameraTranslate = childNamed(cameraRoot, 'Camera')!;
  const inner = (name: string) => childNamed(mainCameraTranslate, name)!;
  const cameraSlot = inner('Main Camera');
  const mainCamera = childNamed(cameraSlot, 'Main Camera') as PerspectiveCamera;
  const scene = {
    models,
    cameraRoot,
    mainCameraTranslate,
    cameraSlot,
    mainCamera,
    fireNode: inner('firePos'),
    fireForwardNode: inner('ForwardNode'),
    daoDanfireRootNode: inner('daodanfirePos'),
  };
  // This setting is shared by all levels, so a value left by an earlier test would carry over.
  UserStore.isCameraTrack = false;
  const level = addScript<LevelDirector>(world, kind, { scene, screens }) as Director;
  // Three ticks for the director to set itself up before anybody uses the level.
  clock.step(3);
  return { level, screens };
}
