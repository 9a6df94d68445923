import { _BaseConfigProxy } from './_BaseConfigProxy.ts';
import type { ConstRecord } from './records.ts';

/** Hands out a table that is one record. For tables of settings; the game has none that it reads yet. Pledged. */
export class BaseConstProxy<Data extends object> extends _BaseConfigProxy<ConstRecord> {
  declare data: Data;

  protected override _initData(): void {
    this.data = this.configTemplate.data as Data;
  }
}
