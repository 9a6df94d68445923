import { type HostAd, initAd } from '../../core/host/hostAd.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { state } from '../../core/state.ts';
import { needLoadNative } from '../native/store.ts';
import { isInAdQueue, rmvAdQueue } from '../queue/adQueue.ts';
import { askForBannerAgain, nudge, openPortal } from './aftermath.ts';
import { type AdError, AdLoadState, HostUnit } from './HostUnit.ts';
import { habitsOf } from './habits.ts';
import { type FrameOptions, FrameType, type ShowOptions } from './options.ts';
import { Wait } from './Wait.ts';

/** A banner that failed is asked for anew long before this. */
const HARDLY_EVER_S = 999;

/**
 * One place for ads of the host, from the first request to the last refresh. It may be too early for a first
 * display, and there is a rest after each; meanwhile it refuses requests. Without an ad unit, and after some
 * errors, it refuses them for good.
 *
 * Whoever shows it puts it into the queue; it leaves the queue by itself when its display ends.
 */
export class AdvertFrame {
  name = '';
  type = FrameType.usual;
  refresh = 0;
  space = 0;
  loop = false;
  preload = false;
  loadCall?: FrameOptions['loadCall'];
  errorCall?: FrameOptions['errorCall'];
  /** What the last request asked for. */
  _showOpt: ShowOptions | undefined;

  /** Somebody wants to see the ad. */
  private _isShow = false;
  private _enable: boolean;
  private unit: HostUnit | undefined;
  private readonly first = new Wait();
  private readonly rest = new Wait();
  /** Until the next display that comes by itself, and until the next ad object. */
  private readonly next = new Wait();
  private readonly creation = new Wait();

  constructor(
    private readonly make: (param: object) => Partial<HostAd> | undefined,
    readonly id: string | undefined,
    { first = 0, ...options }: FrameOptions = {},
  ) {
    Object.assign(this, options);
    if (this.type === FrameType.once) this.loop = false;
    if (this.type === FrameType.instant) this.preload = false;
    this._enable = Boolean(id);
    if (first > 0) this.first.start(first, () => this._isShow && this.onShow());
  }

  /** The host's ad object. */
  get curAd(): HostAd | undefined {
    return this.unit?.ad;
  }

  get isShow(): boolean {
    return this.habits.isNative || this._isShow;
  }

  get isValid(): boolean {
    const ready = this.type === FrameType.instant || this.unit?.loadState === AdLoadState.loaded;
    return this._enable && !this.first.running && ready;
  }

  /** Whether it takes a request now. While it rests, it has no business in the queue. */
  get enable(): boolean {
    const rests = this.rest.running;
    if (rests) {
      this.logInfo('正在间隔中');
      rmvAdQueue(this);
    }
    return this._enable && !rests;
  }

  private get habits() {
    return habitsOf(this.name);
  }

  // Requests

  show(options?: ShowOptions): void {
    if (!this.enable) return;
    this._showOpt = options;
    const { unit, habits } = this;
    if (habits.alwaysReady) {
      this._isShow = false;
      unit?.ready();
      this.checkSpace();
    }
    this.logInfo('调用展示', this._isShow);
    if (!this._isShow) {
      this._isShow = true;
      if (!this.first.running) this.onShow();
      return;
    }
    if (options?.param) unit?.ad.setParam(options.param);
    // Should the host forget to tell the end of an interstitial, the next request shows one.
    if (habits.isSpot && unit && unit.loadState !== AdLoadState.loading) this._isShow = false;
  }

  /** Takes the ad off the screen, and gets ready for the next request. `byHost`: it has gone already. */
  hide(byHost = false): void {
    this.next.stop();
    if (!this._isShow) return;
    this._isShow = false;
    this.checkSpace();
    this.logInfo('触发隐藏');
    const { unit } = this;
    if (!unit) return;
    const before = unit.loadState;
    if (this._enable && !this.loop) {
      this.close(before === AdLoadState.none ? 3 : 0);
      return;
    }
    this.logInfo('隐藏检测 ', unit.shown, this.type, before);
    unit.loadState = AdLoadState.none;
    if (byHost) unit.shown = false;
    else unit.hide();
    this.logInfo(byHost ? '已关闭，不再隐藏' : '隐藏成功');
    if (before === AdLoadState.none) this.reload(3);
    else if (before === AdLoadState.loaded && this.type !== FrameType.instant) {
      this.loadAd();
      this.logInfo('触发重新加载');
    }
  }

  /** Ends the ad object; a new one may follow after so many seconds. */
  close(delay = 0.1): void {
    const { unit } = this;
    if (!unit) return;
    this.logInfo('销毁');
    this.unit = undefined;
    this._isShow = false;
    unit.destroy();
    this.checkSpace();
    this.reload(delay);
  }

  reload(delay: number): void {
    this.creation.stop();
    if (this._enable) this.creation.start(delay, () => this.preCreate());
  }

  /** Makes and loads an ad object ahead of its display. */
  preCreate(): void {
    if (!this.preload || !this._enable) return;
    this.logInfo('预加载');
    this.unit ??= this.create();
    if (this.unit?.loadState === AdLoadState.none && !this.habits.loadsLate) this.loadAd();
  }

  /** Two options count as the same, whatever is in them; only their coming and going is a change. */
  checkOptChange(options: ShowOptions | undefined): boolean {
    return (options === undefined) !== (this._showOpt === undefined);
  }

  logInfo(first: unknown, ...values: unknown[]): void {
    logInfo(`${this.name}广告${first}`, ...values);
  }

  // From the ad object to the screen

