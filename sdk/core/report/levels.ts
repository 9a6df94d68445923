/*
 * Takes a game's word that a level began, was won or was lost, checks it, keeps it as the last
 * report and hands it to the host through `jniLevel`. A game has two ways in. `onGameStart`
 * remembers the level in `current`, from which `onGameSuccess` and `onGameFail` take it, so they
 * count on a start before them. The `gameBeginLevel` family gets level and mode with each call and
 * leaves `current` alone. Both ways meet in `report`.
 */
import { showChanceVideoAd } from '../../ads/videos/chanceVideo.ts';
import { PlatformFlags } from '../constants.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { gameCustomEvents } from './events.ts';
import { LevelAction } from './levelRecord.ts';

/** How each report calls itself: on the console, to the player, in the log, in storage, on the server. */
const WORDS = {
  [LevelAction.begin]: {
    line: 'levelEvent-gameBegin:',
    name: '游戏开始',
    log: '游戏开始 level : ',
    dec: '开始',
    event: '_in',
  },
  [LevelAction.finish]: {
    line: 'levelEvent-gameFinish:',
    name: '游戏过关',
    log: '游戏过关 level: ',
    dec: '过关',
    event: '_win',
  },
  [LevelAction.fail]: {
    line: 'levelEvent-gameFail:',
    name: '游戏失败',
    log: '游戏失败 level:',
    dec: '失败',
    event: '_fail',
  },
};
const LONGEST_MODE = 15;

/** The level that was started last. */
const current = { mode: '', level: 1, name: '' };

export function onGameStart(mode: string, level: number, name = ''): void {
  // Remembered even if `report` then refuses the level, because the calls that end a level bring
  // no arguments of their own.
  Object.assign(current, { mode, level, name });
  gameBeginLevel(level, `模式${mode}`);
}

export function onGameSuccess(): void {
  end(LevelAction.finish);
}

export function onGameFail(): void {
  end(LevelAction.fail);
}

function end(action: LevelAction.finish | LevelAction.fail): void {
  report(current.level, `模式${current.mode}`, action);
  // `report` gives no answer, so this event doesn't depend on its check. Level 3 won gives
  // `level3_win`.
  if (!SdkNativeUtils.isNative) gameCustomEvents(`level${current.level}${WORDS[action].event}`);
}

/**
 * A level left out becomes -1, which is a number and passes the check in `report`.
 */
export function gameBeginLevel(level = -1, mode = 'level'): void {
  report(level, mode, LevelAction.begin);
}

/** Pledged. */
export function gameFinishLevel(level = -1, mode = 'level'): void {
  report(level, mode, LevelAction.finish);
}

/** Pledged. */
export function gameFailLevel(level = -1, mode = 'level'): void {
  report(level, mode, LevelAction.fail);
}

function report(level: number, mode: string, action: LevelAction): void {
  if (!page.tavoSdk) return;
  const words = WORDS[action];
  console.log(words.line, level, mode);
  if (action === LevelAction.begin) showChanceVideoAd();
  if (isPlatform(PlatformFlags.web)) gameCustomEvents(`level${level}${words.event}`);
  // Games are not all written in types: a wrong argument is shown to whoever tries the level.
  if (typeof level !== 'number' || Number.isNaN(level) || typeof mode !== 'string' || mode === '') {
    state.sdk.showToast(`${words.name}统计参数错误`);
    return;
  }
  gameCurrLvInfo(mode, level, words.dec);
  // The prefix counts too: `onGameStart` with a mode of 14 characters makes 16 here. The player
  // sees the notice, but the level is reported all the same.
  if (mode.length > LONGEST_MODE) state.sdk.showToast('模式最长15个字符');
  logInfo(`模式   mode:${mode}   ${words.log}${level}`);
  state.sdk.jniLevel(level, mode, action);
}

/** Keeps the last report for whoever looks after a player's complaint. */
export function gameCurrLvInfo(mode: string, level: number, dec: string): void {
  SdkCache.setItem('currLvInfo', JSON.stringify({ lv: level, model: mode, dec }));
}
