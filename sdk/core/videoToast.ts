import { VideoAdState } from './constants.ts';
import { LangManager } from './language/LangManager.ts';
import { profile } from './profile.ts';
import { showToastDefault } from './toast.ts';

/** Tells the player how a reward video went, in Chinese: as a rule only who reads it is told. */
export function toastVideoEnd(result: VideoAdState, toEverybody = !profile.heedsLanguage): void {
  if (LangManager.Ins.isZH || toEverybody) showToastDefault(endOfVideo(result));
}

function endOfVideo(result: VideoAdState): string {
  if (result === VideoAdState.complete) return '---成功获取奖励---';
  return result === VideoAdState.uncomplete ? '---未完成激励视频---' : '---暂时没有激励视频---';
}
