import { dayDiff } from '../../../common/toolkit/dayDiff.ts';
import { storage } from '../../../engine/storage.ts';

export type Kept = Record<string, unknown>;

export const isRecord = (value: unknown): value is Kept =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** How often and when the game was opened. Times are milliseconds. */
interface Login {
  loginTime: number;
  loginCount: number;
  loginTodayCount: number;
  loginDay: number;
  /** Between the last two times. */
  interval: number;
}
const NEVER: Login = { loginTime: 0, loginCount: 0, loginTodayCount: 0, loginDay: 0, interval: 0 };

/** A record that outlasts the visit, as one text under a name of its own. */
export class LocalStore {
  protected _data: Kept = {};
  protected _localName = 'game-storage';
  /** A day has passed since the visit before. */
  protected _isLoginSecondDay = false;

  /** What is kept under a name; nothing in it when there is none, or when it is damaged. */
  static getJson(key: string): Kept {
    try {
      const value: unknown = JSON.parse(storage.get(key) || '{}');
      return isRecord(value) ? value : {};
    } catch {
      return {};
    }
  }

  static setJson(key: string, value: unknown): void {
    storage.set(key, JSON.stringify(value));
  }

  /** Plain texts, and the numbers that they begin with. */
  static getItem(key: string): string | null {
    return storage.get(key) || null;
  }
  static setItem(key: string, text: string): void {
    storage.set(key, text);
  }
  /** Pledged. */
  static getInt(key: string): number {
    return Math.trunc(LocalStore.getFloat(key));
  }
  static getFloat(key: string): number {
    return Number.parseFloat(storage.get(key) ?? '') || 0;
  }

  init({ name = this._localName }: { name?: string } = {}): void {
    this._localName = name;
    this._data = LocalStore.getJson(name);
  }

  save(): void {
    LocalStore.setJson(this._localName, this._data);
  }

  /** Empties the record. What is kept stays until it is saved. */
  clear(): void {
    this._data = {};
  }

  /** One value of the record. One that is missing takes the default, and keeps it. */
  get<Value>(key: string, fresh: Value = 0 as Value): Value {
    if (!(key in this._data)) this.set(key, fresh);
    return this._data[key] as Value;
  }
  set(key: string, value: unknown): void {
    this._data[key] = value;
    this.save();
  }

  /** Adds to a number, or takes from it. What would leave less than nothing changes nothing, and answers -1. */
  use(key: string, change: number): number {
    const left = this.get(key, 0) + change;
    if (left < 0) return -1;
    this.set(key, left);
    return left;
  }
  /** Whether there is so much of it. Pledged. */
  isUse(key: string, amount: number): boolean {
    return this.get(key, 0) >= amount;
  }

  /** Counts this visit. */
  login(): void {
    const kept = isRecord(this._data.login) ? this._data.login : {};
    const login: Login = { ...NEVER, ...kept };
    const now = Date.now();
    if (dayDiff(login.loginTime, now) > 0) {
      login.loginTodayCount = 0;
      login.loginDay++;
      this._isLoginSecondDay = true;
    }
    login.loginTodayCount++;
    login.loginCount++;
    login.interval = now - login.loginTime;
    login.loginTime = now;
    this._data.login = login;
  }

  readonly dayDiff = dayDiff;

  /** A number of the record; what is no number counts as 0. */
  protected number(key: string): number {
    const value = this._data[key];
    return typeof value === 'number' && Number.isFinite(value) ? value : 0;
  }
}
