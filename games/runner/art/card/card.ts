import { MathUtils, Matrix4, Vector3 } from 'three';
import { CARD, cardCamera, cardFiles, softShadows } from '../../../../tools/art/card.ts';
import { stride } from '../../../../tools/art/figure/moves/stride.ts';
import type { Made, Recipe } from '../../../../tools/art/recipe.ts';
import { mix } from '../../../../tools/art/shape/colors.ts';
import { insetRectangle, roundedRectangle } from '../../../../tools/art/shape/outlines.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../tools/art/shape/solids.ts';
import { addPart } from '../../../../tools/art/shape/surface.ts';
import { ink } from '../course/CourseShape.ts';
import { drawKerb } from '../course/parts/kerb.ts';
import { addGuest } from '../loading/crowd.ts';
import { drawClouds } from '../world/clouds.ts';
import { ToyShape } from '../world/ToyShape.ts';
import { drawHotAirBalloon } from '../world/toys/balloon.ts';
import { drawIsland } from '../world/toys/islands.ts';

/** Who runs, how far behind the first and beside him, and when in his stride the round begins. */
const RUNNERS = [
  { name: 'Sunny', x: 0, back: 0, from: 0 },
  { name: 'Dino', x: 0.6, back: 0.6, from: 0.35 },
  { name: 'Panda', x: -0.02, back: 0.8, from: 0.7 },
];
const MOMENTS = 12;
const LASTS = 40;
/** World units after which the kerb looks the same again: so far the ground passes in a round. */
const ROUND = 1.32;
/** Where the course ends before and behind the runners. */
const [NEAR, FAR] = [ROUND, 30 * ROUND];

const camera = cardCamera(17);
camera.position.set(-1.2, 0.33, 1.68);
camera.lookAt(-0.33, 0.235, -0.1);

export const card: Recipe = { name: 'card', from: [], make };

async function make(): Promise<Made> {
  const drawn = (shape: Shape) => drawPortrait(shape, camera, CARD.width, CARD.height);
  const moments = Array.from({ length: MOMENTS }, (_, at) => {
    const share = at / MOMENTS;
    const shape = new Shape();
    drawEdges(shape, share * ROUND);
    for (const { name, x, back, from } of RUNNERS)
      addGuest(shape, { name, x, back, pose: stride(share + from), runs: true }, 0);
    return drawn(shape);
  });
  return cardFiles({ world: [heavens(), drawn(far()), drawn(track()), shadows()], moments, lasts: LASTS });
}

/** What lies in the bay behind the course. */
function far(): Shape {
  const shape = new Shape();
  const clouds = drawClouds();
  // Their grey says how much light they have.
  for (let at = 0; at < clouds.colors.length; at += 3)
    mix('#a9d8fb', '#ffffff', clouds.colors[at]!).forEach((part, nth) => {
      clouds.colors[at + nth] = part;
    });
  addPart(shape, clouds, new Matrix4().makeRotationY(MathUtils.degToRad(150)));
  const bay = new ToyShape();
  drawIsland(bay, { x: 14, z: -42, y: -6, radius: 5, palms: 2, seed: 3 });
  drawHotAirBalloon(bay, { x: 20, z: -50, y: 6, size: 1.2 }, ['#ff5a5f', '#ffffff']);
  addPart(shape, bay);
  return shape;
}

function track(): Shape {
  const shape = new Shape();
  const outline = insetRectangle(3, NEAR + FAR, 0.2);
  shape.at([0, 0, (NEAR - FAR) / 2], [0, 0, 0], 1, () =>
    slab(shape, outline, [
      [0, -0.5, ink.low],
      [0, -0.07, ink.brow],
      [0.07, 0, ink.bevel],
      [0.1, 0, ink.floor],
    ]),
  );
  return shape;
}

/** What passes by: kerbs and dashes. */
function drawEdges(shape: Shape, passed: number): void {
  shape.at([0, 0, passed], [0, 0, 0], 1, () => {
    for (const x of [1.33, -1.33]) drawKerb(shape, { x, from: -FAR, to: NEAR - ROUND, y: 0 });
    for (let z = -FAR; z < NEAR; z += ROUND)
      for (const x of [0.45, -0.45])
        shape.at([x, 0.01, z], [0, 0, 0], 1, () =>
          slab(shape, roundedRectangle(0.09, 0.7, 0.04), [[0, 0, '#ffffff']]),
        );
  });
}

const shadows = () =>
  softShadows(
    camera,
    '#8A4A2A',
    RUNNERS.map(({ x, back }) => [new Vector3(x, 0, -back), 180 / (camera.position.z + back)]),
  );

const heavens = () => {
  const horizon = 150;
  return `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#4DB8FF"/><stop offset="1" stop-color="#CBEFFF"/></linearGradient>
  <linearGradient id="sea" x2="0" y2="1"><stop stop-color="#6FD0FB"/><stop offset=".3" stop-color="#3AB0F8"/></linearGradient>
  <rect width="${CARD.width}" height="${horizon}" fill="url(#sky)"/>
  <rect y="${horizon}" width="${CARD.width}" height="${CARD.height - horizon}" fill="url(#sea)"/>`;
};
