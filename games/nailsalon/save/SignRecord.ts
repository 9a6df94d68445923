/*
 * Keeps how many days were marked and when the last mark was made. getData has to run before sign:
 * it sets the storage name and works out whether today is marked already.
 */
import { dayDiff } from '../../../common/toolkit/dayDiff.ts';
import { LocalStore } from './LocalStore.ts';

const WEEK = 7;

/** On which days the sign-in was looked at. */
export class SignRecord extends LocalStore {
  private static ins: SignRecord | undefined;

  static get inst(): SignRecord {
    SignRecord.ins ??= new SignRecord();
    return SignRecord.ins;
  }

  private _signed = false;

  getData(): void {
    this.init({ name: 'game-singed' });
    const isNewDay = dayDiff(this.signTime, Date.now()) > 0;
    this._data.time = this.signTime;
    // A full week starts over only on a later day: 7 kept yesterday becomes 0, and sign then makes
    // it 1.
    this._data.day = isNewDay && this.signDay >= WEEK ? 0 : this.signDay;
    this._signed = !isNewDay;
    this.save();
  }

  /** Marks this day. */
  sign(): void {
    if (this._signed) return;
    this._data.day = this.signDay + 1;
    this._data.time = Date.now();
    this._signed = true;
    this.save();
  }

  get isSigned(): boolean {
    return this._signed;
  }
  get signDay(): number {
    return this.number('day');
  }
  get signTime(): number {
    return this.number('time');
  }
}
