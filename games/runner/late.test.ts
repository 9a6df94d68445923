import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hearFaults } from '../../common/testing/faults.ts';
import { isInFront } from '../../common/testing/inFront.ts';
import { tap } from '../../common/testing/player.ts';
import { slowVideos } from '../../common/testing/slowVideos.ts';
import { storage } from '../../engine/storage.ts';
import { deal } from '../../engine/testing/chance.ts';
import { seen, text } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameController } from './race/GameController.ts';
import { BATTERIES, GOLD_FOR_DAILY, goldFor, VIDEO_TIMES } from './race/pay.ts';
import { race } from './race/Race.ts';
import { SPEED_UP_PROP } from './runner/speeds.ts';
import { Global } from './save/Global.ts';
import { openGame } from './testing/game.ts';
import { toMenu } from './testing/menu.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const ACTS = 300;

/** What a video brings, by the key that asks for it. */
const PRIZES: Record<string, () => Partial<ReturnType<typeof record>>> = {
  btn_adGet: () => ({ batteries: 1 }),
  Btn_ljsy: () => ({ videos: 3 }),
  btn_buy_shipin: () => ({ videos: 1 }),
  btn_duobeilingqu: () => ({ gold: Number(text('itemNum')!.slice(1)) - goldFor(race.place) }),
  btn_lingqu_shipin: () => ({ gold: (VIDEO_TIMES - 1) * goldFor(race.place) }),
  btn_onceVedio: () => ({ runs: 1 }),
  btn_lai_shipin: () => ({ runs: 1 }),
};
/** Where else he goes. */
const KEYS = [
  'btn_3bei',
  'btn_store',
  'btn_richang',
  'btn_lai_jinbi',
  'btn_onceCoin',
  'btn_again',
  'n31',
  'item_28',
  'item_30',
];

const faults: string[] = [];
let luck: () => number;
/** What he has tapped last. */
let key = '';
/** Compares what the last video has brought with what it was watched for. */
let check = () => {};

/** What he finds who leaves the page now and comes back, and the batteries of this race or of the next. */
function record() {
  const read = (name: string) => Number(storage.get(name));
  const watched = storage.keys().filter((name) => name.startsWith('VideoNum'));
  return {
    gold: read('Gold'),
    level: read('level'),
    runs: Math.max(read('paidRun'), 1 - read('mianfei')),
    videos: watched.reduce((sum, name) => sum + read(name), 0),
    batteries: Number(Global.speedUpProp === SPEED_UP_PROP.most) + Number(BATTERIES.isPaid),
  };
}

function prizeOf(): () => void {
  // Or the video is for a daily race that he has wished for before its course stood.
  const asked = key in PRIZES ? key : 'btn_lai_shipin';
  const prize = PRIZES[asked]!();
  return () => {
    // Behind the curtain his place is certain; the line comes a moment later.
    GameController.instance.keepResult();
    const due = record();
    for (const [name, more] of Object.entries(prize)) due[name as keyof typeof due] += more;
    check = () => {
      check = () => {};
      const [is, should] = [record(), due].map((each) => JSON.stringify(each));
      if (is !== should) faults.push(`${asked} has brought ${is}, not ${should}`);
    };
  };
}

beforeAll(async () => {
  await openGame();
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  hearFaults(faults);
  slowVideos(() => luck(), prizeOf);
  // In the same tick.
  clock.every('screen', () => check());
});

it.each([1, 2, 3])('whoever has watched a video is paid, wherever he is by then: player %i', async (seed) => {
  luck = deal(seed * 7919);
  await toMenu(GOLD_FOR_DAILY);
  for (let act = 0; act < ACTS; act++) {
    const inReach = [...Object.keys(PRIZES), ...KEYS].filter((name) => seen(name) && isInFront(seen(name)!));
    key = (luck() < 0.6 && inReach[Math.floor(luck() * inReach.length)]) || '';
    if (key) tap(key);
    else playOn();
    clock.step(Math.floor(luck() * 60));
    await breathe();
    expect(faults, `act ${act}`).toEqual([]);
  }
});
