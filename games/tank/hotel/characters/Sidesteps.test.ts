/*
 * Simulates a full hotel and counts, tick by tick, how often walkers are seen inside one another,
 * inside waiting cleaners or inside walls. One stretch of ticks lets the corridors fill, and a
 * second one is measured. The limits are shares of all sightings of walkers, apart from walls,
 * where none is allowed.
 */
import { type Object3D, Vector3 } from 'three';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { numbers } from '../../../../engine/random.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { UserStore } from '../../save/UserStore.ts';
import { WALLS } from '../art/plan/walls.ts';
import { fillRecord } from '../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../testing/hotel.ts';
import { HotelCleaner } from './HotelCleaner.ts';
import { Walking } from './Walking.ts';

const MINUTE = 3600;
/** Two who walk and are closer than this are inside one another; a wall is so thick on each side of its middle. */
const [INSIDE, WALL] = [0.4, 0.1];

let game: TestHotel;
beforeAll(prepare);
afterEach(() => game.end());

/**
 * Takes walls as running along x or z and ignores height. For a wall from x 0 to 4 at z 2, a point
 * at 4.05, 2.05 is 0.05 beyond on both axes, so it counts as inside.
 */
const isInWall = ({ x, z }: Vector3) =>
  WALLS.some(
    ({ line: [x0, z0, x1, z1] }) =>
      Math.abs(x - (x0 + x1) / 2) - Math.abs(x1 - x0) / 2 < WALL &&
      Math.abs(z - (z0 + z1) / 2) - Math.abs(z1 - z0) / 2 < WALL,
  );

/** Where everybody is seen, and whether he has walked since the last look. */
function look(before: Map<Object3D, Vector3>) {
  return game.hotel.owner.children.flatMap((node) => {
    const body = childNamed(node, 'MeshNode');
    // Leaves out guests who are already hidden but not yet removed.
    if (!body || !isActive(body) || !getScript(node, Walking)) return [];
    const was = before.get(node);
    // Cloned, since the node's own vector changes as he walks. Somebody seen for the first time
    // counts as standing.
    before.set(node, node.position.clone());
    const walks = was !== undefined && !was.equals(node.position);
    return {
      at: body.getWorldPosition(new Vector3()),
      walks,
      isCleaner: Boolean(getScript(node, HotelCleaner)),
    };
  });
}

it('people in full corridors walk round one another, and not into walls', () => {
  Math.random = numbers(7);
  UserStore.userData = {};
  fillRecord();
  game = openQuietly();
  clock.step(MINUTE);
  const before = new Map<Object3D, Vector3>();
  const seen = { walking: 0, inside: 0, inCleaners: 0, inWalls: 0 };
  for (let tick = 0; tick < MINUTE; tick++) {
    clock.step();
    const people = look(before);
    const all = people.filter(({ walks }) => walks).map(({ at }) => at);
    const waiting = people.filter(({ walks, isCleaner }) => isCleaner && !walks).map(({ at }) => at);
    seen.walking += all.length;
    seen.inWalls += all.filter(isInWall).length;
    // Compares with earlier walkers only, so a pair counts once; three in one spot count as two.
    seen.inside += all.filter((one, at) =>
      all.slice(0, at).some((other) => one.distanceTo(other) < INSIDE),
    ).length;
    seen.inCleaners += all.filter((one) => waiting.some((other) => one.distanceTo(other) < INSIDE)).length;
  }
  // More than ten walkers a tick on average, so that the shares below rest on real crowds.
  expect(seen.walking).toBeGreaterThan(10 * MINUTE);
  expect(seen.inWalls).toBe(0);
  expect(seen.inside / seen.walking).toBeLessThan(0.008);
  // Nor through those who wait for work.
  expect(seen.inCleaners / seen.walking).toBeLessThan(0.002);
});
