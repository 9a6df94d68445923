import { isInFront } from '../../../common/testing/inFront.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { CHOICES } from '../dressing/choices.ts';
import { GameManager } from '../save/GameManager.ts';
import { slotPicture } from '../scene/cards.ts';

const finger = new Finger();
/** What leads on from every screen. */
const WAYS_ON = [
  'closeBtn',
  'btnClose',
  'btn_close',
  'btn_nothank',
  'btnContinue',
  'btn_putonglingqu',
  'btnStart',
  'btn_next',
];
/** A stroke goes up and down once, as far as the longest garment. */
const STROKE = { moves: 90, high: 340, wide: 30 };

/** A plain player's next act: takes what the customer wants, paints, or leaves a screen. */
export function playOn(): void {
  const result = seen('btnSkip') && seen('btnRestart');
  const way = result ?? WAYS_ON.map((name) => seen(name)).find((node) => node && isInFront(node)) ?? wanted();
  if (way) {
    finger.tap(way);
    clock.step(30);
  } else paint();
}

/** The slot that holds what the look asks for; the first one where it asks for nothing. */
function wanted() {
  const { modelId, colorId, patternId } = GameManager.getIns().levelInfo;
  const pictures = [
    slotPicture('special', modelId),
    slotPicture('color', colorId),
    slotPicture('pattern', patternId),
  ];
  const slots = Array.from({ length: CHOICES.special.count }, (_, at) => seen(`slot${at}`));
  const isWanted = (slot: (typeof slots)[number]) => {
    const icon = slot?.child('icon');
    return icon instanceof Picture && pictures.includes(icon.skin);
  };
  return slots.find(isWanted) ?? slots[0];
}

function paint(): void {
  const { moves, high, wide } = STROKE;
  finger.down(360, 640);
  for (let move = 1; move <= moves; move++) {
    const angle = (move / moves) * 2 * Math.PI;
    finger.move(360 + wide * Math.sin(2 * angle), 640 - high * Math.sin(angle));
  }
  finger.up();
}
