import { SdkUserType } from '../constants.ts';
import { SdkCache } from '../store/SdkCache.ts';

interface UserData {
  type: SdkUserType;
  /** When this classification began, in milliseconds since the epoch. */
  time: number;
}

const KEY = 'SdkUser_UserData';

let user: UserData | undefined;

/** The user's record; the first time it is asked for, the user begins as a normal one. */
export function getSaveData(): UserData {
  user ??= parse(SdkCache.getItem(KEY, ''));
  return user ?? resetUser();
}

export function setSaveData(): void {
  SdkCache.setItem(KEY, JSON.stringify(getSaveData()));
}

export function resetUser(): UserData {
  user = { type: SdkUserType.normal, time: Date.now() };
  setSaveData();
  return user;
}

export function getUserType(): SdkUserType {
  return getSaveData().type;
}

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
