import { isInFront } from '../../../common/testing/inFront.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { LevelController } from '../course/LevelController.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';

const finger = new Finger();
/** What leads on from every screen to the next race. */
const WAYS_ON = [
  ...['btn_close', 'closeBtn', 'btn_stop_no', 'close', 'btn_return'],
  ...['btn_noThank', 'btn_nothank', 'btn_lingqu', 'btn_putonglingqu', 'btn_noThanks'],
  ...['btn_kaishitiaozhan', 'btn_begin', 'btn_jingdian'],
];
/** From here on he runs by himself. */
const LAST_STEPS = 4;

/** A plain player's next act: leaves a screen, starts a race, or waits. */
export function playOn(): void {
  const way = WAYS_ON.map((name) => seen(name)).find((node) => node && isInFront(node));
  if (way) finger.tap(way);
  else skipAhead();
  clock.step(30);
}

/** Carries the player most of his way, once he runs. */
export function skipAhead(): void {
  if (!race.isOn || Global.player.isZhanting) return;
  const { position } = Global.player.owner;
  const { x, z } = LevelController.instance.EndPos;
  if (position.z < z - LAST_STEPS) position.set(x, 6.1, z - LAST_STEPS);
}
