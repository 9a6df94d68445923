import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import type { Spot } from '../plan/Spot.ts';
import { group, spot, trigger } from './places.ts';

/** Coins lie in rows of three, so far apart. */
const APART = 0.37;
const WIDE = 3;
/** Half of a coin's height: it lies on the floor. */
const COIN = 0.1;

/** Where gold heaps up, and where the player fetches it. */
export function makePile(at: Spot, name: string): Object3D {
  const slots = Array.from({ length: WIDE ** 2 }, (_, nth) => {
    const place = (along: number) => (along - (WIDE - 1) / 2) * APART;
    const slot = node(`slot${nth}`, [place(nth % WIDE), COIN, place(Math.floor(nth / WIDE))]);
    slot.rotation.y = nth * 0.7;
    return slot;
  });
  return group(
    'moneyRoot',
    spot('middle', at, group('target')),
    spot('pileRoot', at, ...slots),
    trigger(name, [...at, 1.3, 1.3]),
  );
}
