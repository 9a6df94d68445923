/*
 * Takes the page through its start step by step, and each await holds back what follows: the hotel
 * is opened only when its files are loaded and its screens are open.
 */
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../../common/start/openGame.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { GameConfig } from '../../start/GameConfig.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { Screens } from '../screens/Screens.ts';
import { HOTEL_ATLASES, mountHotel } from './folders.ts';
import { loadHotel, openHotel } from './openHotel.ts';

const BACKGROUND = '#9ddf6e';

/** From the page's first moment to the player in his lobby. */
export async function startHotel(): Promise<HotelDirector> {
  const { width, height } = GameConfig;
  // Has to come before loading: a table is asked for as First/JsonDatas/roomData.json, and only
  // the mount leads that to hotel/First/JsonDatas/roomData.json.
  mountHotel();
  await openGame({ game: 'tank', width, height, background: BACKGROUND });
  ScreenScript.click = () => SoundPlayer.playSound('Btn');
  await Promise.all([loader.atlases(HOTEL_ATLASES), loadHotel()]);
  const screens = new Screens();
  await screens.open();
  SoundPlayer.playMusic('hotel/lobby');
  return openHotel(screens);
}
