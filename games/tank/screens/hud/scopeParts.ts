import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import type { ScopeArrow } from '../../battle/roster/arrows.ts';

/** How far from the middle of the lens arrows end, from row to row, and from an arrow's tip to its picture's middle. */
const ARROW_RIM = 280;
const ARROW_ROW = 36;
const ARROW_REACH = 18;
/** How much an arrow grows when its enemy has hit the player, how red it gets, and what is left after each frame. */
const FLARE = { grows: 0.7, tint: '#FF5040', cools: 0.94, over: 0.08 };
/** From shell to shell, and the middle of the strip on the scope. */
const SHELL_STEP = 31;
const SHELL_HEIGHT = 48;
const STRIP = { x: 360, y: 330 };

/** An arrow that goes round the lens when it is turned; 0° is up. It is hidden at first. */
export class EnemyArrow extends Node2D implements ScopeArrow {
  private readonly picture = new Picture('UIRes/game/Image_game_14.png');
  /** The frame of the last hit. */
  private flaredAt = Number.NEGATIVE_INFINITY;

  constructor(centre: Node2D) {
    super();
    this.picture.middle = 'pivot';
    this.picture.angle = -90;
    this.position.copyFrom(centre.position);
    this.alpha = 0;
    this.touch = 'none';
    this.addChild(this.picture);
    this.lay(1, 0);
  }

  lay(size: number, row: number): void {
    // Also who is in sight cools down: he must not flare when the player turns away.
    const heat = FLARE.cools ** (clock.frame - this.flaredAt);
    this.picture.tint = heat > FLARE.over ? FLARE.tint : '#FFFFFF';
    const drawn = size * (1 + FLARE.grows * heat);
    this.picture.scale.set(drawn);
    // The tip lies off the picture's middle: small ones, too, end at the rim.
    this.picture.y = -(ARROW_RIM - row * ARROW_ROW + ARROW_REACH * drawn);
  }

  flare(): void {
    this.flaredAt = clock.frame;
  }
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
