/*
 * Ties the SetData template to a stored, watched record.
 */
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseLocalDataProxy } from './BaseLocalDataProxy.ts';
import { DataT } from './DataT.ts';
import { SetData } from './SetData.ts';

@InstanceT.DecorateInstance
@DataT.DecorateDataTemplate(SetData)
export class SetDataProxy extends BaseLocalDataProxy<SetData> {
  static readonly instance: SetDataProxy;
  /**
   * Part of the storage key: with another word, stored settings wouldn't be found.
   */
  protected readonly _saveName = 'SetDataProxy';
}
