import type { Object3D } from 'three';
import { endLife, getScript } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { ModelManager } from '../start/ModelManager.ts';

const SPARKLES = 'finishParticle';
/** By then the last sparkle has gone out. */
const SPARKLE_MS = 2500;

/** Lets sparkles burst round the stand: the choice is on. */
export function playParticle(room: Object3D): void {
  const models = ModelManager.getIns();
  models.getResAsyn(SPARKLES, () => {
    SoundManager.getIns().playSound(SoundManager.SHINE);
    const sparkles = models.getRes(SPARKLES);
    room.add(sparkles);
    timers.once(SPARKLE_MS, sparkles, endLife, sparkles);
  });
}

/** Ribbons and paper rain round the figure; pinyin caidai: ribbons. */
export function playCelebrate(caidai: Object3D, isPlay: boolean): void {
  for (const child of caidai.children.slice(0, 2)) {
    const particles = getScript(child, Particles);
    if (isPlay) particles?.play();
    else particles?.stop();
  }
}
