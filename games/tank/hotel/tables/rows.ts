import type { BuildRow } from '../facilities/Facility.ts';
import type { OfferType, Reward } from '../facilities/offers.ts';

// Rows of the hotel's tables. Lists begin with the first step that can be bought, if nothing else is said.

type Events = readonly string[];

export interface ZoneRow extends BuildRow {
  /** What unlocking would cost; wings are unlocked by stars. */
  unlockCost: readonly [kind: number, gold: number];
}
export interface RoomRow extends BuildRow {
  upgradeCost: readonly number[];
  upgradeEvent: readonly Events[];
  upgradeReward: readonly Reward[];
  /** What comes on top when the third look is chosen. */
  upgradeBuff: Reward;
  /** Price of a stay, by the room's level. */
  useValue: readonly number[];
}
export interface ToiletRow extends BuildRow {
  useValue: number;
  /** Coins on top of each other (sic). */
  moenyPileMax: number;
}
export interface CleanRow extends BuildRow {
  upgradeCost: readonly number[];
  upgradeEvent: readonly Events[];
  upgradeReward: readonly Reward[];
  /** How much dirt a cleaner takes off in a frame, by his level. */
  workSpeed: readonly number[];
  /** From the second cleaner on: the first comes with the post. */
  employValues: readonly number[];
  employEvent: readonly Events[];
  employReward: readonly Reward[];
}
export interface EmployRow {
  employValues: readonly number[];
  employEvent: readonly Events[];
  employReward: readonly Reward[];
}
/** Whoever is hired there may bring nothing. */
export interface StoreroomRow extends Omit<EmployRow, 'employReward'> {
  employReward?: readonly Reward[];
}
export interface ReceptionRow extends EmployRow {
  moenyPileMax: number;
}
export interface ParkingRow extends BuildRow, EmployRow {
  moenyPileMax: number;
  useValue: number;
}
export interface EventRow {
  type: OfferType;
  targetId: string;
  /** 1: the camera goes there and back. */
  camera: 0 | 1;
}

export interface HotelTables {
  zoneData: Record<string, ZoneRow>;
  roomData: Record<string, RoomRow>;
  toiletData: Record<string, ToiletRow>;
  cleanData: Record<string, CleanRow>;
  receptionData: Record<string, ReceptionRow>;
  parkingData: Record<string, ParkingRow>;
  storeroomData: Record<string, StoreroomRow>;
  eventData: Record<string, EventRow>;
}
