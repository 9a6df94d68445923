import { beforeEach, describe, expect, it } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { storage } from '../../../engine/storage.ts';
import { clock, TICK } from '../../../engine/time/Clock.ts';
import { GameManager } from '../save/GameManager.ts';
import { POINT_GOLD } from '../save/pay.ts';
import { acquire, type Ware } from '../save/wares.ts';
import { gState } from '../tables/gState.ts';
import { LevelData } from '../tables/LevelData.ts';
import { ModelData } from '../tables/ModelData.ts';
import { CHOICES, wareOf } from './choices.ts';
import { Dressing } from './Dressing.ts';
import { getRandom } from './deal.ts';

let dressing: Dressing;
let game: GameManager;

beforeEach(() => {
  storage.remove('mmCloth_tev');
  Object.assign(GameManager, { ins: undefined });
  game = GameManager.getIns();
  dressing = new Dressing();
});

it('draws only ids that somebody lacks', () => {
  expect([getRandom([1, 3, 4], 4), getRandom([1, 2], 2)]).toEqual([2, -1]);
});

it.each([
  ['special', /^select\/y\d+\.png$/],
  ['color', /^level\/z\d+\.png$/],
  ['pattern', /^level\/h\d+\.png$/],
  ['jewelry', /^level\/c\d+\.png$/],
] as const)('offers as much of "%s" as has been drawn', async (ware, pictures) => {
  await loader.versions('/games/dressup/version.json');
  expect(loader.listed(pictures)).toHaveLength(CHOICES[ware].count);
});

const wait = (ms: number) => clock.step(Math.ceil(ms / TICK) + 1);

/** Plays what is set up to its end. `pick` says which slot to take; painting is done at once. */
function play(pick: (ware: Ware) => number): void {
  dressing.gameStart();
  wait(1200);
  while (dressing.gameState !== gState.RESULT) {
    const ware = wareOf(dressing.gameState);
    if (ware) dressing.choose(pick(ware));
    else dressing.beReady();
    dressing.nextStep();
    wait(250);
  }
}

const target = (ware: Ware) => dressing.chooseArr.indexOf(game.levelInfo[CHOICES[ware].id] || 1);

it('whoever leaves when a level is won has its points, and is paid on the next visit', () => {
  dressing.gameInit();
  play(target);
  Object.assign(GameManager, { ins: undefined });
  const { completeness, gold } = GameManager.getIns().gameInfo;
  expect([completeness, gold]).toEqual([[3], 3 * POINT_GOLD]);
});

describe('a run', () => {
  it('gives a point for each thing that is as the target shows it, on all levels', () => {
    LevelData.forEach((level, at) => {
      dressing.gameInit(at + 1);
      play(target);
      // Jewellery 1 always lies in a free slot; another one has to be owned.
      expect([at, game.score]).toEqual([at, level.jewelryId ? 4 : 3]);
    });
  });

  it.each<[string, number, Ware[], Ware[]]>([
    ['each choice that the target does not show', 0, ['special', 'pattern'], ['special', 'pattern']],
    ['nothing where whatever is chosen is right', 7, ['color', 'pattern'], []],
  ])('knows as missed %s', (_, specialLevel, wrong, missed) => {
    dressing.gameInit();
    game.specialLevel = specialLevel;
    play((ware) => (target(ware) + (wrong.includes(ware) ? 1 : 0)) % 3);
    const asked: Ware[] = ['special', 'color', 'pattern', 'jewelry'];
    expect(asked.filter((ware) => dressing.hasMissed(ware))).toEqual(missed);
    // What one run has earned says nothing about the next.
    game.specialLevel = 0;
    dressing.gameInit();
    expect(dressing.hasMissed('color')).toBe(true);
  });

  it('seldom ends with three points for who picks at random among the free slots', () => {
    const runs = LevelData.flatMap((_, at) => {
      return Array.from({ length: 5 }, () => {
        dressing.gameInit(at + 1);
        play(() => Math.floor(Math.random() * 3));
        return game.score;
      });
    });
    const share = (points: number) => runs.filter((score) => score === points).length / runs.length;
    expect(share(3)).toBeLessThan(0.1);
    expect(share(0)).toBeGreaterThan(0.2);
  });

  it('puts the target into one of three slots that never cost a video', () => {
    dressing.gameInit(8);
    const slots = new Set<number>();
    for (let times = 0; times < 40; times++) {
      dressing.gameInit(8);
      dressing.gameStart();
      wait(1200);
      expect([...dressing.chooseArr].sort((a, b) => a - b)).toEqual(ModelData.map(({ id }) => id));
      const slot = dressing.chooseArr.indexOf(8);
      expect(dressing.needsVideo(slot)).toBe(false);
      slots.add(slot);
    }
    expect([...slots].sort()).toEqual([0, 1, 2]);
    expect(dressing.needsVideo(11)).toBe(true);
    acquire('special', dressing.chooseArr[11]!);
    expect(dressing.needsVideo(11)).toBe(false);
  });

  it('starts once, however often it is asked to, and goes on once for two quick taps', () => {
    let begun = 0;
    dressing.on('begin', null, () => begun++);
    dressing.skipToLevel(5);
    dressing.gameStart();
    wait(1200);
    dressing.gameStart();
    expect([begun, dressing.gameState, game.realLevel]).toEqual([1, gState.CLOTH_CHOOSE, 4]);
    dressing.nextStep();
    expect(dressing.gameState).toBe(gState.CLOTH_CHOOSE);
    dressing.choose(target('special'));
    dressing.nextStep();
    dressing.nextStep();
    dressing.choose(0);
    wait(250);
    expect([game.score, dressing.gameState, dressing.look.colorId]).toEqual([1, gState.SPRAY_CHOOSE, -1]);
  });

  it('adds a point for a colour and a pattern that were unlocked, which are then owned', () => {
    dressing.skipToLevel(1);
    wait(1200);
    dressing.unlock(11);
    expect([game.score, game.gameInfo.special]).toEqual([0, [12]]);
    dressing.nextStep();
    wait(250);
    dressing.unlock(9);
    expect([game.score, game.gameInfo.color]).toEqual([1, [1, 2, 3, 10]]);
  });

  it('takes no answer that was asked for in another step', () => {
    dressing.skipToLevel(1);
    wait(1200);
    const late = dressing.onlyNow(() => dressing.unlock(11));
    dressing.gameInit();
    late();
    expect(game.gameInfo.special).toEqual([]);
  });
});

describe('a custom level', () => {
  it('gives its garment, and a point for whatever else is chosen', () => {
    const chosen: [Ware, number][] = [];
    dressing.gameInit();
    dressing.on('choose', null, (ware, id) => chosen.push([ware, id]));
    game.specialLevel = 7;
    play(() => 2);
    expect(chosen[0]).toEqual(['special', 7]);
    expect(chosen.map(([ware]) => ware)).toEqual(['special', 'color', 'pattern', 'jewelry']);
    expect(game.score).toBe(3);
  });

  it('on trial leads back to where the player was', () => {
    dressing.gameInit(4);
    game.isTrail = true;
    dressing.skipToSpecial(9);
    wait(1200);
    expect([dressing.gameState, dressing.look.modelId]).toEqual([gState.SPRAY_CHOOSE, 9]);
    dressing.restartGame2();
    expect([game.specialLevel, game.realLevel, game.isTrail]).toEqual([0, 3, false]);
    expect(dressing.gameState).toBe(gState.START);
  });
});
