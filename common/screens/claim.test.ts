import { expect, it } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { markVideo, showPrice } from './claim.ts';
import { MomentaryOffer } from './MomentaryOffer.ts';

it('a button shows no video mark as long as its offer is paid for, and its words in the middle', () => {
  const [button, mark, words] = [new Node2D(), new Node2D(), new Node2D()];
  Object.assign(mark, { name: 'video', x: 100 });
  Object.assign(words, { name: 'title', x: 180 });
  button.addChild(mark, words);
  const ride = new MomentaryOffer('test.ride');
  const shown = () => [mark.visible, words.x];
  markVideo(button, 'video', ride);
  expect(shown()).toEqual([true, 180]);
  ride.payAhead();
  showPrice(button, 'video', ride);
  expect(shown()).toEqual([false, 140]);
  ride.use();
  showPrice(button, 'video', ride);
  expect(shown()).toEqual([true, 180]);
});
