import { LocalStore } from './LocalStore.ts';

const UserRecordOptions = { name: 'game-userdata' };

/** What a new player has. Some of it only earlier versions used. */
const FRESH = { gold: 0, level: 1, skins: '1', useSkin: '1', singTime: 0, kbtip: 0, jintian: 0, cjcs: 0 };

/** The player's coins, and how many levels were won. */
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
    if (this._data.jtmf !== new Date().getDate()) this._data.cjcs = 0;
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
}
