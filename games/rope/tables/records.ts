import type { GroveRow, LevelRow, ModelRow } from './rows.ts';

/** A table of rows, filled from its file before the game begins. */
interface RowsRecord<Row> {
  readonly type: 'config';
  readonly fileName: string;
  datas: Row[];
}

/** A table that is one record. */
export interface ConstRecord {
  readonly type: 'const';
  readonly fileName: string;
  data: object;
}

export type ConfigRecord<Row = unknown> = RowsRecord<Row> | ConstRecord;

const rows = <Row>(fileName: string): RowsRecord<Row> => ({ type: 'config', fileName, datas: [] });

export const _ClockConfig = rows<ModelRow>('ClockConfig.json');
export const _GroveConfig = rows<GroveRow>('GroveConfig.json');
export const _HookConfig = rows<ModelRow>('HookConfig.json');
export const _LevelConfig = rows<LevelRow>('LevelConfig.json');
/** The last three are pledged to tools; the game reads nothing from them. */
export const _SceneNodeConfig = rows('SceneNodeConfig.json');
export const _TestConfig = rows('TestConfig.json');
export const _TestConst: ConstRecord = { type: 'const', fileName: 'TestConst.json', data: {} };
