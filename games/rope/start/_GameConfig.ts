import { _MainConfig } from './_MainConfig.ts';

/** Builds for the shops have every switch off. */
const atHome = (isOn: boolean): boolean => isOn && !_MainConfig.OnLine;

/** Switches for developers. */
export class _GameConfig {
  static readonly ifGameTest = atHome(false);
  static readonly ifTest = atHome(false);
  static readonly ifDebug = atHome(true);
  static readonly ifOpenWindowDebug = atHome(false);
}
