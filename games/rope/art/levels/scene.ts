import type { NodeConfig } from '../../scene/NodeConfig.ts';
import type { LevelRow } from '../../tables/rows.ts';
import { CAMERA, SUN } from '../places/camera.ts';
import { CHEST_INKS, CHEST_PLACES } from '../places/treasure.ts';
import { LEVELS, type PlaceName } from './levels.ts';
import { put } from './things.ts';

/** What each place is built of. */
const PLACES: Record<PlaceName, NodeConfig[]> = {
  Street: [put('CityScenePlan', 0, 0), put('Sky', 0, 0)],
  Forest: [put('ForestScenePlan', 0, 0), put('Sky', 0, 0)],
};

/** Far below nobody sees a thing. */
const AWAY = '0,-60,0';

/** Chests in different colours: all but one of a chest's colours are put away. */
function chests(): NodeConfig[] {
  return CHEST_PLACES.map(([x, y, z], own) => {
    const others = CHEST_INKS.map((_, index) => index).filter((index) => index !== own);
    const child = others.map((index) => ({ index, transform: { position: AWAY } }));
    return { ...put('TreasureBox', x, z, { y, turned: x * 7 }), prefabDiffer: { child } };
  });
}

/** The shop stands where the camera flies to. */
const SHOP_Z = 47;

/** The scene file: everything that the game builds by name. */
export function sceneNodes(): NodeConfig[] {
  return [
    { name: 'camera', transform: { position: CAMERA.at.join(), euler: CAMERA.turned.join() } },
    { name: 'light', transform: { euler: SUN.join() } },
    { name: 'Hand', child: [put('Player', 0, 0), put('CameraRoot', 0, 0)] },
    { name: 'TreasureBox', child: [put('TreasureBoxPlan', 0, 0), ...chests()] },
    { name: 'Shop', child: [put('Stand_Shop', 0, SHOP_Z)] },
    ...Object.entries(PLACES).map(([name, child]) => ({ name, child })),
    ...LEVELS.flatMap(({ things, again }, at) => [
      { name: `Level_${at + 1}`, child: things },
      ...(again ? [{ name: `Level_${at + 1}_again`, child: again }] : []),
    ]),
  ];
}

export const levelRows = (): LevelRow[] => LEVELS.map(({ place }, at) => ({ level: at + 1, env: place }));
