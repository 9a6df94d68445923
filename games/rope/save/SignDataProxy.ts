/*
 * Stores a record without fields: its text is just {}, which is still enough to count as found
 * later.
 */
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseLocalDataProxy } from './BaseLocalDataProxy.ts';
import { DataT } from './DataT.ts';
import { SignData } from './SignData.ts';

@InstanceT.DecorateInstance
@DataT.DecorateDataTemplate(SignData)
export class SignDataProxy extends BaseLocalDataProxy<SignData> {
  static readonly instance: SignDataProxy;
  protected readonly _saveName = 'SignDataProxy';
}
