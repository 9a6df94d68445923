/*
 * Three on/off settings, all on in a fresh record.
 */
import { BaseData } from './BaseData.ts';

/** The player's switches. */
export class SetData extends BaseData {
  ifOpenSound = true;
  ifOpenMusic = true;
  ifOpenVibration = true;
}
