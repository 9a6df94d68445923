import { loader } from '../../../../engine/load/loader.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { makePrefab, takeScene } from '../../../../engine/world/prefabs.ts';
import { endWorld, showWorld } from '../../../../engine/world/World.ts';
import { LIBRARY, SCENE } from '../art/library/files.ts';
import { HotelDirector } from '../HotelDirector.ts';
import { sceneOf } from '../outside/HotelScene.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { QuietScreens } from './QuietScreens.ts';

/** A hotel that runs without anything to be seen over it. */
export interface TestHotel {
  hotel: HotelDirector;
  screens: QuietScreens;
  end(): void;
}

/** Brings the files of the hotel. */
export async function loadHotel(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/hotel/' }));
  await Promise.all([ConfigTables.loadConfig(), loader.load([SCENE, LIBRARY])]);
}

/** Opens the hotel that the record knows. */
export function openHotel(): TestHotel {
  const world = takeScene(SCENE);
  showWorld(world);
  const screens = new QuietScreens();
  const hotel = addScript(world, HotelDirector, { scene: sceneOf(world, makePrefab(LIBRARY)), screens });
  hotel.open();
  return { hotel, screens, end: () => endWorld(world) };
}
