import { logInfo } from '../log.ts';
import { state } from '../state.ts';
import { type AdTrackAction, reportAdTrackPust } from './adRecords.ts';
import { _assetsReport, type AssetsOption } from './assets.ts';
import { customGeEvent as sendToKit } from './events.ts';
import type { LevelAction } from './levelRecord.ts';

export { onGameFail, onGameStart, onGameSuccess } from './levels.ts';

export function jniLevel(level: number, mode: string, action: LevelAction): void {
  state.sdk.jniLevel(level, mode, action);
}

/** Reports an ad, if the online record wants such reports. */
export function adTrackPust(
  action: AdTrackAction,
  type: string,
  advertId = '',
  eventCostTime: number | string = 0,
): void {
  console.log('---adTrackPust---', action, type, advertId);
  if (state.adTrackLog) reportAdTrackPust(action, type, advertId, eventCostTime);
}

/** Reports what a player has earned or spent, if the online record wants such reports. */
export function assetsReport(option: AssetsOption): void {
  console.log('######assetsReport reportFlag:', state.reportFlag);
  if (state.reportFlag === 1) _assetsReport(option);
}

export function setCustomEvent(eventCode: string | number, eventName?: string): void {
  state.sdk.setCustomEvent(eventCode, eventName);
}

export function customGeEvent(name: string, event: unknown): void {
  if (state.geReportFlag === 1) sendToKit(name, event);
  else logInfo('customGeEvent off, geReportFlag:', state.geReportFlag);
}

// Pledged: games of older SDKs set these, and nothing reads them.

export function setTrackConfig(config: object = {}): void {
  state.trackConfig = config;
}
export function setTrackCustomEvent(callback?: unknown): void {
  state.trackCustomEvent = callback;
}
export function setTrackScene(scene: string): void {
  console.log('-----setTrackScene-----', scene);
  state.trackScene = scene;
}
