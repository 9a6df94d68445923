import { MathUtils, Matrix4, type Mesh, Vector3 } from 'three';
import { CARD, cardCamera, cardFiles } from '../../../../tools/art/card.ts';
import { drawPicture } from '../../../../tools/art/pictures.ts';
import type { Made, Recipe } from '../../../../tools/art/recipe.ts';
import { drawPortrait, drawTogether } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { tube } from '../../../../tools/art/shape/solids.ts';
import { addPart } from '../../../../tools/art/shape/surface.ts';
import { drawFlash, drawStar } from '../effects/star.ts';
import { glovePictures } from '../hand/pictures.ts';
import { makePlayer } from '../hand/player.ts';
import { drawHook } from '../hooks/hooks.ts';
import { street } from '../screens/loadingScene.ts';
import { addGuest, posed } from '../screens/posed.ts';

const MOMENTS = 10;
const LASTS = 55;
/** Seconds of the villain's struggle, which goes round. */
const STRUGGLE = 0.35;
const STARS = 5;
/** Stripes of the rope. */
const BANDS = 40;

/** Pictures are lit from +z. The game looks that way, and what it sees is turned round. */
const ROUND = new Matrix4().makeRotationY(Math.PI);
const camera = cardCamera(18);
camera.position.set(-0.45, 1.45, 6);
camera.rotation.x = MathUtils.degToRad(-1);

/** A shape as the camera sees it, moved before. */
function turned(shape: Shape, by = new Matrix4()): Shape {
  const copy = new Shape();
  addPart(copy, shape, ROUND.clone().multiply(by));
  return copy;
}

/** Where the hook holds him, his head, and the fist with the rope: left is +x, away from us +z. */
const CAUGHT = new Vector3(-0.2, 1.3, 0);
const HEAD = new Vector3(0.15, 2.02, 0.1);
const HAND = new Vector3(-1.0, 1.05, -2.2);

/** How far the arm is moved from its place in play. */
const ARM = new Matrix4().makeTranslation(-0.4, -0.4, -2);

export const card: Recipe = { name: 'card', from: ['../hand'], make };

async function make(): Promise<Made> {
  const picture = await drawPicture(glovePictures()['1default_Pattern']!, 1);
  const { root, clips } = makePlayer();
  const arm = (seconds: number, isSeen: (mesh: Mesh) => boolean) =>
    turned(posed(root, 'attackidle', seconds, isSeen, clips), ARM);
  const moments = Array.from({ length: MOMENTS }, (_, at) => {
    const share = at / MOMENTS;
    const seconds = share * 0.22;
    return drawTogether(
      [
        { shape: turned(caught(share)) },
        { shape: arm(seconds, ({ name }) => name === 'shoutao'), wears: picture },
        { shape: arm(seconds, ({ name }) => name === 'sleeve' || name === 'OriginalWatch') },
      ],
      camera,
      CARD.width,
      CARD.height,
    );
  });
  const drawn = (shape: Shape) => drawPortrait(turned(shape), camera, CARD.width, CARD.height);
  return cardFiles({ world: [HEAVENS, drawn(street()), drawn(flash())], moments, lasts: LASTS });
}

const HEAVENS = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#4fb4f2"/><stop offset=".7" stop-color="#a9e2f7"/></linearGradient>
  <rect width="100%" height="100%" fill="url(#sky)"/>`;

function flash(): Shape {
  const shape = new Shape();
  shape.at([CAUGHT.x, CAUGHT.y, 1], [0, 0, 0], 1.2, () =>
    drawFlash(shape, 11, 0.62, ['#ffffff', '#ffcf3f', '#ffdd6e'], 4),
  );
  return shape;
}

/** The villain on the hook, the rope to the hand, and the stars that he sees. */
function caught(share: number): Shape {
  const shape = new Shape();
  const sway = Math.sin(share * 2 * Math.PI);
  addGuest(shape, {
    name: 'Terriest',
    clip: 'hooked',
    seconds: share * STRUGGLE,
    at: CAUGHT.clone().add(new Vector3(0.3, -0.75 + 0.03 * sway, 0.25)),
    turned: [-8, 186, -20 + 3 * sway],
  });
  addPart(shape, drawHook('Grappling_Hook'), new Matrix4().makeRotationY(Math.PI).setPosition(CAUGHT));
  drawRope(shape, sway);
  for (let star = 0; star < STARS; star++) {
    // They are all alike: when one has come to the place of the next, the round is over.
    const angle = ((star + share) / STARS) * Math.PI * 2;
    const place = HEAD.clone().add(
      new Vector3(0.5 * Math.cos(angle), 0.1 * Math.sin(angle * 2), 0.5 * Math.sin(angle)),
    );
    shape.at(place.toArray(), [0, 0, share * 72], 0.11, () => drawStar(shape));
  }
  return shape;
}

/** Red and white, and taut. */
function drawRope(shape: Shape, sway: number): void {
  const middle = CAUGHT.clone().lerp(HAND, 0.5);
  middle.y += 0.03 * sway - 0.08;
  tube(
    shape,
    [CAUGHT, middle, HAND].map((point) => point.toArray()),
    0.035,
    (along) => (Math.floor(along * BANDS) % 2 ? '#fff4ee' : '#ff2d40'),
    { n: BANDS * 3 },
  );
}
