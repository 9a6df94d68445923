import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { loader } from '../../../engine/load/loader.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { GameConfig } from '../start/GameConfig.ts';
import { Screens } from './screens/Screens.ts';
import { HOTEL_ATLASES, mountHotel } from './start/folders.ts';
import { loadHotel, openHotel } from './start/openHotel.ts';

// The hotel by itself, for developers. `?speed=4` lets time run faster, `?new` begins with an empty record.

const { width, height } = GameConfig;
const wishes = new URLSearchParams(location.search);

mountHotel();
await openGame({ game: 'tank', width, height, background: '#9ddf6e' });
await Promise.all([loader.atlases(HOTEL_ATLASES), loadHotel()]);
ScreenScript.click = () => SoundPlayer.playSound('Btn');
if (!wishes.has('new')) UserStore.getData();
const screens = new Screens();
await screens.open();
Object.assign(globalThis, { hotel: openHotel(screens) });
SoundPlayer.playMusic('BGM');

const faster = Number(wishes.get('speed') ?? 1) - 1;
if (faster > 0) clock.onDraw(() => clock.step(faster));
