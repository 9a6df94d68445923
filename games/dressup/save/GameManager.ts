import { storage } from '../../../engine/storage.ts';
import { EventManager } from '../events/EventManager.ts';
import { LevelData, type LevelInfo } from '../tables/LevelData.ts';
import type { MysteryStep } from './mystery.ts';
import { type GameInfo, readRecord } from './record.ts';
import type { Ware } from './wares.ts';

/** Something that the target shows. */
export interface Wish {
  ware: Ware;
  isMet: boolean;
}

const KEY = 'mmCloth_tev';

/** What the player has reached and owns, and the level that is played. */
export class GameManager {
  private static ins: GameManager | undefined;

  static getIns(): GameManager {
    GameManager.ins ??= new GameManager();
    return GameManager.ins;
  }

  /** No level has been set up yet since the page was opened. */
  isFirst = true;
  readonly maxLevel = LevelData.length;
  /** The level that is played, counted from 0 and on when the table begins anew; and its row there. */
  realLevel = 0;
  level = 0;
  levelInfo: LevelInfo = { ...LevelData[0]! };
  /** Points of the running attempt. */
  score = 0;
  /** What the finished run was to have, and whether it has. */
  wishes: readonly Wish[] = [];
  /** The garment of a custom level, or 0: there the player colours it as she likes. */
  specialLevel = 0;
  /** The level is played on trial, for a video. */
  isTrail = false;
  /** What the level has done for the mystery garment, once it was made and kept. */
  mystery: MysteryStep | null = null;
  /** A finger is down on the scene. */
  isMouseDown = false;

  private record: GameInfo | undefined;

  /** The record. Whoever changes it calls `setStorage`. */
  get gameInfo(): GameInfo {
    this.record ??= readRecord(storage.get(KEY));
    return this.record;
  }

  /** The look is won: with one point or more. */
  get isWon(): boolean {
    return this.score > 0;
  }

  /** The first level that is not done, counted from 0. */
  get nextLevel(): number {
    const { completeness } = this.gameInfo;
    const next = completeness.findIndex((points) => !points);
    return next < 0 ? completeness.length : next;
  }

  /** Makes the first level that is not done the current one, and answers with its row in the table. */
  getLevel(): number {
    this.toLevel(this.nextLevel);
    // Phones and tests wait for this line: the level stands.
    console.log('getLevelgetLevel', this.level);
    return this.level;
  }

  /** Makes a level the current one; its number counts from 0. */
  toLevel(number: number): void {
    this.realLevel = number;
    this.level = number % this.maxLevel;
  }

  /** Keeps the record, and tells whoever shows what the player owns. */
  setStorage(): void {
    storage.set(KEY, JSON.stringify(this.gameInfo));
    EventManager.getIns().emit('kept');
  }

  /** Lets the next visit begin anew. Pledged. */
  clearStorage(): void {
    storage.set(KEY, '');
  }
}
