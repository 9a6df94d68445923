import type { UserData } from '../../save/defaults.ts';
import { UserStore } from '../../save/UserStore.ts';

/** What is kept of a facility. Each kind has some of the fields. */
export interface FacilitySaveEntry {
  selfId?: string;
  /** 0 until it is built. */
  levelValue?: number;
  /** The look that was chosen for a room. */
  styleValue?: number;
  /** 1 while a wing is locked. */
  lockState?: number;
  /** Of each offer: 0 none, 1 open, −1 paid; and what is left to pay, or −1. */
  buildState?: number;
  buildValue?: number;
  upgradeState?: number;
  upgradeValue?: number;
  employState?: number;
  employValue?: number;
  /** Cleaners at a post, and how far it has been allowed to grow. */
  cleanerCount?: number;
  cleanerMax?: number;
  levelMax?: number;
  waiterCount?: number;
  parkingManCount?: number;
  /** The storeroom: whether it is open, and whom it has hired. */
  selfState?: number;
  npcState?: number;
  npcnum?: number;
  guyongnum?: number;
}

/** Where the record keeps facilities: lists by their id, and single ones. */
export type FacilityKey =
  'zoneDatas' | 'roomDatas' | 'toiletDatas' | 'cleanDatas' | 'receptionData' | 'parkingData' | 'storeData';

export function entryOf(key: FacilityKey, id: string): FacilitySaveEntry {
  const kept: FacilitySaveEntry | FacilitySaveEntry[] = UserStore.getUserData(key);
  if (!Array.isArray(kept)) return kept;
  return kept.find(({ selfId }) => selfId === id) ?? { selfId: id };
}

/** Changes what is known of a facility. `UserStore.saveData` keeps it. */
export function changeEntry(key: FacilityKey, id: string, change: FacilitySaveEntry): void {
  const kept: FacilitySaveEntry | FacilitySaveEntry[] = UserStore.getUserData(key);
  const before = entryOf(key, id);
  const after = { ...before, ...change };
  const changed = Array.isArray(kept) ? kept.map((entry) => (entry === before ? after : entry)) : after;
  // A list may come from a time when the hotel had fewer rooms.
  if (Array.isArray(changed) && !changed.includes(after)) changed.push(after);
  UserStore.setUserData(key, changed as UserData[FacilityKey]);
}
