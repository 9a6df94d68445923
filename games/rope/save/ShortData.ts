import { BaseData } from './BaseData.ts';

/** Room for what is forgotten when the page closes. */
export class ShortData extends BaseData {}
