/*
 * Draws a game card: a still world of sky, hills and shadow, and twenty pictures of a manned tank
 * that fires and then settles. The recipe's make step flattens the scene of one level into a shape
 * and builds the tank once. For each moment, that tank is added to a fresh shape, with flash and
 * smoke by the moment's number. One camera serves hills, shadow and tank, so they line up.
 */
import { MathUtils, Matrix4, Vector3 } from 'three';
import { CARD, cardCamera, cardFiles, softShadows } from '../../../../tools/art/card.ts';
import type { Made, Recipe } from '../../../../tools/art/recipe.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import { addPart } from '../../../../tools/art/shape/surface.ts';
import { drawMuzzleFlash } from '../effects/flashes.ts';
import greenHills from '../levels/01-green-hills.ts';
import { makeScene } from '../scene/scene.ts';
import { gather } from '../screens/backdrop.ts';
import { drawManned } from '../tanks/players/PlayerTank.ts';
import { scout } from '../tanks/players/scout.ts';

const MOMENTS = 20;
const LASTS = 85;
/** Degrees that the tank looks to the name of the game. */
const TURNED = -34;
/**
 * Along the tank's own z; the smoke starts 0.2 further out.
 */
const MUZZLE = 2.62;
/** For how many moments after the shot its flash is seen, and its smoke. */
const FLASH = 2;
const SMOKE = 8;

const camera = cardCamera(21.5, 900);
// Position and aim share their x, so the view isn't turned sideways and the tank, at the origin,
// stands right of the middle.
camera.position.set(-1.55, 2.6, 11);
camera.lookAt(-1.55, 1.72, 0);

export const card: Recipe = { name: 'card', from: [], make };

async function make(): Promise<Made> {
  const { scene } = await makeScene({ ...greenHills, enemies: [], waves: [], loose: [], barrels: [] });
  // Levels run towards +z, from where pictures are lit.
  scene.rotation.y = Math.PI;
  const hills = new Shape();
  gather(scene, hills);
  const drawn = (shape: Shape) => drawPortrait(shape, camera, CARD.width, CARD.height);
  const manned = new Shape();
  scout.hull(manned);
  drawManned(manned, scout);
  const moments = Array.from({ length: MOMENTS }, (_, at) => drawn(shooting(manned, at)));
  const sky = `<rect width="100%" height="100%" fill="${greenHills.place.sky.horizon}"/>`;
  return cardFiles({
    world: [sky, drawn(hills), softShadows(camera, '#1C4A3A', [[new Vector3(), 300]])],
    moments,
    lasts: LASTS,
  });
}

/** It shoots when the round begins, and rumbles on. */
function shooting(tank: Shape, moment: number): Shape {
  const shape = new Shape();
  // Kick from 0 to 1: 0.55 at moment 0, 0.60 at moment 1, 0.40 at moment 2, almost nothing by 19.
  const back = Math.exp(-moment / 2.2) * (1 - Math.exp(-(moment + 0.4) * 2));
  // Five whole swings fit into 20 moments, so the last leads smoothly into the first.
  const rumble = 0.02 * Math.sin((moment / MOMENTS) * Math.PI * 10);
  const facing = new Matrix4().makeRotationY(MathUtils.degToRad(TURNED));
  // Tilt and slide come before the turn, so the tank recoils along its own gun.
  const thrown = new Matrix4()
    .makeRotationX(MathUtils.degToRad(-7 * back))
    .setPosition(0, rumble, -0.45 * back)
    .premultiply(facing);
  addPart(shape, tank, thrown);
  if (moment < FLASH)
    shape.within(thrown, () =>
      shape.at([0, 1.78, MUZZLE], [0, 0, 30 * moment], 1.1, () => drawMuzzleFlash(shape)),
    );
  // Smoke takes the turn but not the kick, so it doesn't jerk back with the gun.
  if (moment > 0 && moment < SMOKE) shape.within(facing, () => drawSmoke(shape, moment / SMOKE));
  return shape;
}

/** Puffs that fly out of the gun, and get small. */
function drawSmoke(shape: Shape, share: number): void {
  for (let puff = 0; puff < 7; puff++) {
    const angle = (puff / 7) * Math.PI * 2;
    // One fills the middle.
    const out = puff ? 0.3 + 0.45 * share : 0;
    // Widest near moment 2; the sine nears zero as share nears 1, so puffs shrink away instead of
    // vanishing at full size.
    const size = 0.5 * Math.sin(Math.PI * Math.min(1, 0.3 + 0.7 * share)) * (puff % 2 ? 1 : 0.75);
    ball(
      shape,
      [
        Math.cos(angle) * out * 0.7,
        1.78 + Math.sin(angle) * out * 0.7 + 0.4 * share,
        MUZZLE + 0.2 + out * 0.5,
      ],
      size,
      '#ffffff',
      { seg: 12, rings: 8 },
    );
  }
}
