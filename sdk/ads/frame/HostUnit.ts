import type { HostAd } from '../../core/host/hostAd.ts';
import { Wait } from './Wait.ts';

/** An ad that takes longer to load is given up. */
const LONGEST_LOAD_S = 3;

export enum AdLoadState {
  none,
  loading,
  loaded,
}

/** Why a host could not load or show an ad. */
export interface AdError {
  errCode?: string | number;
  [detail: string]: unknown;
}

/** What becomes of an ad object. */
export interface AdNews {
  load(result?: unknown): void;
  /** It takes too long to load. */
  late(): void;
  /** The host has shown it; `byPromise` if it has only promised so at first. */
  seen(byPromise: boolean): void;
  close(data?: unknown): void;
  error(error: AdError): void;
  /** What the host has answered, for the log. */
  answers(what: string, ...details: unknown[]): void;
}

/**
 * An ad object of the host. Some hosts answer their calls with promises, others only tell through events,
 * and some do both. Once it is destroyed, nothing more is heard of it.
 */
export class HostUnit {
  loadState = AdLoadState.none;
  /** It is on the screen, or the host has been asked to show it. */
  shown = false;
  private used = true;
  private readonly loading = new Wait();
  private readonly hears: Record<'onLoad' | 'onClose' | 'onError', (detail?: unknown) => void>;

  constructor(
    readonly ad: HostAd,
    private readonly news: AdNews,
    private readonly closesByHiding: boolean,
  ) {
    this.hears = {
      onLoad: (result) => this.used && news.load(result),
      onClose: (data) => this.used && news.close(data),
      onError: this.fail,
    };
    ad.onLoad(this.hears.onLoad);
    ad.onClose(this.hears.onClose);
    ad.onError(this.hears.onError);
    if (closesByHiding) ad.onHide(this.hears.onClose);
  }

  private readonly fail = (error?: unknown): void => {
    this.loading.stop();
    if (this.used) this.news.error((error ?? {}) as AdError);
  };

  /** A promise that the host doesn't keep. */
  private readonly refuse = (error?: unknown): void => {
    if (this.used) this.news.answers('Promise展示错误', error);
    this.fail(error);
  };

  /** `byPromise`: the promise is the host's only word that the ad is there. */
  load({ byPromise = false, patient = false } = {}): void {
    this.loadState = AdLoadState.loading;
    const answer = this.ad.load();
    if (!answer || patient) this.news.answers('内置加载');
    else if (!(answer instanceof Promise)) this.news.answers('加载');
    if (!(answer instanceof Promise)) return;
    answer.then(() => {
      this.loading.stop();
      if (!this.used) return;
      if (!patient) this.news.answers('Promise加载成功');
      if (byPromise) this.news.load();
    }, this.refuse);
    if (!patient && this.loadState === AdLoadState.loading)
      this.loading.start(LONGEST_LOAD_S, () => this.news.late());
  }

  /** The host has the ad. */
  ready(): void {
    this.loading.stop();
    this.loadState = AdLoadState.loaded;
  }

  show(): void {
    this.shown = true;
    const answer = this.ad.show();
    const seen = () => (this.used ? this.news.seen(answer instanceof Promise) : this.ad.hide());
    if (answer instanceof Promise) answer.then(seen, this.refuse);
    else seen();
  }

  hide(): void {
    this.shown = false;
    this.ad.hide();
  }

  destroy(): void {
    this.used = false;
    this.shown = false;
    this.loading.stop();
    this.ad.offLoad(this.hears.onLoad);
    this.ad.offClose(this.hears.onClose);
    this.ad.offError(this.hears.onError);
    if (this.closesByHiding) this.ad.offHide(this.hears.onClose);
    this.ad.destroy();
  }
}
