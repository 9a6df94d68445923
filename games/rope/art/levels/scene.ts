import type { NodeConfig } from '../../scene/NodeConfig.ts';
import type { LevelRow } from '../../tables/rows.ts';
import { CAMERA, SUN } from '../places/camera.ts';
import { LEVELS, type PlaceName } from './levels.ts';
import { put } from './things.ts';

/** What each place is built of. */
const PLACES: Record<PlaceName, NodeConfig[]> = {
  Street: [put('CityScenePlan', 0, 0), put('Sky', 0, 0)],
  Forest: [put('ForestScenePlan', 0, 0), put('Sky', 0, 0)],
};

/** The scene file: everything that the game builds by name. */
export function sceneNodes(): NodeConfig[] {
  return [
    { name: 'camera', transform: { position: CAMERA.at.join(), euler: CAMERA.turned.join() } },
    { name: 'light', transform: { euler: SUN.join() } },
    { name: 'Hand', child: [put('Player', 0, 0), put('CameraRoot', 0, 0)] },
    ...Object.entries(PLACES).map(([name, child]) => ({ name, child })),
    ...LEVELS.map(({ things }, at) => ({ name: `Level_${at + 1}`, child: things })),
  ];
}

export const levelRows = (): LevelRow[] => LEVELS.map(({ place }, at) => ({ level: at + 1, env: place }));
