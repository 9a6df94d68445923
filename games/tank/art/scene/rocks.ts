import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Land } from '../land/Land.ts';
import type { Level } from '../levels/Level.ts';
import { drawRock } from '../things/yard.ts';

/** What of a rock stops shells, at its usual size. */
const STONE: { at: Triple; size: Triple } = { at: [0, 0.5, 0], size: [1.7, 1, 1.3] };

/** Draws a level's rocks, and lets shells meet them: the names tell those of enemies that they end here. */
export function makeRocks({ rocks = [], place }: Level, land: Land): Object3D[] {
  const { high = 0 } = place;
  const stones = rocks.map(([x, z, size]) => {
    land.things.at([x, high, z], [0, 0, 0], size, () => drawRock(land.things, place.rock));
    const stone = withExtras(node('stone'), { collider: { shape: 'box', ...STONE } });
    const rock = node('rock_a', [x, high, z], stone);
    rock.scale.setScalar(size);
    return rock;
  });
  return stones.length > 0 ? [node('Rocks', [0, 0, 0], ...stones)] : [];
}
