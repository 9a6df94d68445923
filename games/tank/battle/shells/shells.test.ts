/*
 * Flies shells through small levels made of parts, steps the clock by hand and checks what they
 * hurt. A test first calls `play`, which opens and begins a level and keeps it in `open`. The two
 * firing helpers read that shared level, so they work only after `play`, and it is ended after
 * each test.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { GUNS, PLAYER } from '../rules.ts';
import { placeOf } from '../space.ts';
import { openLevel, type TestLevel } from '../testing/level.ts';
import { begin, pass, press } from '../testing/marksman.ts';
import { barrel, node, piece, solid, tank } from '../testing/parts.ts';
import { launch } from './launch.ts';
import { ShotKind } from './ShotKind.ts';

let open: TestLevel;

function play(...things: Parameters<typeof openLevel>): TestLevel['level'] {
  open = openLevel(...things);
  begin(open.level);
  return open.level;
}

// The promise is handed back, so no test opens a level before the bodies are loaded.
beforeAll(() => loadBodies());
afterEach(() => open.end());

/** Lets the first enemy fire at the middle of the player's tank; answers what that cost the player. */
function fireAtPlayer(isAiming: boolean, id = ShotKind.Shell): number {
  const { level } = open;
  if (isAiming) press(level);
  pass(0.3);
  const unit = level.npcs[0]!;
  launch(level, unit, { model: 'ZD1', from: unit, target: placeOf(level.playerHitPos), power: 20, id });
  pass(1.8);
  // Counted from full health, so a second call in the same level also includes what the first one
  // cost.
  return PLAYER.health - level.player!.selfHealth;
}

it.each<[string, ShotKind]>([
  ['shells', ShotKind.Shell],
  ['missiles', ShotKind.Missile],
])('of enemies that are %s hurt the player while he aims, and only then', (_, id) => {
  play(tank(0, [0, 0, 40]));
  // The shot without aiming comes first, because `press` leaves the player in the scope.
  expect(fireAtPlayer(false, id)).toBe(0);
  expect(fireAtPlayer(true, id)).toBe(20);
  expect(open.level.ziDanData).toEqual([]);
});

it('of enemies pass through loose things and stop at rocks', () => {
  const rock = solid('stone', [6, 6, 1]);
  // `isRock` goes by the parent `rock_a` and its parent `Rocks`, so the solid has to hang two
  // levels deep.
  const rocks = node('Rocks', [0, 3, 20], node('rock_a', [0, 0, 0], rock));
  // The shell comes from z 40, meets the crate at 30 and then the rock at 20. With the rock
  // switched off, the crate alone must not stop it.
  play(tank(0, [0, 0, 40]), rocks, piece('crate', [6, 6, 1], [0, 3, 30]));
  expect(fireAtPlayer(true)).toBe(0);
  setActive(rocks, false);
  expect(fireAtPlayer(true)).toBe(20);
});

/** Hits a point from straight in front of it. */
function hit(x: number, y: number, z: number): void {
  const { level } = open;
  const from = node('muzzle', [x, y, z - 3]);
  level.owner.add(from);
  // `placeOf` gives a new vector, so `setZ` leaves the muzzle 3 units in front of the target.
  const target = placeOf(from).setZ(z);
  launch(level, level.playerControl, { model: 'ZD1', from, target, power: GUNS.Player1!.power });
}

it('give the one they hit all they have, and those beside him half of it, once', () => {
  // The blast is 6 across and reaches 3 to each side. The hull of Tank_1 begins at x 2.25 and is
  // caught; that of Tank_2 begins at 7.75 and is not.
  const level = play(tank(0, [0, 0, 30]), tank(1, [3.5, 0, 30]), tank(2, [9, 0, 30]));
  hit(0, 1, 28.5);
  pass(0.3);
  expect(level.npcs.map(({ name }) => name)).toEqual(['Tank_1', 'Tank_2']);
  expect(open.screens.numbers).toEqual([GUNS.Player1!.power / 2]);
});

it('set off barrels, one after the other, and all that stands near them goes with them', () => {
  // A barrel's blast reaches 5 units, so it meets its neighbour 4 away but not the one 8 away. The
  // last, at x 8, reaches 13: far enough for the hull at 10.75, too short for the one at 18.75.
  const row = [0, 4, 8].map((x, number) => barrel(number, [x, 0, 30]));
  const tree = piece('tree_b_Variant', [1, 3, 1], [9, 1.5, 32]);
  const level = play(tank(0, [12, 0, 30]), tank(1, [20, 0, 30]), tree, ...row);
  hit(0, 0.7, 29.5);
  const left = () => level.zhayaoNodesData.length;
  const seen: number[] = [];
  for (let tick = 0; tick < 40; tick++) {
    pass(1 / 60);
    // Notes a count only when it changes. Two barrels lost in the same tick would leave a gap in
    // the row.
    if (left() !== seen.at(-1)) seen.push(left());
  }
  expect(seen).toEqual([3, 2, 1, 0]);
  expect(level.npcs.map(({ name }) => name)).toEqual(['Tank_1']);
  expect(placeOf(tree).y).toBeGreaterThan(2);
  pass(4);
  expect(tree.parent).toBeNull();
});
