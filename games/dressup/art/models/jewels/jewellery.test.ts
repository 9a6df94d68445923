import { Mesh } from 'three';
import { expect, it } from 'vitest';
import { oddOnes, sizeOf } from '../../../../../common/testing/oddOnes.ts';
import { JEWEL_NAMES } from '../../../tables/choices.ts';
import { makeJewel } from './jewellery.ts';

it('is all of a size that she can wear', () => {
  const sizes = JEWEL_NAMES.map((name, at) => [name, sizeOf(new Mesh(makeJewel(at + 1).geometry()))]);
  expect(oddOnes(Object.fromEntries(sizes))).toEqual([]);
});
