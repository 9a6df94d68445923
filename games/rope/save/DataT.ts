import type { BaseData } from './BaseData.ts';
import type { BaseDataProxy } from './BaseDataProxy.ts';

/** Says which record a proxy keeps. */
export class DataT {
  /** Class decorator: objects of the class make their fresh records from that template. */
  static DecorateDataTemplate<Data extends BaseData>(dataTemplate: new () => Data) {
    return (kind: { prototype: BaseDataProxy<Data> }): void => {
      Object.assign(kind.prototype, { dataTemplate });
    };
  }
}
