/*
 * Posts a JSON record of a level's begin, finish or fail to the events server when `getLevelTrack`
 * answers 1. A begin leaves its clock time in the host's `levelTime`, and the end measures from
 * there, so the begin has to come first.
 */
import { getVersion } from '../identity.ts';
import { logInfo } from '../log.ts';
import { rootOf } from '../net/servers.ts';
import { bundle } from './bundle.ts';
import { getLevelTrack } from './levelTrack.ts';

export enum LevelAction {
  begin,
  finish,
  fail,
}

/**
 * Indexed by `LevelAction`, like the codes below: a new action needs its entry at the same
 * position in both.
 */
const LOG_LINES = ['levelEvent-开始游戏:', 'levelEvent-游戏过关:', 'levelEvent-游戏失败:'];
export const LEVEL_EVENT_CODES = ['900', '901', '902'];

interface Reporter {
  levelTime: number;
  setDataForHttpPust(url: string, body: string): Promise<boolean>;
}

/** Sends a level's begin or end, with the time it took, for players whose levels are recorded. */
export function reportLevel(host: Reporter, level: number, mode: string, action: LevelAction): void {
  if (getLevelTrack() !== 1) return;
  const now = Date.now();
  const begins = action === LevelAction.begin;
  // With `levelTime` at 0 an end reports 0. From 1,000,000 to 1,002,500 makes 2500 ms, sent as 2
  // seconds.
  const duration = !begins && host.levelTime ? now - host.levelTime : 0;
  if (begins) host.levelTime = now;
  logInfo(LOG_LINES[action], level, mode, now, ...(begins ? [] : [duration]));
  const record = {
    gameVersion: getVersion(),
    dataVersion: getVersion(),
    level,
    type: action,
    model: mode,
    eventCode: LEVEL_EVENT_CODES[action],
    ...bundle(),
    time: Math.floor(duration / 1000),
  };
  void host.setDataForHttpPust(`${rootOf('events')}/app/events/levelRecordPro`, JSON.stringify(record));
}
