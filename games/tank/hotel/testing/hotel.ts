import type { Object3D, PerspectiveCamera } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { endWorld, showWorld, type World } from '../../../../engine/world/World.ts';
import { HotelDirector } from '../HotelDirector.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { TABLES } from '../tables/tables.ts';
import { plainHotel, plainModels } from './plainHotel.ts';
import { QuietScreens } from './QuietScreens.ts';

/** A hotel that runs without anything to be seen over it. */
export interface TestHotel {
  hotel: HotelDirector;
  screens: QuietScreens;
  end(): void;
}

/** Opens the hotel that the record knows. */
export function openHotel(): TestHotel {
  Object.assign(ConfigTables, TABLES);
  const world = plainHotel();
  showWorld(world);
  const screens = new QuietScreens();
  const hotel = addScript(world, HotelDirector, { scene: sceneOf(world, plainModels()), screens });
  hotel.open();
  return { hotel, screens, end: () => endWorld(world) };
}

function sceneOf(world: World, models: Object3D) {
  const cameraRoot = childNamed<Object3D>(world, 'Camera')!;
  const mainCameraNodeEulerX = childNamed(cameraRoot, 'Camera')!;
  const mainCamera = childNamed(
    childNamed(mainCameraNodeEulerX, 'Main Camera')!,
    'Main Camera',
  ) as PerspectiveCamera;
  return { models, cameraRoot, mainCameraNodeEulerX, mainCamera };
}
