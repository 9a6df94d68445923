import { InstanceT } from '../tool/InstanceT.ts';
import { BaseConfigProxy } from './BaseConfigProxy.ts';
import { ConfigT } from './ConfigT.ts';
import { _HookConfig } from './records.ts';
import type { ModelRow } from './rows.ts';

/** The hooks. */
@InstanceT.DecorateInstance
@ConfigT.DecorateConfigProxy(_HookConfig)
export class HookConfigProxy extends BaseConfigProxy<ModelRow> {
  static readonly instance: HookConfigProxy;
}
