import { expect, test } from 'vitest';
import { BaseConstProxy } from './BaseConstProxy.ts';
import { ConfigT } from './ConfigT.ts';
import type { ConstRecord } from './records.ts';

test('a proxy of a table that is one record has it at hand when it prepares itself', () => {
  const record: ConstRecord = { type: 'const', fileName: 'Weather.json', data: {} };
  @ConfigT.DecorateConfigProxy(record)
  class Weather extends BaseConstProxy<{ wind: number }> {
    declare storm: boolean;
    protected override initData(): void {
      this.storm = this.data.wind > 8;
    }
  }

  record.data = { wind: 9 };
  const weather = new Weather();
  expect(weather.storm).toBe(true);
  expect(weather.data).toBe(record.data);
});
