/*
 * Runs initData on each record proxy in turn; until then a proxy's data is an empty object.
 */
import { InstanceT } from '../tool/InstanceT.ts';
import { MainDataProxy } from './MainDataProxy.ts';
import { SetDataProxy } from './SetDataProxy.ts';
import { ShortDataProxy } from './ShortDataProxy.ts';
import { SignDataProxy } from './SignDataProxy.ts';
import { TestDataProxy } from './TestDataProxy.ts';

/** Reads all records when the game begins. */
@InstanceT.DecorateInstance
export class DataManager {
  static readonly instance: DataManager;

  init(): void {
    // On a first visit the records are written in this order, which save.test.ts checks.
    for (const proxy of [TestDataProxy, MainDataProxy, SetDataProxy, SignDataProxy, ShortDataProxy])
      proxy.instance.initData();
  }
}
