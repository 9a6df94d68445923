/*
 * Ties the TestData samples to a stored record.
 */
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseLocalDataProxy } from './BaseLocalDataProxy.ts';
import { DataT } from './DataT.ts';
import { TestData } from './TestData.ts';

@InstanceT.DecorateInstance
@DataT.DecorateDataTemplate(TestData)
export class TestDataProxy extends BaseLocalDataProxy<TestData> {
  static readonly instance: TestDataProxy;
  /**
   * Part of the storage key, which save.test.ts spells out in full.
   */
  protected readonly _saveName = 'TestDataProxy';
}
