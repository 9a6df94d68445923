import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { isInFront } from '../../common/testing/inFront.ts';
import { slowVideos } from '../../common/testing/slowVideos.ts';
import { beginVisit } from '../../common/testing/visit.ts';
import { storage } from '../../engine/storage.ts';
import { deal } from '../../engine/testing/chance.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen, text } from '../../engine/testing/seen.ts';
import { LevelActionState } from './battle/level/LevelActionState.ts';
import { PLAYER } from './battle/rules.ts';
import { placeOf } from './battle/space.ts';
import { REVIVE, TANK_ON_TRIAL } from './save/pay.ts';
import { readRecord } from './save/readRecord.ts';
import { UserStore } from './save/UserStore.ts';
import { level, openGame, pass } from './testing/game.ts';
import { gold } from './testing/screens.ts';
import '../../engine/testing/longPlay.ts';

// Somebody whose phone brings its videos long after he has asked for them: he plays on meanwhile.

const ACTS = 200;
/** Seconds after which all coins have landed, and the purse shows them. */
const COUNTED = 2.5;

/** All that asks for a video, and all that leads on without one. */
const KEYS = [
  ...['goldButton', 'shopButton', 'fanhuiBut', 'addBtn', 'closeBtn', 'adButton', 'closeButton'],
  ...['addBut', 'fangqiBut', 'btn_nothank', 'closeBut', 'BoxBtn1', 'BoxBtn5', 'BoxBtn9'],
  ...['btn_duobeilingqu', 'btn_putonglingqu', 'reviveBut', 'abandonBut'],
];

const finger = new Finger();
const diary: string[] = [];
const faults: string[] = [];
/** Looks what a video has brought that has ended since. */
let look: (() => void) | undefined;
let luck: () => number;

const one = <Item>(list: readonly Item[]): Item => list[Math.floor(luck() * list.length)]!;
const complain = (what: string) => faults.push([what, ...diary.slice(-12)].join('\n  '));

/** All that a video may give but gold. */
const has = () => {
  const keys = [0, 1, 2].filter((key) => seen(`key${key}`)).length;
  const paid = [TANK_ON_TRIAL.isPaid, REVIVE.isPaid];
  return [...paid, level()?.player?.selfId, keys, Boolean(seen('reviveBut'))].join();
};

/** A video brings gold once, or something else. */
function prizeOf(): () => void {
  const asked = diary.at(-1);
  return () => {
    diary.push('has watched a video');
    const [before, payments] = [has(), vi.mocked(UserStore.setUserData).mock.calls.length];
    look = () => {
      const calls = vi.mocked(UserStore.setUserData).mock.calls.slice(payments);
      const paid = calls.filter(([key]) => key === 'gold').length + (has() === before ? 0 : 1);
      if (paid !== 1) complain(`${paid} prizes for the video of "${asked}"`);
    };
  };
}

/** Answers for how many seconds nothing has happened. */
function wait(seconds: number): number {
  let still = 0;
  for (let left = seconds; left > 0; left -= 0.1) {
    pass(0.1);
    still = look ? 0 : still + 0.1;
    look?.();
    look = undefined;
  }
  return still;
}

const tapSomething = () => {
  const node = one(KEYS.map((name) => seen(name)).filter((key) => key && isInFront(key)));
  if (!node) return;
  diary.push(`taps ${node.name}`);
  finger.tap(node);
};
const begin = () => {
  if (level()?.actionState === LevelActionState.WaitingForStart) finger.tap({ x: 360, y: 420 });
};
const fight = (isWon: boolean) => {
  const battle = level();
  if (battle?.actionState !== LevelActionState.Battle) return;
  diary.push(isWon ? 'wins' : 'is beaten');
  for (const unit of isWon ? [...battle.npcs] : [battle.playerControl])
    battle.attackEnemy(unit, isWon ? 1e5 : PLAYER.health, null, placeOf(unit));
};

beforeAll(async () => {
  await beginVisit(openGame, faults);
  vi.spyOn(UserStore, 'setUserData');
  slowVideos(() => luck(), prizeOf);
});

it.each([1, 2, 3])('every video pays once, however late it comes, and nothing is lost (%i)', async (seed) => {
  luck = deal(seed);
  for (let act = 0; act < ACTS; act++) {
    one([tapSomething, tapSomething, tapSomething, begin, () => fight(luck() < 0.4)])();
    const still = wait(one([0.5, 0.5, 2, 5]));
    await breathe();
    const shown = Number(text('gold') ?? text('goldLabel') ?? gold());
    if (still > COUNTED && shown !== gold()) complain(`He has ${gold()} gold, and reads ${shown}`);
    // Whoever leaves the page now comes back to this.
    const kept = readRecord(storage.get('userData') ?? '').gold ?? 0;
    const owned = gold() + UserStore.getUserData('due');
    if (kept !== owned) complain(`He has ${owned} gold, and ${kept} are kept`);
  }
  expect(faults.splice(0)).toEqual([]);
  expect(UserStore.getUserData('activeLevel')).toBeGreaterThan(2);
});