  private create({ param, close }: ShowOptions = {}): HostUnit | undefined {
    const { id } = this;
    this.creation.stop();
    const ad = id ? initAd(this.make({ ...param, adUnitId: id, posId: id })) : undefined;
    if (!ad) {
      this._enable = false;
      this._isShow = false;
      close?.();
      return undefined;
    }
    this.logInfo('创建');
    // Calls that are set later are for the next ad.
    const { loadCall, errorCall } = this;
    const unit: HostUnit = new HostUnit(
      ad,
      {
        load: (result) => this.onLoad(unit, () => loadCall?.(result)),
        late: () => this.onLate(),
        seen: (byPromise) => this.onSeen(unit, byPromise),
        close: (data) => this.onClose(unit, data),
        error: (error) => this.onError(unit, error, errorCall),
        answers: (what, ...details) => this.logInfo(what, ...details),
      },
      this.habits.closesByHiding,
    );
    return unit;
  }

  private onShow(): void {
    this.logInfo('开始展示');
    const { param } = this._showOpt ?? {};
    if (this.unit && param) this.unit.ad.setParam(param);
    this.unit ??= this.create(this._showOpt);
    const { unit } = this;
    if (!unit) return;
    this.logInfo('\n', unit.loadState);
    // One that is still loading is shown when the host has it.
    if (unit.loadState === AdLoadState.loading) return;
    if (unit.loadState === AdLoadState.loaded || this.type === FrameType.instant) this.showAd(unit);
    else this.loadAd();
    if (!this.habits.refreshesItself) this.laterShow();
  }

  loadAd(): void {
    const { isSpot, loadsByPromise } = this.habits;
    this.unit?.load({ byPromise: loadsByPromise, patient: isSpot });
  }

  private onLoad(unit: HostUnit, tell: () => void): void {
    const { isNative } = this.habits;
    if (!isNative) this.track('request');
    this.logInfo('加载触发');
    if (this.type === FrameType.instant) {
      // This kind is on the screen as soon as the host has it.
      if (this._isShow) return;
      unit.hide();
      this.logInfo('不需要显示');
      return;
    }
    if (!isNative && unit.loadState === AdLoadState.loaded) return;
    unit.ready();
    tell();
    const wanted = this._isShow && !this.first.running;
    if (wanted && !unit.shown) this.showAd(unit);
    if (!wanted && unit.shown) unit.hide();
    this.logInfo('加载状态为可用');
    if (isNative && !state.isPure) this.laterShow();
  }

  private onLate(): void {
    this.logInfo('加载超时');
    rmvAdQueue(this);
    this.close();
  }

  private showAd(unit: HostUnit): void {
    if (this.habits.needsQueue && !isInAdQueue(this)) {
      this.logInfo('不在队列里，取消展示');
      this._isShow = false;
      return;
    }
    if (this.name === 'box_drawer') this.track('request');
    unit.show();
  }

  private onSeen(unit: HostUnit, byPromise: boolean): void {
    const how = byPromise ? 'Promise展示' : '展示';
    if (this.habits.needsQueue && !isInAdQueue(this)) {
      this.logInfo(`${how}但不在队列里,隐藏`);
      unit.hide();
      return;
    }
    if (!this.habits.isNative) this.track('show');
    this.logInfo(how, Date.now());
    if (this.habits.needsNudge) nudge(unit.ad);
  }

  // The end of a display

  private onClose(unit: HostUnit, data?: unknown): void {
    this.logInfo('关闭', data);
    this.next.stop();
    if (this.habits.opensPortal) openPortal();
    unit.shown = false;
    this._isShow = false;
    this._showOpt?.close?.(data);
    rmvAdQueue(this);
    this.goOn(false);
  }

  private onError(unit: HostUnit, error: AdError, tell: FrameOptions['errorCall']): void {
    this.logInfo('报错', JSON.stringify(error));
    unit.shown = false;
    unit.loadState = AdLoadState.none;
    this._isShow = false;
    rmvAdQueue(this);
    tell?.(this.isShow, error);
    if (String(error.errCode) in (state.sdk.errCodes ?? {})) this._enable = false;
    this.goOn(true);
  }

  private goOn(failed: boolean): void {
    this.checkSpace();
    const next = this.habits.after(failed);
    if ('refresh' in next) {
      if (this._enable) this.laterShow();
    } else if ('anew' in next) this.close(next.anew);
    else if ('banner' in next) {
      this.close(HARDLY_EVER_S);
      this.next.start(next.banner, () => {
        this.rest.stop();
        if (!this._isShow) return;
        this.logInfo('报错后刷新');
        askForBannerAgain();
      });
    } else this.hide(!failed);
  }

  private laterShow(): void {
    if (this.refresh <= 0) return;
    this.next.start(this.refresh, () => {
      const { isNative } = this.habits;
      if (isNative) logInfo('原生检测', needLoadNative());
      if (isNative && !needLoadNative()) this.laterShow();
      else this.reshow();
    });
  }

  /** Shows the same or the next ad. */
  private reshow(): void {
    if (!this.unit || !(this._enable || this.habits.isNative)) return;
    this.logInfo('自动刷新');
    if (this.loop) {
      if (this.habits.hidesToRefresh) this.unit.hide();
      this.rest.stop();
      this.onShow();
    } else {
      this.hide();
      this.rest.stop();
      this.show(this._showOpt);
    }
  }

  private checkSpace(): void {
    if (this.space > 0 && !this.rest.running) this.rest.start(this.space, () => {});
  }

  private track(action: 'request' | 'show'): void {
    adTrackPust(action, this.name, this.id);
  }
}
