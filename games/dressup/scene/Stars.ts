import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SoundManager } from '../sound/SoundManager.ts';

const COUNT = 3;
const EACH_MS = 400;
const EARNED = 'main/4-03.png';
const MISSED = 'main/4-02.png';

/** The stars of a look, which pop in one after the other. */
export class Stars {
  constructor(private readonly spStar: Node2D) {
    // The first star that is earned must not come as a missed one.
    void loader.prefetch([EARNED]);
  }

  showStars(score: number): void {
    this.spStar.visible = true;
    if (score === COUNT) SoundManager.getIns().playSound(SoundManager.STAR);
    for (let at = 0; at < COUNT; at++) {
      const star = this.spStar.part(`imgStar${at}`, Picture);
      star.skin = at < score ? EARNED : MISSED;
      star.alpha = 0;
      star.scale.set(0);
      const options = { ease: 'backOut', delay: at * EACH_MS } as const;
      screenTweens.to<Picture>(star, { alpha: 1 }, EACH_MS, options);
      screenTweens.to(star.scale, { x: 1, y: 1 }, EACH_MS, options);
    }
  }

  hide(): void {
    this.spStar.visible = false;
  }
}
