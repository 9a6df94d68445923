import { beforeAll, expect, it } from 'vitest';
import { hearFaults } from '../../common/testing/faults.ts';
import { slowVideos } from '../../common/testing/slowVideos.ts';
import { loadBodies } from '../../engine/bodies/loadBodies.ts';
import { getScript } from '../../engine/script/life.ts';
import { deal, setWatches } from '../../engine/testing/chance.ts';
import { text } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { ESceneEvent, EUIEvent } from './bus/events.ts';
import type { MesEvent } from './bus/MesEvent.ts';
import { MesManager } from './bus/MesManager.ts';
import { LevelManager } from './play/level/LevelManager.ts';
import { Chest } from './play/treasure/Chest.ts';
import { TreasureBoxManager } from './play/treasure/TreasureBoxManager.ts';
import { MainDataProxy } from './save/MainDataProxy.ts';
import { UIComBox } from './screens/UIComBox.ts';
import { UIComComplete } from './screens/UIComComplete.ts';
import { UIComFail } from './screens/UIComFail.ts';
import { UIComGame } from './screens/UIComGame.ts';
import { UIComGetProp } from './screens/UIComGetProp.ts';
import { UIComSkin } from './screens/UIComSkin.ts';
import { GameRoot } from './start/GameRoot.ts';
import { REVIVE, SKIP_LEVEL, VIDEO_WIN_COINS, WEAR_MAGNET, WIN_COINS } from './tables/pay.ts';
import { hurry } from './testing/hurry.ts';
import { openScreens, record } from './testing/screens.ts';
import '../../engine/testing/longPlay.ts';

// Somebody with a slow phone, who doesn't wait: his videos end when he has long gone on. Each must bring what it was
// asked for, once: now or the next time. Change the seed, or let him go on for longer, to look for more.
const SEED = 3;
const ROUNDS = 200;
/** What he does in each of them. */
const ACTS = 12;

const faults: string[] = [];
let watched = 0;

/** Counts how often something has happened. */
function count(event: MesEvent<unknown[]>, isMeant = (_told: unknown) => true): () => number {
  let times = 0;
  MesManager.on(event, faults, (told) => {
    if (isMeant(told)) times++;
  });
  return () => times;
}
const chests = count(ESceneEvent.ReSetTreasureBox);
const revives = count(ESceneEvent.GameRestart);
const wins = count(ESceneEvent.GameCom);
const magnets = count(EUIEvent.ChangeHook, (name) => name === 'Magnet');

const coins = () => record().money + record().due;
const things = () => [record().GroveList, record().HookList, record().ClockList].flat().length;

/** What the uppermost screen asks a video for: what there will be more of then, and how much. */
function prize(): [name: string, has: () => number, ...more: number[]] {
  if (UIComGetProp.instance.ifShow) return ['an offer', things, 1];
  if (UIComSkin.instance.ifShow) return ['the drawer', things, 1];
  if (UIComBox.instance.ifShow) {
    const { next } = TreasureBoxManager.GetInstancle();
    return ['a chest', () => coins() + chests() * next, next];
  }
  if (UIComComplete.instance.ifShow)
    return ['a win', coins, Number(text('Txt_cash')) - WIN_COINS, VIDEO_WIN_COINS - WIN_COINS];
  if (UIComFail.instance.ifShow) return ['a revive', () => revives() + Number(REVIVE.isPaid), 1];
  if (UIComGame.instance.isPlaying) return ['a skip', () => wins() + Number(SKIP_LEVEL.isPaid), 1];
  return ['a magnet', () => magnets() + Number(WEAR_MAGNET.isPaid), 1];
}

/** What comes too seldom by itself. */
const TURNS = [
  () => UIComGame.instance.isPlaying && MesManager.event(ESceneEvent.GameFail),
  () => UIComGame.instance.isPlaying && MainDataProxy.instance.AddKey(2),
  () => LevelManager.level?.prefabs.TreasureBox?.some((chest) => getScript(chest, Chest)?.OnHit()),
];

beforeAll(async () => {
  const luck = deal(SEED);
  setWatches();
  hearFaults(faults, ['error']);
  await Promise.all([openScreens(), loadBodies()]);
  let check = () => {};
  slowVideos(luck, () => {
    const [name, has, ...more] = prize();
    return () => {
      const before = has();
      watched++;
      check = () => {
        const brought = has() - before;
        if (!more.includes(brought)) faults.push(`a video for ${name} has brought ${brought}, not ${more}`);
        check = () => {};
      };
    };
  });
  // In the same tick, as soon as it has paid.
  clock.every('screen', () => check());
  GameRoot.instance.Start();
});

it('brings whatever he has watched a video for', async () => {
  for (let round = 0; round < ROUNDS; round++) {
    await hurry(ACTS);
    TURNS[round % TURNS.length]!();
  }
  expect(faults).toEqual([]);
  expect(watched).toBeGreaterThan(10);
});
