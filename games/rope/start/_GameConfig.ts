import { _MainConfig } from './_MainConfig.ts';

/** Builds for the shops have every switch off. */
const atHome = (isOn: boolean): boolean => isOn && !_MainConfig.OnLine;

/** Switches for developers. */
export class _GameConfig {
  /** Pledged. */
  static readonly ifGameTest = atHome(false);
  /** Pledged. */
  static readonly ifTest = atHome(false);
  /** Pledged. */
  static readonly ifDebug = atHome(true);
  /** Pledged. */
  static readonly ifOpenWindowDebug = atHome(false);
}
