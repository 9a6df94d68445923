import type { PointData } from 'pixi.js';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { UserStore } from '../../save/UserStore.ts';
import { STARS_PER_LEVEL } from '../rules.ts';

/** A bar that is empty still shows that it is one. */
const LEAST = 0.01;
const BURST_MS = 200;
const FLIGHT_MS = 500;

export interface StarBar {
  readonly starLabel: Label;
  /** The whole filling, and what cuts it off. */
  readonly starFg: Node2D;
  readonly starMask: Node2D;
  readonly levelLabel: Label;
}

/** Shows how far the hotel is from its next level. */
export function showStars({ starLabel, starFg, starMask, levelLabel }: StarBar): void {
  const [stars, level] = [UserStore.getUserData('money'), UserStore.getUserData('hotelLevel')];
  starLabel.text = `${stars}/${STARS_PER_LEVEL * level}`;
  starMask.width = starFg.width * Math.max(stars / (STARS_PER_LEVEL * level), LEAST);
  levelLabel.text = level;
}

interface Burst {
  skin: string;
  count: number;
  from: PointData;
  to: PointData;
  landed?: () => void;
}

/** Lets stars burst out of a place and fly to another one. */
export function burstStars({ skin, count, from, to, landed }: Burst): void {
  for (let at = 0; at < count; at++) {
    const star = new Picture(skin);
    star.middle = 'pivot';
    star.position.set(from.x + at, from.y);
    stage.addChild(star);
    const spread = () => -1 + 2 * Math.random();
    const burst = { x: star.x + 100 * spread(), y: star.y - 100 + 100 * spread() };
    const land = () => {
      star.destroy();
      landed?.();
    };
    screenTweens.to<Node2D>(star, burst, BURST_MS, {
      done: () => screenTweens.to<Node2D>(star, { x: to.x, y: to.y }, FLIGHT_MS, { done: land }),
    });
  }
}

/** Shows one of the eight guide pictures, or none. */
export function showGuide(root: Node2D, on: boolean, guideId: number): void {
  root.visible = on;
  for (const guide of root.children) guide.visible = guide.label === `guide${guideId}`;
}
