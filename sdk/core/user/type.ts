import { SdkUserType } from '../constants.ts';
import { SdkCache } from '../store/SdkCache.ts';

interface UserData {
  type: SdkUserType;
  /** When this classification began, in milliseconds since the epoch. */
  time: number;
}

/** Where the user's record stays. */
export const UserDataKay = 'SdkUser_UserData';

let user: UserData | undefined;

/** The user's record; the first time it is asked for, the user begins as a normal one. */
export function getSaveData(): UserData {
  user ??= parse(SdkCache.getItem(UserDataKay, ''));
  return user ?? initSaveData();
}

export function setSaveData(): void {
  SdkCache.setItem(UserDataKay, JSON.stringify(getSaveData()));
}

/** Begins anew, as a normal user who is here for the first time. */
export function initSaveData(): UserData {
  user = { type: SdkUserType.normal, time: Date.now() };
  setSaveData();
  return user;
}
export const resetUser = initSaveData;

export function getUserType(): SdkUserType {
  return getSaveData().type;
}

/** Pledged. */
export function isNormalUser(): boolean {
  return getUserType() === SdkUserType.normal;
}

/** The user has been here for a while, or has watched enough videos. */
export function isRemainUser(): boolean {
  return [SdkUserType.remain, SdkUserType.promoteRemain].includes(getUserType());
}

/** The user came through an advertising campaign. */
export function isPromoteUser(): boolean {
  return [SdkUserType.promote, SdkUserType.promoteRemain].includes(getUserType());
}

export function setPromote(): void {
  if (!isPromoteUser()) getSaveData().type = SdkUserType.promote;
  setSaveData();
}

function parse(text: string): UserData | undefined {
  if (!text) return undefined;
  try {
    const read: Partial<UserData> | null = JSON.parse(text);
    if (typeof read?.type === 'number' && typeof read.time === 'number')
      return { type: read.type, time: read.time };
  } catch (error) {
    console.error(error);
  }
  return undefined;
}
