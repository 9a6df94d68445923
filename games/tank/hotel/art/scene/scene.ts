/*
 * Puts the whole hotel together as one three.js scene and gives it back with the animation clips
 * for its parts. The parts come from makers of their own, which mostly read their places from the
 * plan; here they are gathered, lit and given the areas that turn the camera. The result comes as
 * a promise because the papers are painted first.
 */
import { type AnimationClip, Scene } from 'three';
import type { SceneExtras } from '../../../../../engine/world/extras.ts';
import { sunFrom } from '../../../../../tools/art/nodes.ts';
import { DESK, PARK } from '../plan/lobby.ts';
import type { Area } from '../plan/Spot.ts';
import { GALLERY, WINGS } from '../plan/wings.ts';
import { makeDesk } from './desk.ts';
import { makeGarden } from './garden.ts';
import { makeHouse } from './house.ts';
import { type MoveName, makeMoves } from './moves.ts';
import { makeHonour, makeOffers } from './offers.ts';
import { makeSamples, paintPapers } from './papers.ts';
import { makePark } from './park.ts';
import { facing, group, spot, trigger } from './places.ts';
import { makePlayer } from './player.ts';
import { makeRig } from './rig.ts';
import { makeStore } from './store.ts';
import { makeWing } from './wing.ts';

/** Where the camera turns towards the house, and where it sees less at once. */
const VIEWS: Record<string, Area> = {
  CameraRotateL: [9.8, 3, 4.6, 20],
  CameraRotateR: [PARK.barrier[0], 6.4, 6.2, 18],
  CameraRotateS: [0.75, GALLERY.middle, 20, 4],
};

/**
 * Clips are made for these names alone, so a name that a part hands to clipped has to stand here,
 * as 'Pop' of the signs does.
 */
const MOVES: MoveName[] = [
  'Rise',
  'Pop',
  'Shui',
  'Idle',
  'Open',
  'Close',
  'TaiQi',
  'LuoXia',
  'ChuXian',
  'XiaoShi',
];

/** The whole hotel. What isn't built yet is there, too, and hidden. */
export async function makeHotel(): Promise<{ scene: Scene; clips: AnimationClip[] }> {
  // Awaited before any part is made: the samples below and the papered walls of the rooms come
  // from the same module.
  await paintPapers();
  const scene = new Scene();
  scene.userData = {
    ambient: { sky: '#eaf3ff', ground: '#f3cfae', intensity: 2.2 },
  } satisfies SceneExtras;
  scene.add(
    makeRig(),
    makePlayer(),
    sunFrom('#fff0d0', 1.95, -5, 10, 5.5),
    makeGarden(),
    ...makeHouse(),
    facing(spot('levelCustomerNode', DESK.street), 180),
    makeSamples(),
    ...Object.entries(VIEWS).map(([name, area]) => trigger(name, area)),
    group('hotelZoneRoot', ...WINGS.map(makeWing)),
    makeDesk(),
    makeStore(),
    makePark(),
    makeHonour(),
    makeOffers(),
  );
  return { scene, clips: makeMoves(MOVES) };
}
