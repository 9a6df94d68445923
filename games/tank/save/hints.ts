import { UserStore } from './UserStore.ts';

/** Whether the player is still to be told how he takes cover: once, and once more after a defeat. */
export function isCoverHintDue(): boolean {
  return UserStore.getUserData('coverHints') < (UserStore.getUserData('hasLost') ? 2 : 1);
}

/** He has read it. */
export function keepCoverHint(): void {
  UserStore.setUserData('coverHints', UserStore.getUserData('coverHints') + 1);
  UserStore.saveData();
}

export function keepDefeat(): void {
  if (UserStore.getUserData('hasLost')) return;
  UserStore.setUserData('hasLost', true);
  UserStore.saveData();
}
