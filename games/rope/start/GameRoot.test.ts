import { beforeAll, expect, it, vi } from 'vitest';
import { hearFaults } from '../../../common/testing/faults.ts';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { deal, setWatches } from '../../../engine/testing/chance.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SceneManager } from '../scene/SceneManager.ts';
import { hurry, pass, winOne } from '../testing/hurry.ts';
import { openScreens } from '../testing/screens.ts';
import { GameRoot } from './GameRoot.ts';
import '../../../engine/testing/longPlay.ts';

// The whole game at once, played by somebody in a hurry. Change the seed, or let him go on for longer, to look
// for more.
const SEED = 5;
const ROUNDS = 8;
const ACTS = 120;

/** Hand, two places, a level and its shop stand: whatever else stands in the world was forgotten there. */
const MOST_GROUPS = 5;

/** Coins that a video adds to a win at most. */
const MOST_REST = 400;

const faults: string[] = [];

beforeAll(async () => {
  deal(SEED);
  setWatches();
  hearFaults(faults, ['error']);
  vi.spyOn(globalThis, 'reportError').mockImplementation((error) => void faults.push(String(error?.stack)));
  await Promise.all([openScreens(), loadBodies()]);
  keepBooks();
  GameRoot.instance.Start();
});

/** Each win counts once and pays once; nothing else moves the level on. */
function keepBooks(): void {
  let before = { level: 0, money: 0 };
  let [wins, chests] = [0, 0];
  // A video that ends late pays the rest of an earlier win, perhaps during the next one.
  let rest = 0;
  MesManager.on(EUIEvent.ShowUICom, faults, () => {
    wins++;
  });
  MesManager.on(EUIEvent.ShowUIBox, faults, (coins) => {
    chests += coins;
  });
  MesManager.on(ESceneEvent.GameStart, faults, () => {
    const { level, money } = MainDataProxy.instance.data;
    const [won, paid] = [level - before.level, money - before.money];
    const most = wins * 500 + chests;
    if (won !== wins || won > 1 || paid > most + rest)
      faults.push(`${wins} wins and ${chests} coins in chests: ${won} levels on, ${paid} coins`);
    rest = Math.min(most + rest - paid, MOST_REST);
    before = { level, money };
    [wins, chests] = [0, 0];
  });
}

it('goes on, whatever a hurried player does to it', async () => {
  for (let round = 0; round < ROUNDS; round++) {
    await hurry(ACTS);
    expect(await winOne(), `round ${round} gets stuck`).toBe(true);
    await pass(1);
    expect(SceneManager.instance.getScene('Scene')!.onSceneNodes.length).toBeLessThanOrEqual(MOST_GROUPS);
  }
  expect(faults).toEqual([]);
  expect(MainDataProxy.instance.data.level).toBeGreaterThanOrEqual(ROUNDS);
});
