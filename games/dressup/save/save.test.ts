import { beforeEach, describe, expect, it } from 'vitest';
import { storage } from '../../../engine/storage.ts';
import { LevelData } from '../tables/LevelData.ts';
import { GameManager } from './GameManager.ts';
import { newRecord } from './record.ts';
import { acquire, owns } from './wares.ts';

const KEY = 'mmCloth_tev';
let game: GameManager;

/** Opens the page anew with that text in the storage. */
function visit(text?: string): void {
  if (text === undefined) storage.remove(KEY);
  else storage.set(KEY, text);
  Object.assign(GameManager, { ins: undefined });
  game = GameManager.getIns();
}

beforeEach(() => visit());

describe('the record', () => {
  it.each([
    ['nothing', undefined],
    ['an empty text', ''],
    ['half a record', '{"gold":20'],
    ['null', 'null'],
    ['a number', '7'],
  ])('reads as new where there is %s', (_, text) => {
    visit(text);
    expect(game.gameInfo).toEqual(newRecord());
  });

  it('fills what an older version lacks, and keeps empty lists and what a newer one has written', () => {
    visit(JSON.stringify({ color: [], special: null, gold: 'much', music: false, future: 1 }));
    expect(game.gameInfo).toEqual({ ...newRecord(), color: [], music: false, future: 1 });
  });

  it('keeps at once what is gained, each thing once', () => {
    acquire('special', 4);
    acquire('special', 4);
    visit(storage.get(KEY)!);
    expect(game.gameInfo.special).toEqual([4]);
    expect([owns('special', 4), owns('color', 4)]).toEqual([true, false]);
  });

  it('begins anew on the next visit when it was cleared', () => {
    game.gameInfo.gold = 500;
    game.setStorage();
    game.clearStorage();
    visit(storage.get(KEY)!);
    expect(game.gameInfo.gold).toBe(0);
  });
});

describe('the next level', () => {
  it.each([
    ['the first, for a newcomer', [], 0, 0],
    ['the first gap, whatever is done behind it', [2, 0, 3], 1, 1],
    ['a gap that was kept as nothing', [2, null, 3], 1, 1],
    ['the table from its beginning, when all was done', LevelData.map(() => 3), LevelData.length, 0],
  ])('is %s', (_, completeness, realLevel, row) => {
    visit(JSON.stringify({ completeness }));
    expect(game.nextLevel).toBe(realLevel);
    expect([game.getLevel(), game.realLevel, game.level]).toEqual([row, realLevel, row]);
  });

  it('can be asked for without leaving the level that is played', () => {
    const again = LevelData.length + 4;
    game.toLevel(again);
    expect(game.nextLevel).toBe(0);
    expect([game.realLevel, game.level]).toEqual([again, 4]);
  });
});
