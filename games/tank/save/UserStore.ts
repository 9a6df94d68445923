import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ALL_LEVELS } from '../scene/files.ts';
import { DEFAULTS, type UserData } from './defaults.ts';
import { readRecord } from './readRecord.ts';

const KEY = 'userData';

/** What the player has reached and owns, and what battle and screens share while the page is open. */
export class UserStore {
  /** What was set so far; everything else reads as in the defaults. */
  static userData: Partial<UserData> = {};
  /** Pledged. */
  static readonly userDefaultData: UserData = DEFAULTS;

  /** How many tanks the shop has. */
  static readonly shopItemMax = DEFAULTS.shopDatas.length;
  /** How many levels there are: all that the art build has made. */
  static get levelMax(): number {
    return loader.listed(ALL_LEVELS).length;
  }

  /** True from the player's set-up to his defeat. Only then can a battle be won. */
  static gameState: boolean | number = true;
  /** How fast the game runs: half as fast during the last shot. */
  static gameTimeScale = 1;
  static gameFrameScale = 1;
  /** What movements of this frame are multiplied by: 1 stands for 12.5 ms. */
  static frameOffsetValue = 1;
  /** The scene that is played, from 1 on. */
  static levelSceneId = 1;
  static levelDataId = 1;
  static levelUsedShopId = 0;
  static isCrab = false;
  /** A level was won: the next one may begin with the day's gift. */
  static isShowSignIn = false;
  /** The camera follows the last shot. */
  static isCameraTrack = false;
  /** The boss's health bar, while there is a boss. */
  static boosUI: Node2D | null = null;
  /** Of the damage and of the waiting times of enemies, so much is left. */
  static hurtValue = 0.5;
  static cooldownValue = 0.5;
  static baseCooldown = -1;
  static shopCooldown = -1;
  /** The tank that was last put on or offered, by its place in the shop. */
  static tuisongId = 0;
  /** The item that the offer was opened for. */
  static pushItemID = 0;
  /** Gold that lay about when a level came to its end by itself. */
  static levelMoneyValue = 0;

  /** Takes over what was kept. */
  static getData(): void {
    const text = storage.get(KEY);
    if (text) UserStore.userData = readRecord(text);
  }

  static saveData(): void {
    storage.set(KEY, JSON.stringify(UserStore.userData));
  }

  static getUserData<Key extends keyof UserData>(key: Key): UserData[Key] {
    return (UserStore.userData[key] ?? DEFAULTS[key]) as UserData[Key];
  }

  /** Changes a value. `saveData` keeps it. */
  static setUserData<Key extends keyof UserData>(key: Key, value: UserData[Key]): void {
    UserStore.userData[key] = value;
  }

  static isHoldShopItem(id: number): boolean {
    return UserStore.getUserData('holdItems').some(({ itemID }) => itemID === id);
  }

  /** Pledged. */
  static isUnlockDecoItem(id: number): boolean {
    return UserStore.getUserData('unlockDecos').some(({ itemID }) => itemID === id);
  }

  /** Pledged. */
  static isUnlockSpecial(id: number): boolean {
    return UserStore.getUserData('specialLevelDatas').some(({ leveID }) => leveID === id);
  }

  /** Lets the whole game run faster or slower, screens left out. */
  static setTimeScale(scale: number): void {
    UserStore.gameTimeScale = scale;
    UserStore.gameFrameScale = Math.floor(1 / scale);
    clock.scale = scale;
  }
}
