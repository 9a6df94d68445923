import type { AdStyle } from '../ads/AdUnit.ts';
import type { FakeHost } from './FakeHost.ts';

const WATCHED_MS = 1000;

type Listener = (detail?: unknown) => void;

/** An ad of a fake host. It loads by itself, and the test plays the part of whoever watches it. */
export class FakeAd {
  /** On the screen. */
  seen = false;
  destroyed = false;
  /** Asked to show, but not seen yet. */
  private coming = false;
  /** It has no ad to show until it is loaded anew. */
  private failed = false;
  timesShown = 0;
  style: AdStyle;
  private readonly listeners = new Map<string, Set<Listener>>();

  constructor(
    private readonly host: FakeHost,
    /** The call that has made it. */
    readonly madeBy: string,
    readonly options: { adUnitId?: string; posId?: string; style?: AdStyle; adIntervals?: number },
  ) {
    this.style = { ...options.style };
    for (const event of ['load', 'show', 'error', 'close', 'hide', 'resize', 'click'])
      Object.assign(this, this.waysToHear(event));
    if (madeBy !== 'createNativeAd') void this.load().catch(() => {});
  }

  get id(): string | undefined {
    return this.options.adUnitId ?? this.options.posId;
  }

  load(): Promise<void> {
    return this.host.behave(
      () => {
        this.failed = false;
        this.tell('load', { adList: this.host.nativeAds });
      },
      () => {
        this.failed = true;
        this.tell('error', { code: 1004, errMsg: 'no ad' });
      },
    );
  }

  show(): Promise<void> {
    // Some hosts show even what has been destroyed.
    const { destroyed } = this;
    if (this.failed || this.coming || this.seen) return Promise.reject(new Error('not now'));
    this.coming = true;
    const arrive = (seen: boolean) => () => {
      this.coming = false;
      this.seen = seen && this.destroyed === destroyed;
    };
    return this.host.behave(arrive(true), arrive(false)).then(() => {
      this.timesShown++;
      if (this.host.watches) setTimeout(() => this.end('close', { isEnded: true }), WATCHED_MS);
    });
  }

  destroy(): void {
    this.seen = false;
    this.destroyed = true;
    // As some hosts do, so that adapters must not take it for the player's wish.
    this.tell('hide');
    this.tell('close');
  }

  /** The player or the host ends what is on the screen. */
  end(event: 'close' | 'hide', detail?: object): void {
    this.seen = false;
    this.tell(event, detail);
    if (this.host.manner === 'twice') this.tell(event, detail);
  }

  tell(event: string, detail?: unknown): void {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(detail);
  }

  reportAdShow = (ad: object) => this.host.asked.push(['reportAdShow', ad]);
  reportAdClick = (ad: object) => this.host.asked.push(['reportAdClick', ad]);

  private waysToHear(event: string) {
    const name = event[0]!.toUpperCase() + event.slice(1);
    const heard = new Set<Listener>();
    this.listeners.set(event, heard);
    return {
      [`on${name}`]: (listener: Listener) => heard.add(listener),
      [`off${name}`]: (listener: Listener) => heard.delete(listener),
    };
  }
}
