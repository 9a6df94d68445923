import { VideoAdState } from './constants.ts';
import { LangManager } from './language/LangManager.ts';
import { profile } from './profile.ts';
import { showToastDefault } from './toast.ts';

/** Tells the player how a reward video went. */
export function toastVideoEnd(result: VideoAdState): void {
  if (LangManager.Ins.isZH || !profile.heedsLanguage) showToastDefault(endOfVideo(result));
}

function endOfVideo(result: VideoAdState): string {
  if (result === VideoAdState.complete) return '---成功获取奖励---';
  return result === VideoAdState.uncomplete ? '---未完成激励视频---' : '---暂时没有激励视频---';
}
