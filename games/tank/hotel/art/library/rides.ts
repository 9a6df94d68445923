import type { AnimationClip, Object3D } from 'three';
import { scaling } from '../../../art/scene/motion.ts';
import { Model } from '../Model.ts';
import { drawCarpet, drawHorse, drawUnicycle } from '../things/rides.ts';

/** The player's rides are always with him, too small to be seen. The clips in which he rides one let it grow. */
const TINY = 0.001;

const RIDES = {
  unicycle: { high: 0, draw: drawUnicycle, clips: /^DuLunChe/ },
  horse: { high: 0, draw: drawHorse, clips: /^QiMa/ },
  carpet: { high: 0.46, draw: drawCarpet, clips: /^FeiTan/ },
};

export const makeRides = (): Object3D[] =>
  Object.entries(RIDES).map(([name, { high, draw }]) => {
    const ride = new Model(name, draw, { detail: 0.8 }).show([0, high, 0]);
    ride.scale.setScalar(TINY);
    return ride;
  });

export function withRides(clips: AnimationClip[]): AnimationClip[] {
  for (const clip of clips)
    for (const [name, { clips: its }] of Object.entries(RIDES))
      if (its.test(clip.name))
        clip.tracks.push(
          scaling(name, [
            [0, [1, 1, 1]],
            [clip.duration, [1, 1, 1]],
          ]),
        );
  return clips;
}
