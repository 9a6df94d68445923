import { ConsoleEx } from '../../tool/ConsoleEx.ts';
import type { BaseUIConManagerProxy, UIConList } from './BaseUIConManagerProxy.ts';

/** Brings a game's controllers into being. With a list of them and a proxy, they can be shown by their keys, too. */
export class BaseUIConManager {
  protected m_uiConList?: UIConList;
  protected m_uiProxy?: BaseUIConManagerProxy;

  init(): void {
    this._init();
    if (!this.m_uiConList) console.warn(...ConsoleEx.packWarn('ui控制管理器没有初始化管理的ui列表'));
    if (!this.m_uiProxy) console.warn(...ConsoleEx.packWarn('ui控制管理器没有初始化ui代理'));
    else this.m_uiProxy.setProxy(this.m_uiConList ?? {});
  }

  protected _init(): void {}
}
