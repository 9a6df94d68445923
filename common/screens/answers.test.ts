import { expect, test } from 'vitest';
import { answerOnce } from './answers.ts';

test.each([
  ['counts once', true, undefined, [true, false]],
  ['does not count when nobody waits for it any more', false, undefined, [false, false]],
  ['does not count when nothing came of it', true, false, [false, false]],
])('an answer %s', (_, isWanted, outcome, counted) => {
  const answer = answerOnce(
    () => isWanted,
    () => outcome,
  );
  expect([answer(), answer()]).toEqual(counted);
});
