import { InstanceT } from '../tool/InstanceT.ts';
import { BaseConfigProxy } from './BaseConfigProxy.ts';
import { ConfigT } from './ConfigT.ts';
import { _ClockConfig } from './records.ts';
import type { ModelRow } from './rows.ts';

/** The watches. */
@InstanceT.DecorateInstance
@ConfigT.DecorateConfigProxy(_ClockConfig)
export class ClockDataProxy extends BaseConfigProxy<ModelRow> {
  static readonly instance: ClockDataProxy;
}
