/*
 * Adds the `h_` calls to the host object, each of which works on the one `tracker` passed in.
 * Events and identities lead to `sendEvent`, while shares first go through `followShare`, which
 * extends the share's query and wraps its callbacks. Bad input is reported on the console instead
 * of thrown, so the game runs on.
 */
import { ask } from '../../../../sdk/hosts/index.ts';
import type { ShareRecord } from './host.ts';
import type { Tracker } from './Tracker.ts';

const MOST = 255;

/** Puts calls on the host by which the game sends events, and shares so that one can see from whom players come. */
export function installCalls(tracker: Tracker): void {
  const { host } = tracker;
  const calls = {
    h_SendEvent(name: unknown, parameter?: unknown) {
      if (typeof name !== 'string' || name === '' || name.length > MOST)
        return console.error('事件名称必须为String类型且不能超过255个字符');
      // Any falsy parameter, 0 and an empty text included, sends the event without `ct`.
      if (!parameter) return tracker.sendEvent(name);
      if (typeof parameter === 'string' && parameter.length <= MOST) tracker.sendEvent(name, parameter);
      else if (typeof parameter === 'object') {
        const text = JSON.stringify(parameter);
        // For objects the length only leads to a message; the event is sent all the same. Too long
        // a text is not sent.
        if (text.length >= MOST) console.error('自定义事件参数不能超过255个字符');
        tracker.sendEvent(name, text);
      } else console.error('事件参数必须为String,Object类型,且参数长度不能超过255个字符');
    },

    /** Shares from the host's menu. */
    async h_OnShareAppMessage(build: () => ShareRecord): Promise<void> {
      await ask(host, 'updateShareMenu', { withShareTicket: true });
      // `build` runs at each share, so the chain uses the launch and query of that moment.
      host.onShareAppMessage?.(() => followShare(tracker, build()));
    },

    /** Shares from a button of the game. */
    async h_ShareAppMessage(share: ShareRecord): Promise<void> {
      // Changes `share` in place, so it has to run before the host gets the object.
      followShare(tracker, share);
      await ask(host, 'updateShareMenu', { withShareTicket: true });
      host.shareAppMessage?.(share);
    },

    async h_SendSession(key?: string): Promise<void> {
      if (!key) return console.error('请传入从后台获取的session_key');
      tracker.sessionKey = key;
      const { user } = tracker;
      if (user) return tracker.sendEvent('session', 'session', { ufo: user, gid: '' });
      const ufo = await tracker.fetchUser();
      // Nothing is sent if the host failed to answer. A player who hasn't allowed his data still
      // has the session reported, without `ufo`.
      if (ufo !== undefined) tracker.sendEvent('session', 'session', ufo ? { ufo } : {});
    },

    h_SendOpenid(openid?: string) {
      if (!openid) return console.error('openID不能为空');
      tracker.openid = openid;
      tracker.sendEvent('openid', 'openid');
    },
  };
  // Plain assignment can't replace these calls, but a later `Tracker` on the same host can define
  // them again.
  for (const [name, value] of Object.entries(calls))
    Object.defineProperty(host, name, { value, writable: false, enumerable: true, configurable: true });
}

/** Adds this phone to the chain of those who have shared, and reports the share and its outcome. */
function followShare(tracker: Tracker, share: ShareRecord): ShareRecord {
  // The game's callbacks are taken out before they are replaced below; otherwise the wrappers
  // would call themselves.
  const { success, fail } = share;
  const before = tracker.launch.query?.h_share_src;
  // Opened through "friend", this phone passes on "h_share_src=friend," followed by its own uuid;
  // without a forerunner, the uuid alone.
  const source = `h_share_src=${before ? `${before},` : ''}${tracker.memory.uuid}`;
  share.query = share.query === undefined ? source : `${share.query}&${source}`;
  // Callbacks are left out, as they can't travel in a record. Both outcomes report this same
  // content.
  const content = Object.fromEntries(
    Object.entries(share).filter(([, value]) => typeof value !== 'function'),
  );
  tracker.sendEvent('h_share_chain', content);
  const told =
    (event: string, kept?: (...data: unknown[]) => void) =>
    (...data: unknown[]) => {
      tracker.sendEvent(event, content);
      kept?.(...data);
    };
  share.success = told('h_share_status', success);
  share.fail = told('h_share_fail', fail);
  return share;
}
