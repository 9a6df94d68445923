import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { ask, tell } from '../runtime/ask.ts';
import type { Recorder, Toutiao } from '../runtime/miniPrograms.ts';

/** How the sharing of a recording went. */
export enum LuPingShareResult {
  ok,
  /** The host takes none of less than three seconds. */
  tooShort,
  failed,
  cancelled,
}

/** The game takes no touches while the host opens its share page, but no longer than this. */
const BLOCKED_MS = 8000;

/** Records the screen (pinyin: lu ping), and sends the last recording to friends. */
export class ScreenRecorder {
  private readonly _recorderMgr: Recorder | undefined;
  private _videoPath: string | undefined;
  /** Under which recordings are shared; the online record names them. */
  videoTopics: string[] = [];

  constructor(private readonly host: Toutiao) {
    this._recorderMgr = tell(host, 'getGameRecorderManager');
    tell(this._recorderMgr, 'onStop', ({ videoPath } = {}) => this.onStop(videoPath));
  }

  private onStop(videoPath: string | undefined): void {
    this._videoPath = videoPath;
    logInfo('onStop 录屏地址', videoPath);
    const stopped = state._onLuPingStop;
    state._onLuPingStop = () => {};
    stopped();
    state.luPingSt = 0;
  }

  /** A recording that still runs ends first. */
  start(duration: number): void {
    tell(this._recorderMgr, 'stop');
    tell(this._recorderMgr, 'start', { duration });
  }
  pause(): void {
    tell(this._recorderMgr, 'pause');
  }
  resume(): void {
    tell(this._recorderMgr, 'resume');
  }
  stop(): void {
    tell(this._recorderMgr, 'stop');
  }

  /** A recording can be shared once; one that was not can be tried again. */
  async share(): Promise<LuPingShareResult> {
    const videoPath = this._videoPath;
    logInfo('录屏地址', videoPath);
    if (!videoPath) return LuPingShareResult.failed;
    block(true);
    const unblocking = setTimeout(block, BLOCKED_MS, false);
    const { videoTopics } = this;
    const extra = { videoPath, ...(videoTopics.length > 0 && { videoTopics }) };
    const shared = await ask(this.host, 'shareAppMessage', { channel: 'video', extra });
    clearTimeout(unblocking);
    block(false);
    if (!shared.ok) return whyNot(shared.failure.message);
    this._videoPath = undefined;
    return LuPingShareResult.ok;
  }
}

function block(on: boolean): void {
  if (state._block) state._block.visible = on;
}

function whyNot(message: string): LuPingShareResult {
  logInfo('录屏异常', message);
  if (/cancel|unknown/.test(message)) {
    logInfo('取消分享');
    return LuPingShareResult.cancelled;
  }
  if (message.includes('short')) {
    logInfo('录制时间应大于3秒');
    return LuPingShareResult.tooShort;
  }
  logInfo('录制处理中,稍后再试');
  return LuPingShareResult.failed;
}
