import { isOnStage, middleOf } from '../../../common/testing/inFront.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';

const finger = new Finger();
const MOVES = 40;
/** What leads on from every screen but the table, the foremost first. */
const WAYS_ON = ['closeBtn', 'getBtn', 'passBtn', 'btnPlayer'];

/** How far the hand has rubbed: where it goes next follows from that. */
let rubbed = 0;

/**
 * A plain player's next act: takes the first choice, rubs over the nail, or leaves a screen. `moved` hears of each
 * move over the nail.
 */
export function playOn(moved?: () => void): void {
  const way = WAYS_ON.map((name) => seen(name)).find(Boolean);
  const choice = seen('selectNode') && seen('cell0');
  if (!way && choice && !isOnStage(middleOf(choice))) drawBack(middleOf(choice).y);
  else if (way ?? choice) {
    finger.tap((way ?? choice)!);
    clock.step(40);
  } else if (GameGlobals.bStart) rub(moved);
  else clock.step(40);
}

/** Somebody has scrolled the tray past what the customer wishes. */
function drawBack(y: number): void {
  finger.down(60, y);
  for (let move = 1; move <= MOVES; move++) finger.move(60 + 15 * move, y);
  finger.up();
}

function rub(moved?: () => void): void {
  finger.down(360, 640);
  for (let move = 0; move < MOVES; move++) {
    rubbed++;
    // Stickers are laid by one way down.
    const isSticker = GameGlobals.nGameState === GameTables.State_Draw2;
    const y = isSticker ? 400 + 12 * move : 640 + 300 * Math.sin(rubbed / 9);
    finger.move(360 + 170 * Math.sin(rubbed / 61), y);
    moved?.();
  }
  finger.up();
}
