import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hidePage, pass, tap, watch } from '../../common/testing/player.ts';
import { beginVisit, heldAtRest, turnPhone } from '../../common/testing/visit.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { VideoAdState } from '../../sdk/index.ts';
import { LocalStore } from './save/LocalStore.ts';
import { UserRecord } from './save/UserRecord.ts';
import { NailSalonScene } from './scene/NailSalonScene.ts';
import { GameGlobals } from './state/GameGlobals.ts';
import { GameTables, ToolState } from './tables/GameTables.ts';
import { ALL_WISHES, adwards, CLASS_PRICE, TRIAL_COINS, VIDEO_RATE } from './tables/pay.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

/** Of so many acts one is drawn: shadows cost as much as ever. */
const DRAWN = 4;
/** Whoever still treats the same hand after so many acts is stuck. */
const MOST_ACTS = 400;
/** What the player has saved up when the first customer comes. */
const SAVED = 5000;
const { State_Cut, State_Swear, State_Mill, State_Draw, State_Draw2, State_Beautify } = GameTables;
const { inUse, owned } = ToolState;

const faults: string[] = [];
/** What the player has, as it must be: with all that was earned, and nothing twice. */
const wealth = () => ({
  gold: UserRecord.inst.gold,
  tools: GameGlobals.shopTools,
  choices: GameGlobals.tUnlockData,
});
/** What the next visit will find of it. */
const kept = ({ tools, choices }: ReturnType<typeof wealth>) => ({
  gold: LocalStore.getJson('game-userdata').gold,
  tools: { ...tools, ...LocalStore.getJson('ShopTools') },
  choices: { ...choices, ...LocalStore.getJson('UnlockData') },
});
let due: ReturnType<typeof wealth>;

beforeAll(() => beginVisit(openGame, faults));

/** Another one than taps. */
const finger = new Finger(2);
const sees = (name: string) => () => Boolean(seen(name));
/** A step is under way: its bar has begun to fill. */
const works = (step: number) => () =>
  GameGlobals.bStart && GameGlobals.nGameState === step && seen('progressBar')!.width > 0;

/** A step lets choose. */
function isAsked(step: number) {
  return () => GameGlobals.nGameState === step && sees('cell0')();
}

/** Watches a video for what has just come in: by then it can be tapped. */
async function accept(name: string, state?: VideoAdState): Promise<void> {
  pass(1);
  await watch(name, state);
}

/** Something that happens while a customer is there: when, and what. */
type Turn = [isTime: () => boolean, happens: () => unknown];

/** What comes between, customer by customer. The first that is due happens, each once. */
const TURNS: Record<string, Turn[]> = {
  'the player pauses until the hint comes again': [[works(State_Cut), dawdle]],
  'the player gives up with polish half laid, and with the file in hand, and begins anew': [
    [works(State_Swear), giveUp],
    [works(State_Mill), giveUp],
  ],
  // The first eight offers are always the same ones.
  'a special customer is left in the middle, and another one isn’t': [
    [sees('passBtn'), () => accept('videoBtn')],
    [works(State_Swear), giveUp],
    [sees('passBtn'), () => accept('videoBtn')],
    [
      sees('getBtn'),
      () => {
        due.gold += TRIAL_COINS;
      },
    ],
  ],
  'the page is hidden in the middle of strokes': [
    [works(State_Cut), hideAndReturn],
    [works(State_Swear), hideAndReturn],
    [works(State_Draw), hideAndReturn],
  ],
  'the phone is turned, and turned back': [
    [works(State_Swear), () => turnPhone(667, 375)],
    [works(State_Draw2), () => turnPhone(375, 812)],
    [sees('getBtn'), () => turnPhone(812, 375)],
    [sees('getBtn'), () => turnPhone(375, 667)],
  ],
  'an ornament for a video, which was closed early first': [
    [
      isAsked(State_Beautify),
      async () => {
        await accept('cell2', VideoAdState.uncomplete);
        expect(isAsked(State_Beautify)()).toBe(true);
        await accept('cell2');
      },
    ],
  ],
  'the coins are tripled for a video, which was closed early first': [
    [
      sees('adGetBtn'),
      async () => {
        await accept('adGetBtn', VideoAdState.uncomplete);
        await accept('adGetBtn');
        due.gold += (VIDEO_RATE - 1) * ALL_WISHES;
      },
    ],
  ],
  'a drill for coins, and a file for a video': [[atMenu, shop]],
  'the gift of the day, doubled': [[atMenu, takeGift]],
  'nothing else': [],
};

