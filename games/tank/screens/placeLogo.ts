import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Share } from '../../../engine/Share.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** How far down a phone's height the game's title stands. */
const DOWN: Share = 0.16;

/** Puts the title in its place, also when the phone's height changes. */
export function placeLogo(logo: Node2D): void {
  const place = () => {
    logo.y = stage.height * DOWN;
  };
  stage.events.on('resize', logo, place);
  place();
}
