/*
 * Draws the bare head: skull and ears first, then the eyes, and last cheeks, nose and mouth.
 * Nearly all of it lies on the surface that surface.ts describes, so the features follow the
 * head's form. Along the way shape.skin changes to the bones for eyes and mouth, which lets these
 * move apart from the head, and it ends on the head bone again for whatever is drawn next.
 */
import { mix, shade, smooth } from '../../shape/colors.ts';
import type { Shape } from '../../shape/Shape.ts';
import { ball } from '../../shape/solids.ts';
import { type Look, SKIN, WHITE } from '../Look.ts';
import { BONE } from '../rig.ts';
import { HEAD, patch, surface } from './surface.ts';

const INK = '#2b2137';
/** Degrees from the nose to an eye. */
const EYES_APART = 22;

/** The bare head with ears, eyes and mouth. */
export function drawHead(shape: Shape, look: Look): void {
  shape.skin = BONE.head;
  drawSkull(shape, look);
  const skin = look.skin ?? SKIN;
  if (look.ears !== false)
    for (const side of [1, -1]) {
      ball(shape, [side * 11, 35, -0.3], [1.6, 2.4, 2], skin, { seg: 9, rings: 6 });
      // The inner ear reaches out to 12.7 and the outer one to 12.6, so just its face shows.
      ball(shape, [side * 12, 35, 0.35], [0.7, 1.4, 1.1], mix(skin, '#e0664a', 0.3), { seg: 7, rings: 4 });
    }
  for (const side of [1, -1]) drawEye(shape, look, side);
  drawMiddle(shape, look);
  shape.skin = BONE.head;
}

/** Under hair the head has its colour, so that no skin shows between the locks. */
function drawSkull(shape: Shape, { skin = SKIN, hair, bald, ears }: Look): void {
  const [sides, rings] = [shape.segments(36), shape.segments(20)];
  const hasHair = hair && !bald;
  const covered = hasHair ? shade(hair, 0.75) : skin;
  // Nobody ever sees what lies deep in a hood, which hides the ears, too, or in the hair.
  const isSeen = (at: number) => {
    const [y, z] = [shape.positions[at * 3 + 1]! - HEAD[1], shape.positions[at * 3 + 2]! - HEAD[2]];
    // Without ears only the front stays. Under hair a point is dropped if it is both far back and
    // high: y 2 with z -5 goes, while y -4 with z -5 stays, as the nape can be seen.
    return ears === false ? z > 1 : !hasHair || z > -3 || y < -1;
  };
  shape.begin();
  const circles = Array.from({ length: rings + 1 }, (_, ring) => {
    const fall = (ring / rings) * Math.PI;
    return Array.from({ length: sides }, (_, side) => {
      const angle = (side / sides) * Math.PI * 2;
      const [y, z] = [Math.cos(fall), Math.sin(fall) * Math.cos(angle)];
      // Tested on the direction, before the head's form is applied, so the limits are shares of a
      // unit ball.
      const behind = z < -0.12 && y > -0.12;
      return shape.point(...surface([Math.sin(fall) * Math.sin(angle), y, z]), behind ? covered : skin);
    });
  });
  shape.join(circles, { flip: true, isSeen });
  shape.end();
}

function drawEye(shape: Shape, { face = {}, hair }: Look, side: number): void {
  const { ink = INK, iris, eyes = 'open', eyeHeight = -5, eyeSize = 1, lashes, brows = -6 } = face;
  const across = side * EYES_APART;
  shape.skin = BONE.eyes;
  if (eyes === 'happy')
    patch(shape, [across, eyeHeight + 4], [0.155, 0.045], ink, { dome: 0.3, seg: 14, bend: -3 });
  else {
    // patch passes y as a share of the height, so the colour is plain ink down to 0.2 and becomes
    // the iris colour at the lower edge.
    const shine = iris ? (_: number, y: number) => mix(ink, iris, smooth(0.2, -1, y)) : ink;
    const size: [number, number] = [0.14 * eyeSize, 0.215 * eyeSize];
    patch(shape, [across, eyeHeight], size, shine, { off: 0.06, dome: 0.32, rings: 2 });
    // The lights lie 0.44 off the head, above the eye's middle at 0.06 + 0.32 = 0.38. Their shift
    // is not multiplied by `side`, so both eyes catch the light from the same direction.
    patch(shape, [across + 3.2, eyeHeight + 5.4], [0.054, 0.066], WHITE, { off: 0.44, dome: 0.04, seg: 9 });
    patch(shape, [across - 2.8, eyeHeight - 6], [0.028, 0.032], '#b9d4ff', { off: 0.44, dome: 0.04, seg: 7 });
  }
  if (lashes)
    for (const [further, up, turned] of [
      [8.2, 8, 38],
      [9.4, 3, 10],
    ] as const)
      patch(shape, [side * (EYES_APART + further), eyeHeight + up], [0.045, 0.016], ink, {
        off: 0.1,
        dome: 0.1,
        seg: 6,
        turned: side * turned,
      });
  // Set back before the early return, because the brows, and later the cheeks and nose, belong to
  // the head bone.
  shape.skin = BONE.head;
  if (brows === 'none') return;
  const color = hair ? shade(hair, 0.75) : '#5a3420';
  // A negative `brows` lowers the outer ends and a positive one raises them, alike on both sides
  // because the turn is mirrored.
  patch(shape, [side * (EYES_APART + 1), eyeHeight + 19], [0.135, 0.036], color, {
    off: 0.1,
    dome: 0.3,
    seg: 10,
    bend: -1.1,
    turned: side * brows,
  });
}

function drawMiddle(shape: Shape, { skin = SKIN, face = {} }: Look): void {
  // Cheeks and mouth are placed from `eyeHeight` and move with the eyes; the nose has a fixed
  // place.
  const { eyeHeight = -5, cheeks, nose, mouth = 'smile' } = face;
  if (cheeks !== false)
    for (const side of [1, -1])
      patch(shape, [side * (EYES_APART + 18), eyeHeight - 13], [0.105, 0.07], mix(skin, '#ff5a5a', 0.4), {
        off: 0.03,
        dome: 0.05,
        seg: 11,
      });
  if (nose !== false)
    ball(shape, [0, 34.3, 10.15], [1, 0.8, 0.75], mix(skin, '#ff7a50', 0.26), { seg: 8, rings: 5 });
  shape.skin = BONE.mouth;
  if (mouth === 'line') {
    patch(shape, [0, eyeHeight - 19], [0.085, 0.02], '#7a2b33', {
      off: 0.08,
      dome: 0.05,
      seg: 12,
      bend: 2.4,
    });
    return;
  }
  // The cut makes the upper lip straight at a quarter of the height. The two patches after it lie
  // 0.1 off, above this one's middle at 0.08, so they show in front of it.
  patch(shape, [0, eyeHeight - 19], [0.14, 0.105], '#8c2b33', { off: 0.05, dome: 0.03, cut: 0.25 });
  patch(shape, [0, eyeHeight - 22.4], [0.075, 0.04], '#ff7f7f', { off: 0.1, dome: 0.05, seg: 10 });
  patch(shape, [0, eyeHeight - 17.7], [0.115, 0.022], WHITE, { off: 0.1, dome: 0.03, seg: 10 });
}
