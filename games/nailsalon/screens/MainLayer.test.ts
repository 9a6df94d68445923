import { beforeAll, beforeEach, expect, it } from 'vitest';
import { pass, tap } from '../../../common/testing/player.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { choicePicture } from '../tables/paths.ts';
import { beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { holdGame, play } from '../testing/level.ts';

beforeAll(openGame);
beforeEach(holdGame);

it.each([
  { gets: 'what she wished', cell: 'cell0', isSpecial: false, isHappy: true },
  { gets: 'something else', cell: 'cell1', isSpecial: false, isHappy: false },
  { gets: 'something else, and is a special customer', cell: 'cell1', isSpecial: true, isHappy: true },
])(
  'who gets $gets is happy: $isHappy; so say bubble, step and result',
  async ({ cell, isSpecial, isHappy }) => {
    await beginAnew({ nCurScene: 3, nShowScene: 3 });
    GameGlobals.tUnlockData[2]!.fill(1);
    await play();
    GameGlobals.bTryUse = isSpecial;
    await goOnUntil(() => seen('cell1'));
    pass(1);
    tap(cell);
    pass(0.5);
    expect([Boolean(seen('met')), GameGlobals.taskScore > 0]).toEqual([isHappy, cell === 'cell0']);
    // A green tick lies on what she has got.
    const gift = choicePicture(2, GameGlobals.nSweared + 1, GameGlobals._curData!);
    expect((seen('taskImg') as Picture).skin === gift).toBe(isHappy);
    GameGlobals.nStateSteps++;
    const salon = NailSalonScene.instance;
    salon.mainLayer!.updateLvPoint();
    expect(Boolean(seen('missed', seen('img1')))).toBe(!isHappy);
    salon.showEndOff();
    await goOnUntil(() => seen('getBtn'));
    // The polish comes first; her second wish was never asked for.
    const marks = ['met', 'missed'].map((mark) => Boolean(seen(mark, seen('wish1'))));
    expect(marks).toEqual([isHappy, !isHappy]);
    expect((seen('nail', seen('wish1')) as Picture).skin === gift).toBe(isHappy);
  },
);

it.each([
  [2, 'state2 state3 state1 state1', '+3'],
  [4, 'state2 state2 state2 state3', '+3'],
  [5, 'state2 state2 state2 state2', '+3'],
  [7, 'state2 state2 state2 state2', '+1'],
  // All are done.
  [8, 'state2 state2 state2 state2', ''],
])('at step %i of seven, four marks and a number say how far she is', async (nStateSteps, marks, more) => {
  await beginAnew();
  await play();
  Object.assign(GameGlobals, { nStateSteps, nStateLen: 7 });
  NailSalonScene.instance.mainLayer!.updateLvPoint();
  const points = [1, 2, 3, 4].map((nth) => /state\d/.exec((seen(`img${nth}`) as Picture).skin)![0]);
  expect([points.join(' '), (seen('more') as Label).text]).toEqual([marks, more]);
});
