/*
 * Loading is kept apart from opening. loadHotel waits for the tables, the scene and the library
 * together; openHotel then builds the world without waiting for anything. So loadHotel has to be
 * finished before openHotel takes the scene and the library by the same names.
 */
import { loader } from '../../../../engine/load/loader.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { makePrefab, takeScene } from '../../../../engine/world/prefabs.ts';
import { showWorld } from '../../../../engine/world/World.ts';
import { LIBRARY, SCENE } from '../art/library/files.ts';
import { HotelDirector } from '../HotelDirector.ts';
import { sceneOf } from '../outside/HotelScene.ts';
import type { HotelScreens } from '../outside/HotelScreens.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';

/** Brings all that the hotel needs before it can open. */
export async function loadHotel(): Promise<void> {
  await Promise.all([ConfigTables.loadConfig(), loader.load([SCENE, LIBRARY], { needed: true })]);
}

/** Opens the hotel as the record knows it. */
export function openHotel(screens: HotelScreens): HotelDirector {
  const world = takeScene(SCENE);
  showWorld(world);
  // The director is given its scene and screens as it is added, before open() runs.
  const hotel = addScript(world, HotelDirector, { scene: sceneOf(world, makePrefab(LIBRARY)), screens });
  hotel.open();
  return hotel;
}
