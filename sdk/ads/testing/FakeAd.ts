import type { HostAd } from '../../core/host/hostAd.ts';

type Listener = (detail?: unknown) => void;

/** An ad object of a host that does what a test wants: it loads late, fails, closes by itself, tells things twice. */
export class FakeAd implements Partial<HostAd> {
  visible = false;
  loading = false;
  loaded = false;
  destroyed = false;
  /** What `load` and `show` answer: nothing, or a promise that a test may leave open. */
  answer: unknown;
  /** It is on the screen only when the test lets it appear, whatever the game has asked for since. */
  slow = false;
  private appearing: (() => void)[] = [];
  private readonly listeners = new Map<string, Set<Listener>>();

  load = (): unknown => {
    this.loading = true;
    return this.answer;
  };
  show = (): unknown => {
    if (this.slow) return new Promise<void>((resolve) => this.appearing.push(resolve));
    this.visible = true;
    return undefined;
  };
  hide = (): void => {
    this.visible = false;
  };
  destroy = (): void => {
    this.visible = false;
    this.destroyed = true;
  };
  onLoad = this.add('load');
  onError = this.add('error');
  onClose = this.add('close');
  offLoad = this.remove('load');
  offError = this.remove('error');
  offClose = this.remove('close');

  /** The host has the ad. */
  finishLoading(): void {
    this.loading = false;
    this.loaded = true;
    this.tell('load');
  }

  appear(): void {
    const [shown, ...later] = this.appearing;
    this.appearing = later;
    if (!shown || this.destroyed) return;
    this.visible = true;
    shown();
  }

  fail(errCode = 1): void {
    this.loading = false;
    this.loaded = false;
    this.visible = false;
    this.tell('error', { errCode });
  }

  /** The player has closed the ad. */
  close(): void {
    this.visible = false;
    this.loaded = false;
    this.tell('close');
  }

  private tell(type: string, detail?: unknown): void {
    for (const listener of [...(this.listeners.get(type) ?? [])]) listener(detail);
  }

  private add(type: string) {
    return (listener: unknown): void => {
      const listeners = this.listeners.get(type) ?? new Set<Listener>();
      this.listeners.set(type, listeners.add(listener as Listener));
    };
  }

  private remove(type: string) {
    return (listener: unknown): void => void this.listeners.get(type)?.delete(listener as Listener);
  }
}
