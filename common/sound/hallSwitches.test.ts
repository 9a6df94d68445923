import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlatformT } from '../../sdk/index.ts';
import { followHall, type Switches, tellHall } from './hallSwitches.ts';

const HALL = { music: false, sound: false, vibrate: true };

let questions: ((said?: Partial<Switches>) => void)[];
/** What the hall was told. */
let told: Switches[];

beforeEach(() => {
  questions = [];
  told = [];
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (take) => void questions.push(take));
  vi.spyOn(PlatformT, 'updateH5Data').mockImplementation((music, sound, vibrate) => {
    told.push({ music, sound, vibrate });
  });
});
afterEach(() => {
  while (questions.length > 0) answer();
  PlatformT.loaded = false;
});

/** The hall answers the oldest question. */
function answer(said?: Partial<Switches>): void {
  if (said) PlatformT.loaded = true;
  questions.shift()!(said);
}

const leave = () => dispatchEvent(new Event('pagehide'));

it.each<[string, (keyof Switches)[], () => void, Switches, isTold: boolean]>([
  ['has touched nothing has what the hall has', [], () => answer(HALL), HALL, false],
  ['has used one keeps the others', ['vibrate'], () => answer(HALL), { ...HALL, vibrate: false }, true],
  ['has used one twice means it', ['music', 'music'], () => answer(HALL), { ...HALL, music: true }, true],
  ['leaves before that has chosen', ['music'], leave, { music: false, sound: true, vibrate: true }, true],
])('whoever %s, when the hall answers late', (_, used, end, expected, isTold) => {
  const own = { music: true, sound: true, vibrate: true };
  let shown = { ...own };
  followHall(own);
  // The settings open, and ask as well.
  followHall(own, () => (shown = { ...own }));
  for (const name of used) {
    own[name] = !own[name];
    shown = { ...own };
    tellHall(own);
  }
  expect(told).toEqual([]);
  end();
  expect([shown, told]).toEqual([expected, isTold ? [expected] : []]);
  // The same, asked for before the player had chosen, says nothing new.
  answer(HALL);
  expect(own).toEqual({ ...HALL, ...Object.fromEntries(used.map((name) => [name, expected[name]])) });
});

it('a hall that has no switches of its own takes them from the game', () => {
  const own = { music: true, sound: true, vibrate: true };
  followHall(own);
  own.music = false;
  tellHall(own);
  answer();
  own.sound = false;
  tellHall(own);
  expect(told).toEqual([
    { music: false, sound: true, vibrate: true },
    { music: false, sound: false, vibrate: true },
  ]);
});
