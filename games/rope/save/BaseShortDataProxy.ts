/*
 * Makes a fresh record from the template at each initData and writes nothing to the storage.
 */
import type { BaseData } from './BaseData.ts';
import { BaseDataProxy } from './BaseDataProxy.ts';
import { ObjectProxyT } from './ObjectProxyT.ts';

/** Keeps a record as long as the page is open. */
export abstract class BaseShortDataProxy<Data extends BaseData> extends BaseDataProxy<Data> {
  /**
   * Off, so data is the plain record and setting a field notifies nobody.
   */
  protected override m_ifSetProxy = false;

  initData(): void {
    this.m_data = this.getNewData();
    if (this.m_ifSetProxy) {
      this.m_objectProxyT = new ObjectProxyT();
      this.m_data = this.m_objectProxyT.setProxy(this.m_data);
    }
    this._initData();
  }
}
