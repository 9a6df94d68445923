import { BaseData } from './BaseData.ts';

/** Room for daily sign-ins, which the game doesn't have yet. */
export class SignData extends BaseData {}
