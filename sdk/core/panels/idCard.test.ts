/*
 * Tries checkIdCard on both forms of number, valid and spoiled.
 */
import { expect, test } from 'vitest';
import { checkIdCard } from './idCard.ts';

// For the first number the weighted sum is 156, and 156 % 11 = 2 picks X from CHECKS; hence the 1
// in the third row fails.
test.each([
  ['11010119900307002X', true, 'with the right check character'],
  ['11010119900307002x', true, 'in small letters'],
  ['110101199003070021', false, 'with a wrong check character'],
  ['110101960229001', true, 'of the old form, born on a leap day'],
  ['110101990229001', false, 'of the old form, on a day that never was'],
  ['110101991301001', false, 'of the old form, in month 13'],
  ['100101199003070021', false, 'from nowhere'],
  ['1101011990030700', false, 'that is too short'],
  ['', false, 'that is empty'],
])('%s is %s: a number %s', (number, valid) => {
  expect(checkIdCard(number)).toBe(valid);
});
