import { Mesh, type Object3D, Raycaster, SkinnedMesh, Vector3 } from 'three';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { clock } from '../../../../../engine/time/Clock.ts';
import { castRayAll } from '../../../../../engine/world/rays.ts';
import { partNamed } from '../../../battle/find.ts';
import { placeOf } from '../../../battle/space.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { NAMES, OFFER_TYPES } from '../../facilities/offers.ts';
import { fillRecord } from '../../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../../testing/hotel.ts';
import type { Spot } from '../plan/Spot.ts';

/** Where the player stands to pay, and from where he may come, seen from the sign's middle. */
const PAYS: Spot[] = [
  [0, 0],
  [0.4, 0],
  [-0.4, 0],
  [0, -0.4],
];
const COMES: Spot[] = [
  [2, 0],
  [-2, 0],
  [0, 2],
  [0, -2],
  [1.5, 1.5],
  [-1.5, 1.5],
];
/** All over a price and its coin, seen from the middle of its digits. */
const PRICE: Spot[] = [-0.6, 0, 0.4].flatMap((x) => [-0.15, 0.15].map((z): Spot => [x, z]));
/** Frames in which the camera turns to where it looks best. */
const TURNS = 100;

let game: TestHotel;
beforeAll(async () => {
  await prepare();
  UserStore.userData = {};
  fillRecord();
  // Pennants and an arch come with later levels. What they hide is paid by then.
  UserStore.setUserData('hotelLevel', 1);
  game = openQuietly();
  // Furniture falls into its place.
  clock.step(120);
});
afterAll(() => game.end());

/** Puts the player beside a sign, as he would see it there. Answers false if he can't walk onto it from there. */
function comesTo(sign: Vector3, [x, z]: Spot): boolean {
  const { playerControl, player, camera } = game.hotel;
  playerControl.position.set(sign.x + x, 0, sign.z + z);
  const way = new Vector3(-x, 0, -z);
  if (castRayAll(placeOf(player.selfFaceNode), way, way.length(), { triggers: false }).length > 0)
    return false;
  clock.step(1);
  for (let frame = 0; frame < TURNS; frame++) camera.update();
  playerControl.updateMatrixWorld();
  return true;
}

/** What is seen for good. People and coins are out of the way the next moment. */
function lastingThings(): Object3D[] {
  const things: Object3D[] = [];
  game.hotel.owner.updateMatrixWorld();
  game.hotel.owner.traverseVisible((node) => {
    if (node instanceof Mesh && !(node instanceof SkinnedMesh) && node.name !== 'coins') things.push(node);
  });
  return things;
}

/** What is between the camera and a price. */
function hiding(price: Object3D, things: Object3D[]): string | undefined {
  const eye = placeOf(game.hotel.scene.mainCamera);
  const ray = new Raycaster();
  for (const [x, z] of PRICE) {
    const way = placeOf(price)
      .add(new Vector3(x, 0, z))
      .sub(eye);
    ray.set(eye, way.clone().normalize());
    ray.far = way.length() - 0.1;
    const [hit] = ray.intersectObjects(things);
    if (hit) return `${hit.object.parent?.name}/${hit.object.name}`;
  }
  return undefined;
}

it('whoever pays can read the price, and could on his way there', () => {
  const { playerControl } = game.hotel;
  const things = lastingThings();
  const hidden: string[] = [];
  let read = 0;
  for (const facility of game.hotel.facilities())
    for (const type of OFFER_TYPES) {
      const sign = facility.signOf(type);
      const price = partNamed(sign?.root, 'Number');
      if (!sign || !price) continue;
      for (const place of [...PAYS, ...COMES]) {
        if (!comesTo(sign.target, place)) continue;
        const thing = hiding(price, PAYS.includes(place) ? [...things, playerControl] : things);
        if (thing) hidden.push(`${facility.selfRoomUUID}/${NAMES[type].sign} from ${place}: ${thing}`);
        else read++;
      }
    }
  expect(hidden).toEqual([]);
  expect(read).toBeGreaterThan(250);
});
