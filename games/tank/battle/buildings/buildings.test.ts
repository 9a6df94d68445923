/*
 * Checks how buildings lose their pieces: a blast on one piece of wall, the fall of the storeys
 * above, and the enemies who go down with what they stood on. Each test opens a level of its own
 * into the shared `open`, which the helpers read and `afterEach` ends, so a level must be open
 * before they are called. Results are read from the level's lists, the enemy counter and the nodes
 * left.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { placeOf } from '../space.ts';
import { openLevel, type TestLevel } from '../testing/level.ts';
import { begin, pass } from '../testing/marksman.ts';
import { house, soldier, tank, tower } from '../testing/parts.ts';
import { cengJi } from './storeys.ts';
import { shaota } from './tower.ts';

let open: TestLevel;
const WALLS = 3;

beforeAll(() => loadBodies());
afterEach(() => open.end());

/** Knocks pieces of a house out, each by its storey and its place in it. */
function knockOut(...walls: [storey: number, wall: number][]): void {
  // The list is copied first because `cengJi` takes pieces out of the original, which would shift
  // the later places. Storey 2, wall 1 is entry (2 - 1) * 3 + 1 = 4, so the list must run storey
  // by storey.
  const { level } = open;
  const [building] = level.suiPian;
  const all = [...building!.rootQiangTi];
  const blow = { level, source: level.playerControl, from: placeOf(level.playerControl), power: 280 };
  for (const [storey, wall] of walls) cengJi(all[(storey - 1) * WALLS + wall]!, blow);
}

/** How many pieces of each storey stand, and how many panes. */
function standing(): string {
  const { rootQiangTi, rootBoLi } = open.level.suiPian[0]!;
  const walls = [1, 2, 3].map((storey) => rootQiangTi.filter(({ name }) => name === `Body${storey}`).length);
  return `${walls.join('-')} and ${rootBoLi.length}`;
}

// Each fallen piece takes one pane along. In the second case two pieces are hit and six fall from
// above, which leaves 9 - 8 = 1 pane.
it.each<[string, [number, number][], string]>([
  ['one piece makes a hole', [[1, 0]], '2-3-3 and 8'],
  [
    'a storey with one piece left bears nothing',
    [
      [1, 0],
      [1, 1],
    ],
    '1-0-0 and 1',
  ],
  [
    'what is below stays',
    [
      [2, 0],
      [2, 1],
    ],
    '3-1-0 and 4',
  ],
  [
    'there is nothing above the roof',
    [
      [3, 0],
      [3, 1],
      [3, 2],
    ],
    '3-3-0 and 6',
  ],
])('houses come apart by storeys: %s', (_, walls, left) => {
  open = openLevel(house(0, [0, 0, 30], 3, WALLS), tank(0, [12, 0, 30]));
  begin(open.level);
  expect(standing()).toBe('3-3-3 and 9');
  knockOut(...walls);
  expect(standing()).toBe(left);
});

it('whoever stands on a storey falls with it, and the rubble goes after a while', () => {
  // The soldier is tied to piece 1 of storey 3, so only the fall from above can reach him.
  const home = house(0, [0, 0, 30], 3, WALLS, { '3/1': 'AKNpc1_0' });
  open = openLevel(home, soldier(0, [0, 5.2, 30]), tank(0, [12, 0, 30]));
  const { level, screens } = open;
  begin(level);
  knockOut([1, 0], [1, 1]);
  expect(screens.gameUI.counter).toBe('1/2');
  // Thrown pieces are ended after 4000 milliseconds unless told otherwise; this waits just past
  // that.
  pass(4.1);
  // The last piece of the first storey, and the base.
  expect(childNamed(home, 'House_Container')!.children.map(({ name }) => name)).toEqual(['Base', 'Body1']);
});

it('a watch tower falls once, with whoever is on it', () => {
  open = openLevel(tower([0, 0, 30], 'Enemy_AKNpc1_', 0), soldier(0, [0, 5, 30]), tank(0, [12, 0, 30]));
  const { level, screens } = open;
  begin(level);
  const [watch] = level.shaota;
  const blow = { level, source: level.playerControl, from: placeOf(level.playerControl), power: 280 };
  // The first call empties `level.shaota`, so the second finds no tower and changes nothing.
  for (let time = 0; time < 2; time++) shaota(childNamed(watch!, 'shaoTa')!, blow);
  expect([screens.gameUI.counter, level.shaota]).toEqual(['1/2', []]);
  expect(isActive(childNamed(watch!, 'Tower')!)).toBe(false);
});
