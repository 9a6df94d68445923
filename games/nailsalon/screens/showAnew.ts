import type { Picture } from '../../../engine/flat/Picture.ts';

/** Shows another thing in the same place. The one before goes at once, also while the new one is still on its way. */
export function showAnew(place: Picture, skin: string): void {
  if (place.skin === skin) return;
  place.skin = '';
  place.skin = skin;
}
