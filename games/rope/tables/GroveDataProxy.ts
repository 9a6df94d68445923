import { InstanceT } from '../tool/InstanceT.ts';
import { BaseConfigProxy } from './BaseConfigProxy.ts';
import { ConfigT } from './ConfigT.ts';
import { _GroveConfig } from './records.ts';
import type { GroveRow } from './rows.ts';

/** The gloves. */
@InstanceT.DecorateInstance
@ConfigT.DecorateConfigProxy(_GroveConfig)
export class GroveDataProxy extends BaseConfigProxy<GroveRow> {
  static readonly instance: GroveDataProxy;
}
