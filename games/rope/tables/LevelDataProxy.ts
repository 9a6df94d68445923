import { InstanceT } from '../tool/InstanceT.ts';
import { BaseConfigProxy } from './BaseConfigProxy.ts';
import { ConfigT } from './ConfigT.ts';
import { _LevelConfig } from './records.ts';
import type { LevelRow } from './rows.ts';

/** The levels, in their order. */
@InstanceT.DecorateInstance
@ConfigT.DecorateConfigProxy(_LevelConfig)
export class LevelDataProxy extends BaseConfigProxy<LevelRow> {
  static readonly instance: LevelDataProxy;

  /** Whoever has come so far (from 0) has seen them all, and meets them again. */
  isBehindLast(level: number): boolean {
    return level >= this.dataList.length;
  }
}
