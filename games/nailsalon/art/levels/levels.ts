/*
 * Lists the customers' hands as plain data; the order of the entries is the order of the levels.
 * Longer entries are put together from two spread objects, whose keys don't overlap, so the split
 * changes nothing in the result. Three things hold throughout and should be kept when an entry is
 * added: a sheet is given exactly where the work has a sticker, each kind named in alike also
 * occurs in the work of the same entry, and no finger stands in both work and alike.
 */
import { type Level, ornament, picture, sticker } from './Level.ts';

/**
 * Fingers count from 1, the thumb, to 5. In alike the names need their square brackets: [THUMB]
 * gives the key 1, while a bare THUMB would make a key of that very word. So in 'rainbow hearts'
 * the work is sticker(3, 1) for the middle finger, and alike becomes an object with 'sticker'
 * under 1 and under 5, for the thumb and the little finger. The order inside work isn't that of
 * the hand: 'tea with the bear' has the middle finger before the index finger.
 */
const [THUMB, INDEX, MIDDLE, RING, LITTLE] = [1, 2, 3, 4, 5] as const;

/**
 * All levels, in their order. The first is two steps long; those after it bring one idea each. From 25 on they
 * are offered as special customers: the last are the showpieces.
 */
export const LEVELS: Level[] = [
  { name: 'fresh coral', shape: 'fang', cut: true, polish: 6 },
  { name: 'round lilac', shape: 'yuan', cut: true, polish: 4 },
  { name: 'first bow', shape: 'fang', polish: 1, work: [ornament(MIDDLE, 1)] },
  { name: 'a heart to paint', shape: 'fang', cut: true, polish: 3, work: [picture(MIDDLE, 1)] },
  {
    ...{ name: 'rainbow hearts', shape: 'fang', polish: 4, sheet: 1 },
    ...{ work: [sticker(MIDDLE, 1)], alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' } },
  },
  { name: 'pointed sky', shape: 'jian', cut: true, polish: 8, work: [ornament(RING, 6)] },
  {
    ...{ name: 'strawberry cream', shape: 'yuan', polish: 2 },
    ...{ work: [picture(MIDDLE, 3)], alike: { [RING]: 'picture' } },
  },
  { name: 'kitten', shape: 'yuan', cut: true, polish: 5, work: [picture(INDEX, 4)] },
  {
    ...{ name: 'daisy field', shape: 'fang', polish: 6 },
    ...{ work: [picture(MIDDLE, 5), ornament(RING, 3)], alike: { [THUMB]: 'ornament' } },
  },
  {
    ...{ name: 'sunset stars', shape: 'yuan', polish: 3, sheet: 2 },
    ...{ work: [sticker(INDEX, 2)], alike: { [RING]: 'sticker' } },
  },
  { name: 'slanted mint', shape: 'xieR', cut: true, polish: 5, work: [ornament(MIDDLE, 2)] },
  {
    ...{ name: 'cherry season', shape: 'fang', cut: true, polish: 2 },
    ...{ work: [picture(MIDDLE, 8)], alike: { [THUMB]: 'picture', [LITTLE]: 'picture' } },
  },
  {
    ...{ name: 'gold leopard', shape: 'jian', polish: 7, sheet: 4 },
    ...{ work: [sticker(MIDDLE, 3)], alike: { [INDEX]: 'sticker', [RING]: 'sticker' } },
  },
  { name: 'little princess', shape: 'yuan', polish: 4, work: [ornament(MIDDLE, 4), ornament(RING, 2)] },
  {
    ...{ name: 'ladybird leaf', shape: 'yuan', polish: 5 },
    ...{ work: [picture(INDEX, 9), ornament(MIDDLE, 3)], alike: { [LITTLE]: 'ornament' } },
  },
  {
    ...{ name: 'sea waves', shape: 'fang', cut: true, polish: 8, sheet: 5 },
    ...{ work: [sticker(MIDDLE, 7)], alike: { [THUMB]: 'sticker', [RING]: 'sticker' } },
  },
  {
    ...{ name: 'bakery', shape: 'yuan', polish: 4 },
    ...{ work: [picture(MIDDLE, 10), ornament(INDEX, 1)], alike: { [LITTLE]: 'ornament' } },
  },
  {
    ...{ name: 'slanted lilac', shape: 'xieL', polish: 9, sheet: 3 },
    ...{ work: [sticker(RING, 2)], alike: { [THUMB]: 'sticker' } },
  },
  {
    ...{ name: 'butterfly garden', shape: 'fang', polish: 13 },
    ...{ work: [picture(MIDDLE, 6), ornament(RING, 5)], alike: { [THUMB]: 'ornament' } },
  },
  {
    ...{ name: 'zebra gold', shape: 'jian', polish: 2, sheet: 4 },
    ...{ work: [sticker(INDEX, 4), ornament(MIDDLE, 6)], alike: { [LITTLE]: 'sticker' } },
  },
  {
    ...{ name: 'bunny love', shape: 'yuan', polish: 9 },
    ...{ work: [picture(MIDDLE, 11), ornament(RING, 2)], alike: { [THUMB]: 'ornament' } },
  },
  {
    ...{
      name: 'star night',
      shape: 'fang',
      cut: true,
      polish: 12,
      work: [picture(MIDDLE, 7), ornament(INDEX, 6)],
    },
    alike: { [LITTLE]: 'picture' },
  },
  {
    ...{ name: 'rose bubbles', shape: 'yuan', polish: 11, sheet: 6 },
    ...{ work: [sticker(MIDDLE, 8), ornament(RING, 7)], alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' } },
  },
  {
    ...{ name: 'tea with the bear', shape: 'yuan', polish: 7 },
    ...{ work: [ornament(MIDDLE, 7), picture(INDEX, 1)], alike: { [RING]: 'picture' } },
  },
  {
    ...{ name: 'rainbow day', shape: 'yuan', polish: 8, sheet: 1 },
    ...{ work: [picture(MIDDLE, 2), sticker(INDEX, 7)], alike: { [RING]: 'sticker', [THUMB]: 'sticker' } },
  },
  {
    ...{ name: 'mermaid', shape: 'jian', polish: 13, sheet: 5 },
    ...{ work: [sticker(MIDDLE, 9), ornament(RING, 6)], alike: { [INDEX]: 'sticker', [LITTLE]: 'sticker' } },
  },
  {
    ...{ name: 'fruit salad', shape: 'fang', polish: 2 },
    ...{ work: [picture(INDEX, 3), picture(MIDDLE, 8), ornament(RING, 3)], alike: { [LITTLE]: 'ornament' } },
  },
  {
    ...{ name: 'lightning', shape: 'xieR', polish: 10, sheet: 6 },
    ...{ work: [sticker(MIDDLE, 6), ornament(INDEX, 6)], alike: { [THUMB]: 'sticker', [RING]: 'sticker' } },
  },
  {
    ...{ name: 'cat café', shape: 'yuan', polish: 3 },
    ...{ work: [picture(MIDDLE, 4), picture(RING, 10)], alike: { [INDEX]: 'picture' } },
  },
  {
    ...{ name: 'autumn leaves', shape: 'yuan', polish: 1, sheet: 4 },
    ...{ work: [sticker(INDEX, 10), ornament(MIDDLE, 3)], alike: { [RING]: 'sticker', [LITTLE]: 'sticker' } },
  },
  {
    ...{ name: 'ballet', shape: 'yuan', polish: 11, sheet: 6 },
    ...{ work: [ornament(MIDDLE, 1), sticker(RING, 1)], alike: { [INDEX]: 'sticker', [THUMB]: 'ornament' } },
  },
  {
    ...{ name: 'spring parade', shape: 'fang', polish: 5, sheet: 5 },
    ...{ work: [picture(MIDDLE, 9), sticker(INDEX, 5)], alike: { [RING]: 'sticker', [LITTLE]: 'picture' } },
  },
  {
    ...{ name: 'disco', shape: 'xieL', polish: 12, sheet: 2 },
    ...{ work: [sticker(MIDDLE, 8), ornament(RING, 6)], alike: { [INDEX]: 'sticker', [THUMB]: 'sticker' } },
  },
  {
    ...{ name: 'birthday', shape: 'yuan', polish: 4, sheet: 1 },
    ...{ work: [picture(MIDDLE, 10), sticker(INDEX, 2), ornament(RING, 1)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' },
  },
  {
    ...{ name: 'enchanted wood', shape: 'jian', polish: 13, sheet: 5 },
    ...{ work: [picture(INDEX, 6), sticker(MIDDLE, 10), ornament(RING, 5)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' },
  },
  {
    ...{ name: 'wild gold', shape: 'jian', polish: 1, sheet: 3 },
    ...{ work: [sticker(INDEX, 3), ornament(MIDDLE, 4), sticker(RING, 4)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'ornament' },
  },
  {
    ...{ name: 'moon and stars', shape: 'yuan', polish: 12, sheet: 2 },
    ...{ work: [picture(MIDDLE, 7), sticker(RING, 2), ornament(INDEX, 6)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' },
  },
  {
    ...{ name: 'unicorn', shape: 'jian', polish: 9, sheet: 1 },
    ...{ work: [picture(MIDDLE, 2), sticker(INDEX, 1), ornament(RING, 2)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' },
  },
  {
    ...{ name: 'royal wedding', shape: 'yuan', polish: 11, sheet: 4 },
    ...{ work: [ornament(MIDDLE, 4), sticker(INDEX, 5), ornament(RING, 2)] },
    alike: { [THUMB]: 'sticker', [LITTLE]: 'sticker' },
  },
  {
    ...{ name: 'sweet heart', shape: 'yuan', polish: 4, sheet: 6 },
    ...{ work: [picture(INDEX, 1), ornament(MIDDLE, 3), picture(RING, 10), sticker(LITTLE, 1)] },
    alike: { [THUMB]: 'sticker' },
  },
];
