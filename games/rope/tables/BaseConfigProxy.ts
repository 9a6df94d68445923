import type { ConfigRecord } from './records.ts';

/** Hands out the rows of one table, as they are when it is first asked. */
export class BaseConfigProxy<Row> {
  declare readonly configTemplate: ConfigRecord<Row>;
  readonly dataList: Row[];

  constructor() {
    this.dataList = 'datas' in this.configTemplate ? this.configTemplate.datas : [];
  }
}
