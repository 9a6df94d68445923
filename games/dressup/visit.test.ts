import { beforeAll, expect, it } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { endVideos, hidePage, tap, watch } from '../../common/testing/player.ts';
import { beginVisit, heldAtRest, turnPhone } from '../../common/testing/visit.ts';
import type { Label } from '../../engine/flat/Label.ts';
import { getScript } from '../../engine/script/life.ts';
import { storage } from '../../engine/storage.ts';
import { deal } from '../../engine/testing/chance.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { VideoAdState } from '../../sdk/index.ts';
import { CHOICES, wareOf } from './dressing/choices.ts';
import { EventManager } from './events/EventManager.ts';
import { GameManager } from './save/GameManager.ts';
import { FAIL_GOLD, FREE_GOLD, ITEM_PRICE, MYSTERY_LEVELS, POINT_GOLD } from './save/pay.ts';
import { newRecord } from './save/record.ts';
import { MainScene } from './scene/MainScene.ts';
import { gState } from './tables/gState.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

/** Whoever still makes the same look after so many acts is stuck. */
const MOST_ACTS = 400;
/**
 * What may be more after the second round: pictures of words come and go, and a thing that is seen for a moment may be
 * drawn in the second round only. What each look leaves behind would be ten.
 */
const BY_CHANCE: Record<string, number> = { Texture: 4, meshes: 1, VertexArray: 1, Buffer: 8 };

const faults: string[] = [];
const game = GameManager.getIns();
/** What the player has, as it must be: with all that was earned, and nothing twice. */
const wealth = () => {
  const { gold, special, color, pattern, jewelry } = game.gameInfo;
  return { gold, special, color, pattern, jewelry };
};
let due: ReturnType<typeof wealth>;

beforeAll(() => beginVisit(openGame, faults));

const finger = new Finger();
const dressing = () => getScript(seen('Main')!, MainScene)!.dressing;
const isFree = () => !seen('lockSprite');
const isIn = (state: gState) => () => isFree() && dressing().gameState === state;
const sees = (name: string) => () => isFree() && Boolean(seen(name));
const done = () => game.gameInfo.completeness.filter(Boolean).length;

/** Something that happens in the middle of a look: when, and what. */
type Turn = [isTime: () => boolean, happens: () => unknown];

/** What comes between, look by look. The first that is due happens, each once. */
const TURNS: Record<string, Turn[]> = {
  'nothing else': [],
  'the player gives up while spraying, and begins anew': [
    [isIn(gState.SPRAY), () => watch('btnRestart', VideoAdState.uncomplete)],
    [isIn(gState.SPRAY), () => watch('btnRestart')],
  ],
  'a colour and a piece of jewellery for a video each': [
    [isIn(gState.SPRAY_CHOOSE), () => unlock('color')],
    [isIn(gState.JEWELRY_CHOOSE), () => unlock('jewelry')],
  ],
  'the page is hidden in the middle of a stroke, and while she shows herself': [
    [isIn(gState.SPRAY), hideAndReturn],
    [isIn(gState.BRUSH), hideAndReturn],
    [() => dressing().gameState === gState.RESULT, hideAndReturn],
  ],
  'the phone is turned, and turned back': [
    [isIn(gState.SPRAY), () => turnPhone(667, 375)],
    [isIn(gState.BRUSH), () => turnPhone(375, 812)],
    [() => dressing().gameState === gState.RESULT, () => turnPhone(812, 375)],
    [sees('btnContinue'), () => turnPhone(375, 667)],
  ],
  'the wheel pays for a video': [
    [
      sees('btn_duobeilingqu'),
      async () => {
        clock.step(60);
        tap('btn_duobeilingqu');
        const { text } = seen('itemNum') as Label;
        due.gold += Number(text) - POINT_GOLD * game.score;
        await breathe();
        expect(endVideos()).toBe(1);
      },
    ],
  ],
  'nothing is as she wants it, and the look is made again': [
    ...[gState.CLOTH_CHOOSE, gState.SPRAY_CHOOSE, gState.BRUSH_CHOOSE].map(
      (state): Turn => [isIn(state), chooseWrongly],
    ),
    [
      sees('lost'),
      () => {
        due.gold += FAIL_GOLD;
      },
    ],
  ],
  'another look on trial, which is given up': [
    [sees('btn_free'), () => watch('btn_free')],
    [() => game.isTrail && sees('slot0')(), () => watch('btnRestart')],
  ],
  'gold for a video in the shop, and a pattern for gold': [[sees('btnPattern'), earnAndBuy]],
  'nothing else again': [],
};

