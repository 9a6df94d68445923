import { UserStore } from './UserStore.ts';

/** Whether the player is still to be told how he takes cover: once, and after each defeat, until he has done it. */
export const isCoverHintDue = (): boolean =>
  !UserStore.getUserData('takesCover') && UserStore.getUserData('coverHints') === 0;

/** It was there long enough to be read. */
export function keepCoverHint(): void {
  UserStore.setUserData('coverHints', UserStore.getUserData('coverHints') + 1);
  UserStore.saveData();
}

/** He has taken cover as he was told. */
export function keepCover(): void {
  UserStore.setUserData('takesCover', true);
  UserStore.saveData();
}

export function keepDefeat(): void {
  if (UserStore.getUserData('coverHints') === 0) return;
  UserStore.setUserData('coverHints', 0);
  UserStore.saveData();
}
