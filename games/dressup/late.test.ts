import { beforeAll, expect, it } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { isInFront } from '../../common/testing/inFront.ts';
import { pass, tap } from '../../common/testing/player.ts';
import { slowVideos } from '../../common/testing/slowVideos.ts';
import { beginVisit } from '../../common/testing/visit.ts';
import { getScript } from '../../engine/script/life.ts';
import { storage } from '../../engine/storage.ts';
import { deal } from '../../engine/testing/chance.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen, text } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameManager } from './save/GameManager.ts';
import {
  adwards,
  BEGIN_ANEW,
  FREE_GOLD,
  LOOK_ON_TRIAL,
  OTHER_HEAD,
  SIGN_VIDEO_RATE,
  SKIP_LEVEL,
} from './save/pay.ts';
import { readRecord } from './save/record.ts';
import { MainScene } from './scene/MainScene.ts';
import { SignDialog } from './screens/SignDialog.ts';
import { UIManager } from './screens/UIManager.ts';
import { gState } from './tables/gState.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const ACTS = 500;

/** What counts only now, by the key that asks for it, and the mark there that speaks of a video. */
const MOMENTS = {
  btnStart: [OTHER_HEAD, 'vocStart'],
  btn_free: [LOOK_ON_TRIAL, 'video_ad'],
  btnRestart: [BEGIN_ANEW, 'video_ad'],
  btnSkip: [SKIP_LEVEL, 'video_ad'],
} as const;
const todaysGift = () => adwards[SignDialog.signData!.signDay]!;
/** Gold for a video that is asked for now: all of it, or the rest for who has taken the plain reward by its end. */
const GOLD: Record<string, () => number[]> = {
  btnVideo: () => [FREE_GOLD],
  btn_adGet: () => [FREE_GOLD],
  getMoreBtn: () => [SIGN_VIDEO_RATE, SIGN_VIDEO_RATE - 1].map((rate) => rate * todaysGift()),
  btn_duobeilingqu: () => [0, game.gameInfo.due].map((plain) => Number(text('itemNum')) - plain),
};
const KEYS = [...Object.keys(MOMENTS), ...Object.keys(GOLD), 'btnShop', 'btnSign', 'spGold'];

const faults: string[] = [];
const game = GameManager.getIns();
const dressing = () => getScript(seen('Main')!, MainScene)!.dressing;
const kept = () => storage.get('mmCloth_tev');
/** All that a video can change at once. */
const state = () =>
  JSON.stringify([
    kept(),
    Object.values(MOMENTS).map(([offer]) => offer.isPaid),
    [game.isTrail, dressing().gameState, UIManager.isComing(UIManager.TRYUSE)],
  ]);

let luck: () => number;
/** The key that was tapped last. */
let key = '';
/** The video that has just been seen to its end: who asked for it, and what the player had before. */
let watched: { by: string; prizes: number[] | undefined; gold: number; before: string } | undefined;

beforeAll(async () => {
  await beginVisit(openGame, faults);
  slowVideos(() => luck(), prizeOf);
  // In the same tick, after the video has paid.
  clock.every('screen', checkPay);
});

function prizeOf(): () => void {
  const [by, prizes] = [key, GOLD[key]?.()];
  const moment = Object.entries(MOMENTS).find(([name]) => name === key)?.[1];
  if (moment?.[0].isPaid) faults.push(`${key} asks for a second video`);
  return () => {
    watched = { by, prizes, gold: game.gameInfo.gold, before: state() };
  };
}

function checkPay(): void {
  if (!watched) return;
  const { by, prizes, gold, before } = watched;
  watched = undefined;
  const paid = game.gameInfo.gold - gold;
  if (prizes ? !prizes.includes(paid) : state() === before) faults.push(`${by} has paid ${paid} for a video`);
}

/** Tries whatever may cost a video, takes anything from the drawers, and waits for nothing. */
async function act(): Promise<void> {
  const one = <Item>(list: readonly Item[]) => list[Math.floor(luck() * list.length)];
  const isTempting = (name: string) => name !== 'btnRestart' || luck() < 0.1;
  const tempting = KEYS.filter((name) => seen(name) && isInFront(seen(name)!) && isTempting(name));
  key = (luck() < 0.4 && one(tempting)) || 'btnStart';
  const { gameState } = dressing();
  if (seen('btnStart') && luck() < 0.2) new Finger().down(500, 600).move(200, 600).up();
  else if (key !== 'btnStart') tap(key);
  else if (seen('slot0') && !seen('btn_next')) {
    key = `slot${Math.floor(luck() * 5)}`;
    tap(key);
  } else if (gameState !== gState.SPRAY && gameState !== gState.BRUSH) playOn();
  else if (seen('btn_next')) tap('btn_next');
  else dressing().beReady();
  pass(luck() * 2);
  await breathe();
}

it.each([1, 2, 3])('whoever has watched is paid once, however late: player %i', async (seed) => {
  luck = deal(seed);
  for (let acts = 0; acts < ACTS; acts++) {
    await act();
    for (const [name, [offer, mark]] of Object.entries(MOMENTS))
      if (offer.isPaid && seen(name) && seen(mark, seen(name))) faults.push(`${name} asks for a video`);
    expect(faults, `act ${acts}`).toEqual([]);
    // Whoever leaves the page now has all of it when he comes back.
    expect(readRecord(kept()).gold, `act ${acts}`).toBe(game.gameInfo.gold + game.gameInfo.due);
  }
});
