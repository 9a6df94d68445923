import { ConsoleEx } from '../tool/ConsoleEx.ts';
import type { BaseData } from './BaseData.ts';
import type { ObjectProxyT } from './ObjectProxyT.ts';

/** Keeps one record of the game. Its class says with a decorator from which template. */
export abstract class BaseDataProxy<Data extends BaseData> {
  declare readonly dataTemplate?: new () => Data;

  protected m_ifSetProxy = true;
  protected m_objectProxyT?: ObjectProxyT;
  protected m_data = {} as Data;

  /** Whether the record is watched. Pledged. */
  get ifSetProxy(): boolean {
    return this.m_ifSetProxy;
  }
  /** Pledged. */
  get objectProxyT(): ObjectProxyT | undefined {
    return this.m_objectProxyT;
  }
  /** The record. Set its fields: that is all it takes to keep a change. */
  get data(): Data {
    return this.m_data;
  }

  abstract initData(): void;

  getNewData(): Data {
    if (this.dataTemplate) return new this.dataTemplate();
    console.error(
      ...ConsoleEx.packError('没有找到数据模板！请使用数据模板装饰器装饰该类', this.constructor.name),
    );
    return {} as Data;
  }

  /** Runs when the record is there. */
  protected _initData(): void {}
}
