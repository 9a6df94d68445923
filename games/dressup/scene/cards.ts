import { prefetchScreens } from '../../../common/screens/makeScreen.ts';
import { loader } from '../../../engine/load/loader.ts';
import { CHOICES } from '../dressing/choices.ts';
import { GameManager } from '../save/GameManager.ts';
import { nextGarment } from '../save/mystery.ts';
import type { Ware } from '../save/wares.ts';
import { UIManager } from '../screens/UIManager.ts';
import { unlockPicture } from '../tables/unlockPicture.ts';

/** The picture of the look that is asked for. */
export function targetCard(): string {
  const { specialLevel, level } = GameManager.getIns();
  return specialLevel ? `level/D-${specialLevel}.png` : levelCard(level);
}

const levelCard = (level: number) => `level/1-${level + 1}.png`;

/** The offer that comes when the player presses start: he shall not wait for it. */
export const bringOffer = () => void prefetchScreens([UIManager.TRYUSE]);

/**
 * What follows when the level is done: the mystery garment, the photo, the result, and the next look that is asked for.
 */
export function bringWhatFollows(): void {
  const { level, maxLevel } = GameManager.getIns();
  void prefetchScreens([UIManager.MYSTERY, UIManager.PHOTO, UIManager.RESULT]);
  const garment = nextGarment();
  void loader.prefetch([...(garment ? [unlockPicture(garment)] : []), levelCard((level + 1) % maxLevel)]);
}

/** What stands before the id in the names of the pictures that lie in slots. */
const SLOTS: Record<Ware, string> = {
  special: 'select/y',
  color: 'level/z',
  pattern: 'select/h',
  jewelry: 'level/c',
};

/** White: it is dyed like the garment, and a pattern lies on it. */
export const CUSHION = 'select/cushion.png';

export const slotPicture = (ware: Ware, id: number) => `${SLOTS[ware]}${id}.png`;

/** Brings what each drawer can show, one after the other, so that none opens empty. */
export function bringSlotPictures(): void {
  void loader.prefetch([CUSHION]);
  for (const ware of Object.keys(SLOTS) as Ware[]) {
    const pictures = Array.from({ length: CHOICES[ware].count }, (_, at) => slotPicture(ware, at + 1));
    void loader.prefetch(pictures);
  }
}
