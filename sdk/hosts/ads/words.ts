import { logInfo, textOf } from '../../core/log.ts';

/** What the log says after an ad's name, unless that ad has words of its own. */
const USUAL = {
  load: '加载成功',
  show: '展示',
  /** The host won't show it. */
  refused: '展示失败',
  error: '加载失败',
  close: '关闭',
  hide: '隐藏',
  resize: '尺寸变化',
  click: '点击',
};

/** Requests are in the log as reports; most ads have no words for them. */
type Moment = keyof typeof USUAL | 'request';
/** Words, and what follows them when it isn't simply what the host tells. */
type Line = string | [words: string, part: (told: unknown) => unknown];

const code = (error: unknown) => Object(error).code ?? error;
const message = (error: unknown) => Object(error).errMsg ?? error;

/** The words of single kinds of ads, by the name that an ad has in the log. */
const OWN: Record<string, Partial<Record<Moment, Line>>> = {
  banner: {
    refused: ['banner 展示失败, 错误码: ', code],
    close: 'banner close',
    hide: 'banner hide',
  },
  激励视频组件: { error: ['video err', textOf] },
  启动视频: { close: '视频播放成功', error: '视频播放失败' },
  插屏: {
    refused: ['系统插屏 展示失败, 错误码: ', code],
    error: ['spot err', message],
  },
  插屏广告: { refused: '插屏广告显示失败' },
  customAd: {
    request: '==== SoptTemplateID  ',
    load: 'customAd load: ',
    show: 'customAd onShow: ',
    error: ['template err', textOf],
    close: 'customAd close: ',
    hide: 'customAd onHide: ',
    click: 'customAd click: ',
  },
  互推盒子九宫格广告: {
    error: '盒子九宫格广告加载失败',
    close: '盒子九宫格 close',
    click: '盒子九宫格 click',
  },
};

/** Logs what happens to an ad, with what the host tells of it. */
export function say(ad: string, moment: Moment, told?: unknown): void {
  const line = OWN[ad]?.[moment] ?? (moment !== 'request' && ad + USUAL[moment]);
  if (!line) return;
  if (typeof line !== 'string') logInfo(line[0], line[1](told));
  else if (told === undefined) logInfo(line);
  else logInfo(line, told);
}
