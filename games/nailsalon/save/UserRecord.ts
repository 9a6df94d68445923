import { LocalStore } from './LocalStore.ts';

export const UserRecordOptions = { name: 'game-userdata' };

/** What a new player has. */
const FRESH = { gold: 0, level: 1, skins: '1', useSkin: '1', singTime: 0, kbtip: 0, jintian: 0, cjcs: 0 };

/** Skins are numbered from 1 to this one. */
const SKINS = 9;
/** Draws of a day go round: after so many comes the first again. */
const DRAWS = 4;

/** The player's coins, and how many levels were won; skins and draws, which no screen shows so far. */
export class UserRecord extends LocalStore {
  private static ins: UserRecord | undefined;

  static get inst(): UserRecord {
    UserRecord.ins ??= new UserRecord();
    return UserRecord.ins;
  }

  /** Reads the record, and counts the visit. */
  getData(): void {
    this.clear();
    this.init(UserRecordOptions);
    this.login();
    for (const [key, fresh] of Object.entries(FRESH)) {
      const value = this._data[key];
      this._data[key] = value && typeof value === typeof fresh ? value : fresh;
    }
    if (this.hasmfcs()) this._data.cjcs = 0;
    this.save();
  }

  get gold(): number {
    return this.number('gold');
  }

  /** Pays or takes coins. What the player can't pay changes nothing; the answer is then below 0. */
  setGold(change: number): number {
    const gold = this.gold + change;
    if (gold >= 0) {
      this._data.gold = gold;
      this.save();
    }
    return gold;
  }

  get level(): number {
    return this.number('level');
  }

  /** One more, unless a level is given. */
  setLevel(level?: number): void {
    this._data.level = level || this.level + 1;
    this.save();
  }

  /** The skin that is worn. */
  get useSkin(): string {
    return String(this._data.useSkin);
  }
  /** Answers whether it is another one. Pledged. */
  changeSkin(id: string | number): boolean {
    if (this.useSkin === String(id)) return false;
    this.set('useSkin', String(id));
    return true;
  }

  private get skins(): string[] {
    return String(this._data.skins).split('|').filter(Boolean);
  }
  isUnlockSkin(id: string | number): boolean {
    return this.skins.includes(String(id));
  }
  /** Answers whether it is new. Pledged. */
  unlockSkin(id: string | number): boolean {
    if (this.isUnlockSkin(id)) return false;
    this.set('skins', [...this.skins, id].join('|'));
    return true;
  }
  /** The skins that are still to be had. Pledged. */
  getUnlockSkins(): number[] {
    return Array.from({ length: SKINS }, (_, at) => at + 1).filter((id) => !this.isUnlockSkin(id));
  }

  /** When the player last signed in, in milliseconds since 1970. */
  get singTime(): number {
    return this.number('singTime');
  }
  /** Pledged. */
  setSingTime(ms = Date.now()): void {
    this.set('singTime', ms);
  }

  /** Kept with the next change. */
  get kbtip(): number {
    return this.number('kbtip');
  }
  set kbtip(tip: number) {
    this._data.kbtip = tip;
  }

  /** Draws of today (pinyin: choujiang cishu). */
  get cjcs(): number {
    return this.number('cjcs');
  }
  /** Pledged. */
  addcjcs(): void {
    this._data.jtmf = new Date().getDate();
    this.set('cjcs', (this.cjcs % DRAWS) + 1);
  }
  /** Whether today's first draw, which is free (mianfei), is still to come. */
  hasmfcs(): boolean {
    return this._data.jtmf !== new Date().getDate();
  }
}
