/*
 * Ties the empty ShortData template to a record in memory, which each initData replaces.
 */
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseShortDataProxy } from './BaseShortDataProxy.ts';
import { DataT } from './DataT.ts';
import { ShortData } from './ShortData.ts';

@InstanceT.DecorateInstance
@DataT.DecorateDataTemplate(ShortData)
export class ShortDataProxy extends BaseShortDataProxy<ShortData> {
  static readonly instance: ShortDataProxy;
}
