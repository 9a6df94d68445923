import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import type { NodeConfig } from '../../scene/NodeConfig.ts';

// Ways to put things into a level. The player stands at 0 and looks along +z; the left of the screen is +x.

/** One thing, or several that belong together. */
export type Thing = NodeConfig;

export interface More {
  /** Height over the road. */
  y?: number;
  /** Degrees that it is turned to its right; everything looks at the player by itself. */
  turned?: number;
}

const text = (...numbers: number[]) => numbers.map((number) => Number(number.toFixed(3))).join();

/** People look to their +z; in a level they look at the player. */
const PEOPLE: readonly PrefabName[] = ['Agent', 'Terriest', 'man', 'Coah', 'Ninja', 'Woman', 'Cop'];

/** A prefab at a place. The game finds many things by their names, so it keeps that of its prefab. */
export function put(prefab: PrefabName, x: number, z: number, { y = 0, turned = 0 }: More = {}): Thing {
  const yaw = turned + (PEOPLE.includes(prefab) ? 180 : 0);
  const transform = { position: text(x, y, z), ...(yaw && { euler: text(0, yaw, 0) }) };
  return { name: prefab, prefabName: prefab, transform };
}
