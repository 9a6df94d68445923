/*
 * Renders a looping card animation of one lying hand. The hand is built once and struck into a new
 * pose for each moment. Its surface, the five dressed nails and a glint on each nail then go into
 * a fresh picture seen by one fixed camera. The finished pictures go to cardFiles together with
 * the painted rays of the background. Finger order, from the thumb on, ties the poses, the nails
 * and the phases of the glints together.
 */
import { MathUtils, type SkinnedMesh } from 'three';
import { CARD, cardCamera, cardFiles } from '../../../../tools/art/card.ts';
import type { Made } from '../../../../tools/art/recipe.ts';
import { star } from '../../../../tools/art/shape/outlines.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../tools/art/shape/solids.ts';
import { surfaceOf } from '../../../../tools/art/shape/surface.ts';
import type { FingerName } from '../models/hand/fingers.ts';
import { make as makeHand } from '../models/hand/hand.ts';
import { type HandPose, LYING, strike } from '../models/hand/poses.ts';
import { nailName } from '../models/hand/rig.ts';
import { MOTIFS } from '../models/pictures/motifs.ts';
import { drawMotif } from '../models/pictures/onNail.ts';
import { addNail, type Worn } from '../models/portraits/choices.ts';
import { SalonPicture } from '../models/portraits/SalonPicture.ts';

// A finished hand plays in the light. Lengths are centimetres.

const MOMENTS = 16;
const LASTS = 100;
const FINGERS: FingerName[] = ['thumb', 'index', 'middle', 'ring', 'little'];
/** Degrees that a finger moves up and down. */
const PLAYS = 7;

/**
 * The exclamation mark only quiets the type checker: a name that MOTIFS lacks would reach
 * drawMotif as undefined, so the names below must match exactly.
 */
const motif = (name: string) => drawMotif(MOTIFS.find((motif) => motif.name === name)!);

/** What each nail wears, from the thumb on. */
const wornBy = async (): Promise<Worn[]> => [
  { ink: '#8f74ff', picture: await motif('stars') },
  { ink: '#fff6fa', picture: await motif('heart') },
  { ink: '#ff5c93', ornament: 2 },
  { ink: '#ffd24a', picture: await motif('cupcake') },
  { ink: '#5fd8ff', ornament: 0 },
];

/** From above; the fingers point to the name of the game. */
const camera = cardCamera(14);
// Position and target share x and z, so the camera looks straight down from a height of 33.
camera.position.set(-0.4, 33, -17.4);
// The usual up of (0, 1, 0) would be parallel to this view and give no direction for the picture's
// top. This one lies flat, about (0.87, 0, -0.50), and has to be set before lookAt, which reads
// it.
camera.up.set(Math.sin(1.05), 0, -Math.cos(1.05));
camera.lookAt(-0.4, 0, -17.4);

export async function make(): Promise<Made> {
  const { root } = await makeHand();
  const hand = root as SkinnedMesh;
  const nails = await wornBy();
  const moments = Array.from({ length: MOMENTS }, (_, moment) => {
    // The share runs from 0 to 15/16 and never reaches 1, so the loop doesn't show its first pose
    // twice.
    strike(hand.skeleton.bones, playing(moment / MOMENTS));
    // The nails are placed by the matrixWorld of their beds, which must belong to this pose and
    // not to the one before.
    hand.updateMatrixWorld(true);
    const picture = new SalonPicture(camera, CARD.width, CARD.height);
    picture.add(surfaceOf(hand), { finish: 'matte' });
    nails.forEach((worn, nth) => {
      const bed = hand.getObjectByName(nailName(nth))!;
      addNail(picture, 'yuan', worn, bed.matrixWorld);
      const light = new Shape();
      // Two swells in each loop, shifted from nail to nail; the negative half of the wave is cut
      // to 0. For the thumb, moment 1 gives sin(45°)² = 0.5, moment 2 gives 1, and moments 5 to 7
      // give 0. The factor 2 must stay whole, or the loop would jump at its end.
      const size = Math.max(0, Math.sin(((moment / MOMENTS) * 2 + nth * 0.37) * Math.PI * 2)) ** 2;
      light.within(bed.matrixWorld, () =>
        light.at([0.3, 1, -2], [0, 20 * nth, 0], size, () => drawGlint(light)),
      );
      picture.add(light, { finish: 'light' });
    });
    return picture.finish();
  });
  return cardFiles({ world: [RAYS], moments, lasts: LASTS });
}

/** One finger after the other. */
function playing(share: number): HandPose {
  const bent = FINGERS.map((name, nth) => {
    // One whole wave in each loop, each finger 0.14 of the loop behind the one before: the thumb
    // is 7 degrees up at share 0.25, the index finger at 0.39.
    const more = PLAYS * Math.sin((share - nth * 0.14) * Math.PI * 2);
    // The first number of a finger's pose stays as it is; all its joints get the same addition.
    const [spread, ...joints] = LYING[name];
    return [name, [spread, ...joints.map((joint) => joint + more)]];
  });
  // The moved fingers come last, so they replace those of LYING while its other entries stay.
  return { ...LYING, ...Object.fromEntries(bent) };
}

const drawGlint = (shape: Shape) => slab(shape, star(4, 0.16), [[0, 0, '#ffffff']]);

const RAYS = (() => {
  const [x, y] = [CARD.width * 0.62, CARD.height * 0.5];
  const rays = Array.from({ length: 12 }, (_, nth) => {
    const corner = (edge: number) => {
      // Each ray fills the first half of its 30 degrees and leaves the rest as a gap: ray 1 goes
      // from 30 to 45 degrees.
      const angle = MathUtils.degToRad((nth + edge) * 30);
      return `${x + 900 * Math.cos(angle)} ${y + 900 * Math.sin(angle)}`;
    };
    return `<path d="M${x} ${y}L${corner(0)}L${corner(0.5)}Z"/>`;
  });
  return `<radialGradient id="light" cx="${x}" cy="${y}" r="420" gradientUnits="userSpaceOnUse">
      <stop stop-color="#d8fff4"/><stop offset="1" stop-color="#5bdccb"/></radialGradient>
    <rect width="100%" height="100%" fill="url(#light)"/><g fill="#35c9b8" opacity=".35">${rays.join('')}</g>`;
})();
