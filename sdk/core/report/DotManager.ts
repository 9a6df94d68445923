import { PlatformFlags } from '../constants.ts';
import { ANDROID_CLASS, IOS_CLASS, SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { getVersion, isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import { post } from '../net/post.ts';
import { state } from '../state.ts';
import { getLevelTrack } from './levelTrack.ts';

/** An event without begin and end. */
const PLAIN = -1;

/** Timed records: how long a level or a scene took, without the time in which the game was hidden. */
export class DotManager {
  static adtrack = true;
  static leveltrack = true;
  /** Longer times, in seconds, can only be mistakes. */
  static readonly timeMax = 2 ** 31 - 1;
  static readonly _levelTag = '$$level$$';
  /** Seconds: when each event began, and how long the game was hidden since. */
  static readonly _eventBegin = new Map<string, number>();
  static readonly _eventBackstage = new Map<string, number>();
  static _hideTime = 0;
  static readonly getLevelTrack = getLevelTrack;

  static init({ adtrack, leveltrack }: { adtrack?: boolean; leveltrack?: boolean } = {}): void {
    DotManager.adtrack = adtrack ?? DotManager.adtrack;
    DotManager.leveltrack = leveltrack ?? DotManager.leveltrack;
    state.sdk.onShow(DotManager.onShow);
    state.sdk.onHide(DotManager.onHide);
  }

  static onHide(): void {
    DotManager._hideTime = state.second;
  }

  static onShow(): void {
    const hidden = state.second - DotManager._hideTime;
    for (const [event, before] of DotManager._eventBackstage)
      DotManager._eventBackstage.set(event, before + hidden);
  }

  /** Pledged. */
  static setLevelTrack(level: number, mode: string, action: number): void {
    if (DotManager.tellShell('callLevel:level:action:', 'callLevel', mode, level, action)) return;
    if (getLevelTrack() !== 1 || !DotManager.leveltrack) return;
    const time = DotManager.timeOf(DotManager._levelTag, action);
    post('/events/levelRecord', { gameVersion: getVersion(), level, model: mode || '0', time, type: action });
  }

  static setGameEvent(event: string, action = PLAIN): void {
    if (DotManager.tellShell('gameEvent:', 'gameEvent', `${event} ${action}`)) return;
    const time = DotManager.timeOf(event, action);
    post('/events/customCheckpointRecord', { event, gameVersion: getVersion(), time, type: action });
  }

  /** Pledged. */
  static gameMain(): void {
    DotManager.setGameEvent('MainScene');
  }

  /** Pledged. */
  static gameEventBegin(event: string): void {
    DotManager.setGameEvent(event, 0);
  }

  /** Pledged. */
  static gameEventFinish(event: string): void {
    DotManager.setGameEvent(event, 1);
  }

  static gameCustomEvents(action = '0'): void {
    if (DotManager.tellShell('gameEvent:', 'gameEvent', `${action} ${PLAIN}`)) return;
    post('/events/customEvents', { action, gameVersion: getVersion(), type: '' });
  }

  /** A jump to another game. */
  static setadtrack(adid: string, location: string, targetUniqueGame = ''): void {
    if (!DotManager.adtrack) return;
    post('/events/extendRecord', { adid, gameVersion: getVersion(), location, targetUniqueGame });
  }

  /** Inside a native engine shell the shell keeps the records. */
  private static tellShell(iosMethod: string, androidMethod: string, ...parameters: unknown[]): boolean {
    const ios = isPlatform(PlatformFlags.ios);
    if (!ios && !isPlatform(PlatformFlags.android)) return false;
    logInfo('native', androidMethod, ...parameters);
    if (ios) SdkNativeUtils.callStaticMethod(IOS_CLASS, iosMethod, ...parameters);
    else SdkNativeUtils.callStaticMethod(ANDROID_CLASS, androidMethod, ...parameters);
    return true;
  }

  /** Seconds since the event began, the hidden ones taken off. Action 0 begins it. */
  private static timeOf(event: string, action: number): number {
    const now = state.second;
    if (action === 0) {
      DotManager._eventBegin.set(event, now);
      DotManager._eventBackstage.set(event, 0);
      return 0;
    }
    const begin = DotManager._eventBegin.get(event);
    if (begin === undefined) return 0;
    const time = now - begin - (DotManager._eventBackstage.get(event) ?? 0);
    return time > 0 && time < DotManager.timeMax ? time : 0;
  }
}
