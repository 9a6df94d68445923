import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';

/** How far from the middle of the lens an arrow goes round. */
const ARROW_WAY = 290;
/** From shell to shell, and the middle of the strip on the scope. */
const SHELL_STEP = 31;
const SHELL_HEIGHT = 48;
const STRIP = { x: 360, y: 330 };

/** An arrow that goes round the lens when its node is turned; 0° is up. It is hidden at first. */
export function makeArrow(centre: Node2D): Node2D {
  const arrow = new Node2D();
  const picture = new Picture('UIRes/game/Image_game_14.png');
  picture.middle = 'pivot';
  picture.angle = -90;
  picture.position.set(0, -ARROW_WAY);
  arrow.position.copyFrom(centre.position);
  arrow.alpha = 0;
  arrow.touch = 'none';
  arrow.addChild(picture);
  return arrow;
}

/** The shells that are left, side by side. */
export function makeShellStrip(count: number): Node2D {
  const strip = new Node2D();
  strip.touch = 'none';
  strip.resize(SHELL_STEP * count, SHELL_HEIGHT);
  strip.middle = 'pivot';
  strip.position.copyFrom(STRIP);
  for (let at = 0; at < count; at++) {
    const shell = new Picture('UIRes/game/Image_game_06.png');
    shell.x = SHELL_STEP * at;
    strip.addChild(shell);
  }
  return strip;
}
