import { expect, it } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { AboutMove } from './AboutMove.ts';
import { Utils } from './Utils.ts';

/** A row of black and white pixels in pairs, of which one counts. */
const row = (samples: string) =>
  new Uint8Array([...samples].flatMap((sample) => Array(8).fill(sample === 'x' ? 255 : 0)));

it.each([
  ['xxxx....', 'xxxx....', 100],
  ['xxxx....', 'xx......', 50],
  ['xxxx....', 'xxxxx...', 75],
  ['xxxx....', 'xxxxxxxx', 0],
  ['........', 'x.......', 0],
  ['........', '........', 100],
])('finds %s in %s to %i per cent', (wanted, there, share) => {
  expect(Utils.pixelsContrast(row(wanted), row(there), 16, 1)).toBe(share);
});

it('draws the line between dark and bright at the mean, unless told where', () => {
  const greys = new Uint8Array([10, 20, 90].flatMap((grey) => Array(8).fill(grey)));
  expect([...Utils.pixelsToBinary(greys)]).toEqual([0, 0, 1]);
  expect([...Utils.pixelsToBinary(greys, 20)]).toEqual([0, 1, 1]);
});

it('slides a node to either end and back', () => {
  const node = stage.addChild(new Node2D());
  addScript(node, AboutMove);
  clock.step(42);
  expect(node.x).toBe(336);
  clock.step(84);
  expect(node.x).toBe(0);
  node.visible = false;
  clock.step(10);
  expect(node.x).toBe(0);
  node.destroy();
});
