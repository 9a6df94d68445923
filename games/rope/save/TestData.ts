import { BaseData } from './BaseData.ts';

/** One value of each kind that a record can hold, to see in the storage that records are kept. */
export class TestData extends BaseData {
  number = 0;
  string = 'string';
  boolean = true;
  array: unknown[] = [];
  object = { a: 1, b: 'b', c: true };
}
