import type { HotelDirector } from '../HotelDirector.ts';
import type { GameGuides } from './GameGuides.ts';

/** A guide, told from beginning to end. Each `yield` lets a frame pass. */
export type Guide = (guides: GameGuides, hotel: HotelDirector) => Generator<void, void>;

/** The guides by their places in the record. */
export enum Lesson {
  /** All are done. */
  None = -1,
  /** How a guest arrives and is served. */
  CheckIn = 0,
  /** How the first helper comes. */
  Employ = 1,
  BuildRoom = 2,
}

/** The picture that sends the player to the gold at the desk. */
export const FETCH_GOLD = 5;

/** States that others ask for, or end. */
export const WAITS_FOR_RECEPTION = 80;
export const RECEIVED = 90;
export const WAITS_FOR_PILE = 150;
export const PILE_COLLECTED = 160;
export const WAITS_FOR_BUILDING = 100;
