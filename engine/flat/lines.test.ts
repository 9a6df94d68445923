/*
 * Checks where a text is broken when a line holds 8 units, which is four Chinese characters or
 * eight letters.
 */
import { expect, test } from 'vitest';
import { breakLines } from './lines.ts';

/** Letters are half as wide as Chinese characters. */
const measure = (text: string) => [...text].reduce((sum, letter) => sum + (letter < '\u0100' ? 1 : 2), 0);

// In `每月200元不能超` the first line reaches 4 + 3 = 7, and `元` would make it 9, so it moves down.
test.each([
  ['between characters', '玩家可以自由选择角色', '玩家可以\n自由选择\n角色'],
  ['not before a full stop', '玩家可以。', '玩家可\n以。'],
  ['not after an opening bracket', '玩家可（以）玩', '玩家可\n（以）玩'],
  ['not inside a number', '每月200元不能超', '每月200\n元不能超'],
  ['not after the number of a paragraph', '1. 玩法简单', '1. 玩法\n简单'],
  ['inside a word that no line could hold', 'abcdefghijk', 'abcdefgh\nijk'],
  ['where the text itself has a new line', '玩家\n\n可以', '玩家\n\n可以'],
])('lines break %s', (_, text, lines) => {
  expect(breakLines(text, 8, measure)).toBe(lines);
});
