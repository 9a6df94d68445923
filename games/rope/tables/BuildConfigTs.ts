import {
  _ClockConfig,
  _GroveConfig,
  _HookConfig,
  _LevelConfig,
  _SceneNodeConfig,
  _TestConfig,
  _TestConst,
  type ConfigRecord,
} from './records.ts';

/** All tables of the game. */
export class BuildConfigTs {
  static getAllConfig(): ConfigRecord[] {
    return [
      _ClockConfig,
      _GroveConfig,
      _HookConfig,
      _LevelConfig,
      _SceneNodeConfig,
      _TestConfig,
      _TestConst,
    ] as ConfigRecord[];
  }
}
