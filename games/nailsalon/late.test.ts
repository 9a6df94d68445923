import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { isInFront } from '../../common/testing/inFront.ts';
import { pass } from '../../common/testing/player.ts';
import { slowVideos } from '../../common/testing/slowVideos.ts';
import type { Button } from '../../engine/flat/Button.ts';
import { deal } from '../../engine/testing/chance.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { EventManager } from './events/EventManager.ts';
import { LocalStore } from './save/LocalStore.ts';
import { UserRecord } from './save/UserRecord.ts';
import { NailSalonScene } from './scene/NailSalonScene.ts';
import { UISign } from './screens/UISign.ts';
import { GameGlobals } from './state/GameGlobals.ts';
import { GameTables, ToolState } from './tables/GameTables.ts';
import { adwards, CLASS_PRICE, LOCKED_CHOICE, SPECIAL_CUSTOMER, VIDEO_RATE } from './tables/pay.ts';
import { beginAnew, openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const ACTS = 500;
/** What he has saved up, and a level whose first step lets choose. */
const [SAVED, FIRST_LEVEL] = [3000, 3];

/** What he presses on each screen, the foremost first; what asks for a video comes more often. */
const SCREENS: Record<string, string[]> = {
  UISign: ['getMoreBtn', 'getMoreBtn', 'getBtn', 'closeBtn'],
  ShopDialog: ['cell1', 'cell4', 'videoBtn', 'videoBtn', 'selectBtn', 'closeBtn'],
  TryUseDialog: ['videoBtn', 'videoBtn', 'passBtn'],
  ShowOffView: ['adGetBtn', 'getBtn'],
  UnlockNewDialog: ['closeBtn'],
  GameStartView: ['btnPlayer', 'btnPlayer', 'btnShop', 'btnSign'],
  selectNode: ['cell0', 'cell4', 'cell4'],
};

/** What he must have: all that was earned, bought and watched for, and nothing twice. */
const due = { gold: 0, drills: new Set<number>(), level: 0, guest: false, choice: false };
/** How many times he has had today's gift, and what the last customer has paid. */
let [gifts, coins] = [0, 0];

function takeGift(times: number): void {
  due.gold += (times - gifts) * Number(adwards[0]);
  gifts = times;
}

let luck: () => number;
const one = <Item>(list: readonly Item[]): Item => list[Math.floor(luck() * list.length)]!;
const finger = new Finger();
const foremost = () => Object.keys(SCREENS).find((name) => seen(name));
let isAsked = false;

/** What the video pays that he asks for now. */
function prizeOf(): () => void {
  isAsked = true;
  const [screen, drill, more] = [foremost(), GameGlobals.nCurUsing, (VIDEO_RATE - 1) * coins];
  return () => {
    if (screen === 'UISign') takeGift(2);
    else if (screen === 'ShopDialog') due.drills.add(drill);
    else if (screen === 'ShowOffView') due.gold += more;
    else due[screen === 'TryUseDialog' ? 'guest' : 'choice'] = true;
  };
}

/** In each tick a customer may be happy. */
function heed(): void {
  if (!GameGlobals.isOver) coins = 0;
  else if (!coins) {
    coins = GameGlobals.taskScore;
    due.gold += coins;
    if (!GameGlobals.bTryUse) due.level++;
  }
}

function press(name: string): void {
  const button = seen(name) as Button | undefined;
  if (!button || !isInFront(button)) return;
  const drill = GameGlobals.nCurUsing;
  const isBought = name === 'selectBtn' && button.enabled;
  const isMarked = Boolean(seen('video_ad', button) ?? seen('imgVideo', button));
  isAsked = false;
  finger.tap(button);
  if (isAsked) expect(isMarked, `${name} says that it costs a video`).toBe(true);
  if (isBought) due.gold -= CLASS_PRICE * GameTables.ToolType[GameTables.State_Cut]![drill]!;
  if (isBought) due.drills.add(drill);
  if (name === 'getBtn' && !UISign.isGiftOpen && gifts === 0) takeGift(1);
}

/** What the next visit would find, if he left now. */
function kept(): typeof due {
  const win = LocalStore.getJson('nailsalon-due');
  const drills = (LocalStore.getJson('ShopTools')[GameTables.State_Cut] ?? []) as ToolState[];
  return {
    gold: Number(LocalStore.getJson('game-userdata').gold) + Number(win.coins ?? 0),
    drills: new Set(drills.flatMap((state, at) => (at > 0 && state !== ToolState.locked ? at : []))),
    level: (LocalStore.getInt('ShowScene') || FIRST_LEVEL) + Number(win.leadsOn ?? 0),
    guest: SPECIAL_CUSTOMER.isPaid,
    choice: LOCKED_CHOICE.isPaid,
  };
}

beforeAll(async () => {
  await openGame();
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  clock.every('screen', heed);
  slowVideos(() => luck(), prizeOf);
  // He gets what counts only now: a special customer, or a choice for one nail.
  EventManager.Ins.on('cut', null, () => {
    due[seen('TryUseDialog') ? 'guest' : 'choice'] = false;
  });
});

async function act(): Promise<void> {
  const screen = foremost();
  if (luck() < 0.3) clock.step(one([1, 10, 60, 300]));
  else if (screen) press(one(SCREENS[screen]!));
  else if (GameGlobals.bStart && !GameGlobals.isOver && luck() < 0.1) NailSalonScene.instance.showEndOff();
  else playOn();
  await breathe();
}

it.each([1, 2, 3])('a slow phone’s video pays once, wherever he is by then: seed %i', async (seed) => {
  luck = deal(seed * 7919);
  [gifts, coins] = [0, 0];
  await beginAnew({ nCurScene: FIRST_LEVEL, nShowScene: FIRST_LEVEL, notfirstGameTry: true });
  UserRecord.inst.setGold(SAVED);
  Object.assign(due, { gold: SAVED, drills: new Set(), level: FIRST_LEVEL, guest: false, choice: false });
  for (let done = 0; done < ACTS; done++) {
    await act();
    clock.step();
    expect(kept(), `after ${done} acts`).toEqual(due);
  }
  // The last video shall not be the next seed's.
  pass(20);
});