/** Begins to use a tool, and stays on it. */
function stroke(): void {
  finger.down(360, 640).move(380, 600);
  pass(0.5);
  expect(GameGlobals.bMouseMoving).toBe(true);
}

function dawdle(): void {
  pass(5);
  expect(NailSalonScene.instance.parts.slider.visible).toBe(true);
  clock.draw();
}

/** Back to the menu, where the same wish waits. */
async function giveUp(): Promise<void> {
  const { nShowScene } = GameGlobals;
  stroke();
  tap('btnReset', 2);
  await goOnUntil(atMenu);
  finger.up();
  expect(GameGlobals.nShowScene).toBe(nShowScene);
}

function hideAndReturn(): void {
  stroke();
  hidePage(true);
  clock.step(5);
  hidePage(false);
  expect(GameGlobals.bMouseMoving).toBe(false);
  finger.up();
}

async function shop(): Promise<void> {
  tap('btnShop');
  await goOnUntil(sees('cell4'));
  pass(1);
  tap('cell4');
  tap('selectBtn', 2);
  due.gold -= CLASS_PRICE * GameTables.ToolType[State_Cut]![4]!;
  Object.assign(due.tools[State_Cut]!, { 0: owned, 4: inUse });
  tap('tabBtn3');
  tap('cell1');
  await accept('videoBtn', VideoAdState.uncomplete);
  await accept('videoBtn');
  Object.assign(due.tools[State_Mill]!, { 0: owned, 1: inUse });
  tap('closeBtn');
  await goOnUntil(atMenu);
}

async function takeGift(): Promise<void> {
  tap('btnSign');
  await goOnUntil(sees('getMoreBtn'));
  await accept('getMoreBtn');
  due.gold += 2 * Number(adwards[0]);
  await goOnUntil(() => !seen('getMoreBtn') && !seen('closeBtn'));
}

/** Serves whoever waits, until the next customer does. */
async function finish(turns: Turn[]): Promise<void> {
  const { nShowScene } = GameGlobals;
  const left = [...turns];
  for (let act = 0; GameGlobals.nShowScene === nShowScene || !atMenu(); act++) {
    expect(act, 'acts for one customer').toBeLessThan(MOST_ACTS);
    if (left[0]?.[0]()) await left.shift()![1]();
    else playOn();
    if (act % DRAWN === 0) clock.draw();
    await breathe();
  }
  expect(left, 'turns that never came').toEqual([]);
  // By then the box with new choices has left by itself.
  pass(7);
  await breathe();
  clock.draw();
}

/** Each of the three has looks of her own. */
function meetEveryone(): void {
  const chance = vi.spyOn(Math, 'random');
  for (const drawn of [0, 0.4, 0.8]) {
    chance.mockReturnValue(drawn);
    NailSalonScene.instance.changeCam(false);
    clock.step();
    clock.draw();
  }
  chance.mockRestore();
}

it('twenty customers in one visit, whatever comes between, pay once each and leave nothing behind', async () => {
  const rounds: Record<string, number>[] = [];
  while (rounds.length < 2) {
    // The same ten customers again: all that they show was there before.
    await beginAnew();
    UserRecord.inst.setGold(SAVED);
    meetEveryone();
    const fresh = structuredClone(wealth());
    for (const [nth, [what, turns]] of Object.entries(TURNS).entries()) {
      due = structuredClone(wealth());
      const { UnlockLV, UnlockState, UnlockIndex } = GameGlobals._curData!;
      await finish(turns);
      due.gold += ALL_WISHES;
      if (UnlockLV === nth + 1)
        for (const [at, step] of UnlockState.entries()) due.choices[step]![UnlockIndex[at]! - 1] = 1;
      expect(wealth(), what).toEqual(due);
      expect(kept(fresh), what).toEqual(due);
      expect(faults, what).toEqual([]);
    }
    rounds.push(heldAtRest());
  }
  const [before, after] = rounds as [(typeof rounds)[0], (typeof rounds)[0]];

  const grown = Object.entries(after).filter(([kind, count]) => count > before[kind]!);
  expect(grown, JSON.stringify(before)).toEqual([]);
});
