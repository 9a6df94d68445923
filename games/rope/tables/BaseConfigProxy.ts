import { _BaseConfigProxy } from './_BaseConfigProxy.ts';
import type { ConfigRecord } from './records.ts';

/** Hands out the rows of one table. */
export class BaseConfigProxy<Row> extends _BaseConfigProxy<ConfigRecord<Row>> {
  declare dataList: Row[];

  protected override _initData(): void {
    this.dataList = 'datas' in this.configTemplate ? this.configTemplate.datas : [];
  }
}
