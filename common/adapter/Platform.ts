import { SdkPlat } from './kinds.ts';
import { SdkBase } from './SdkBase.ts';

/** Holds a game's adapter, and says which host it is for. Pledged. */
export class Platform {
  private static instance: Platform | undefined;

  static get Instance(): Platform {
    Platform.instance ??= new Platform();
    return Platform.instance;
  }

  /** There from `init` on. */
  declare sdk: SdkBase;
  /** The adapter that `init` makes. A game may have one of its own. */
  adapter: new () => SdkBase = SdkBase;
  private _ptype = SdkPlat.None;

  /** There is no adapter for single hosts: their ads and services come through the SDK. */
  init(params?: unknown): void {
    this.sdk = new this.adapter();
    this._ptype = SdkPlat.None;
    this.sdk.init(params);
  }

  get pType(): SdkPlat {
    return this._ptype;
  }
  isSDK(kind: SdkPlat): boolean {
    return this._ptype === kind;
  }
  isNotSdk(kind: SdkPlat): boolean {
    return !this.isSDK(kind);
  }

  get isTT(): boolean {
    return this.isSDK(SdkPlat.TT);
  }
  get isWX(): boolean {
    return this.isSDK(SdkPlat.WX);
  }
  get isQQ(): boolean {
    return this.isSDK(SdkPlat.QQ);
  }
  get isVV(): boolean {
    return this.isSDK(SdkPlat.VV);
  }
  get isOP(): boolean {
    return this.isSDK(SdkPlat.OP);
  }
  get isBD(): boolean {
    return this.isSDK(SdkPlat.BD);
  }
  get isKS(): boolean {
    return this.isSDK(SdkPlat.KS);
  }
  get isHW(): boolean {
    return this.isSDK(SdkPlat.HW);
  }
}

/** The adapter of the game that this page shows. */
export const gSdk = Platform.Instance;
