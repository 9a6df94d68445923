/*
 * Hangs each ride on a node of its own at AWAY, and gives the clips in which it is ridden a track
 * that holds that node at the origin. The keys of RIDES tie the two together: they name the nodes
 * as well as the tracks.
 */
import type { AnimationClip, Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { moving } from '../../../art/scene/motion.ts';
import { Model } from '../Model.ts';
import { AWAY } from '../scene/moves.ts';
import { drawCarpet, drawHorse, drawUnicycle } from '../things/rides.ts';

/** The player's rides hang high above him. The clips in which he rides one bring it down. */
const RIDES = {
  unicycle: { high: 0, draw: drawUnicycle, clips: /^DuLunChe/ },
  horse: { high: 0, draw: drawHorse, clips: /^QiMa/ },
  carpet: { high: 0.46, draw: drawCarpet, clips: /^FeiTan/ },
};

export const makeRides = (): Object3D[] =>
  Object.entries(RIDES).map(([name, { high, draw }]) => {
    const ride = new Model('ride', draw, { detail: 0.7 }).show([0, high, 0]);
    return node(name, AWAY, ride);
  });

/**
 * Changes the clips themselves and returns the same array, so a second call would add a second
 * track to each match.
 */
export function withRides(clips: AnimationClip[]): AnimationClip[] {
  for (const clip of clips)
    for (const [name, { clips: its }] of Object.entries(RIDES))
      if (its.test(clip.name))
        clip.tracks.push(
          moving(name, [
            [0, [0, 0, 0]],
            [clip.duration, [0, 0, 0]],
          ]),
        );
  return clips;
}