function hideAndReturn(): void {
  finger.down(360, 640).move(360, 500);
  hidePage(true);
  clock.step(5);
  hidePage(false);
  expect(game.isMouseDown).toBe(false);
  finger.up();
}

async function unlock(ware: 'color' | 'jewelry'): Promise<void> {
  const slot = dressing().chooseArr.findIndex((_, at) => dressing().needsVideo(at));
  due[ware] = [...due[ware], dressing().chooseArr[slot]!];
  await watch(`slot${slot}`);
}

function chooseWrongly(): void {
  const ware = wareOf(dressing().gameState)!;
  const wanted = game.levelInfo[CHOICES[ware].id];
  tap(`slot${dressing().chooseArr.findIndex((id) => id !== wanted)}`);
  clock.step(30);
}

async function earnAndBuy(): Promise<void> {
  tap('btnPattern');
  await breathe();
  clock.step(60);
  await watch('btnVideo');
  const id = due.pattern.length + 1;
  clock.step(60);
  tap(`item${id - 1}`);
  tap('btnBuy', 3);
  due.gold += FREE_GOLD - ITEM_PRICE;
  due.pattern = [...due.pattern, id];
}

/** Plays until one more look is done and the next customer has come. */
async function finish(turns: Turn[]): Promise<void> {
  const before = done();
  const left = [...turns];
  for (let act = 0; done() === before || !seen('btnStart') || !isFree(); act++) {
    expect(act, 'acts in one look').toBeLessThan(MOST_ACTS);
    if (left[0]?.[0]()) await left.shift()![1]();
    else playOn();
    clock.draw();
    await breathe();
  }
  expect(left.length, 'turns that never came').toBe(0);
  // By then all of the home view has come, and what was shown last has gone.
  clock.step(300);
  await breathe();
  clock.draw();
}

it('twenty looks in one visit, whatever comes between, are paid once each and leave nothing behind', async () => {
  const rounds: Record<string, number>[] = [];
  while (rounds.length < 2) {
    // The same ten looks again: all that they show was there before.
    const { gold, popSignTime } = game.gameInfo;
    Object.assign(game.gameInfo, newRecord(), { gold, popSignTime });
    EventManager.getIns().emit('EVENT_INIT');
    clock.step(300);
    for (const [at, [what, turns]] of Object.entries(TURNS).entries()) {
      // In both rounds alike: another offer would bring another picture.
      deal(at + 1);
      due = structuredClone(wealth());
      await finish(turns);
      due.gold += game.gameInfo.completeness.at(-1)! * POINT_GOLD;
      if (done() % MYSTERY_LEVELS === 0) due.special = [...due.special, due.special.length + 1];
      expect(wealth(), what).toEqual(due);
      expect(JSON.parse(storage.get('mmCloth_tev')!), what).toMatchObject(due);
      expect(faults, what).toEqual([]);
    }
    rounds.push(heldAtRest());
  }
  const [before, after] = rounds as [(typeof rounds)[0], (typeof rounds)[0]];
  const grown = Object.entries(after).filter(
    ([kind, count]) => count > before[kind]! + (BY_CHANCE[kind] ?? 0),
  );
  expect(grown, JSON.stringify(before)).toEqual([]);
});
