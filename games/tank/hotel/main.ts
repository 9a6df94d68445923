import { clock } from '../../../engine/time/Clock.ts';
import { UserStore } from '../save/UserStore.ts';
import { startHotel } from './start/startHotel.ts';

// The hotel by itself, for developers. `?speed=4` lets time run faster, `?new` begins with an empty record.

const wishes = new URLSearchParams(location.search);
if (!wishes.has('new')) UserStore.getData();
Object.assign(globalThis, { hotel: await startHotel() });
const faster = Number(wishes.get('speed') ?? 1) - 1;
if (faster > 0) clock.onDraw(() => clock.step(faster));
