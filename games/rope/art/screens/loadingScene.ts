import sharp from 'sharp';
import { MathUtils, Matrix4, type Mesh, PerspectiveCamera, Vector3 } from 'three';
import { drawPicture, svgLayer } from '../../../../tools/art/pictures.ts';
import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import type { Drawing } from '../../../../tools/art/shape/raster.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { addPart } from '../../../../tools/art/shape/surface.ts';
import { glovePictures } from '../hand/pictures.ts';
import { makePlayer } from '../hand/player.ts';
import { drawHook } from '../hooks/hooks.ts';
import { CAMERA } from '../places/camera.ts';
import { makeStreet } from '../places/street/street.ts';
import { drawBarrel } from '../props/barrel.ts';
import { addGuest, type Guest, posed } from './posed.ts';

// The picture behind the first loading: a villain has just been caught, his friends look on.

/** As wide as the design, and higher than nearly every phone; the design's own height is its middle. */
const WIDTH = 750;
const HEIGHT = 1700;
const DESIGN = 1334;
/** Vertical degrees of the game's lens, for the design's height. */
const LENS = 38;
/** Far things are paler: colour, and from where to where (world units). */
const HAZE = { ink: '#fbe3cf', from: 14, to: 110 };

/** Looks along the street; more sky than in play leaves room for the game's name. */
const RAISED = -1;

function makeCamera(pitch: number): PerspectiveCamera {
  const focus = DESIGN / 2 / Math.tan(MathUtils.degToRad(LENS / 2));
  const angle = MathUtils.radToDeg(2 * Math.atan(HEIGHT / 2 / focus));
  const camera = new PerspectiveCamera(angle, WIDTH / HEIGHT, 0.1, 400);
  camera.position.set(...CAMERA.at);
  camera.rotation.set(MathUtils.degToRad(pitch), Math.PI, 0, 'YXZ');
  camera.updateMatrixWorld();
  return camera;
}

const camera = makeCamera(RAISED);
/** The arm is held as in play. */
const overTheArm = makeCamera(CAMERA.turned[0]);

/** The point that is seen at a place of the design, so far away along the street. */
function pointAt(x: number, y: number, z: number): Vector3 {
  const ray = new Vector3((x / WIDTH) * 2 - 1, 1 - ((y + (HEIGHT - DESIGN) / 2) / HEIGHT) * 2, 0.5)
    .unproject(camera)
    .sub(camera.position);
  return ray.multiplyScalar((z - camera.position.z) / ray.z).add(camera.position);
}

const onGround = (x: number, z: number) => new Vector3(x, 0, z);
/** Where the hook holds him. */
const CAUGHT = pointAt(292, 770, 4.6);
/** Where the rope leaves the hand. */
const HAND = pointAt(520, 1075, -2.6);

const GUESTS: Guest[] = [
  { name: 'man', clip: 'swagger', seconds: 0.3, at: onGround(2.2, 13), turned: [0, 190, 0] },
  { name: 'Ninja', clip: 'swagger', seconds: 0.3, at: onGround(-1.3, 11.6), turned: [0, 172, 0] },
  {
    name: 'Terriest',
    clip: 'hooked',
    seconds: 0.1,
    at: CAUGHT.clone().add(new Vector3(0.35, -0.72, 0.25)),
    turned: [-8, 186, -24],
  },
];

/** The street of the first levels, paler with distance. */
export function street(): Shape {
  const { town, street } = makeStreet();
  const shape = new Shape();
  for (const part of [town, street]) addPart(shape, part);
  for (let at = 0; at < shape.points; at++) {
    const far = smooth(HAZE.from, HAZE.to, shape.positions[at * 3 + 2]!);
    const own = shape.colors.slice(at * 3, at * 3 + 3) as [number, number, number];
    mix(own, HAZE.ink, far).forEach((part, channel) => {
      shape.colors[at * 3 + channel] = part;
    });
  }
  return shape;
}

function actors(): Shape {
  const shape = new Shape();
  shape.at([-2.5, 0, 13.2], [0, 200, 0], 1, drawBarrel);
  for (const guest of GUESTS) addGuest(shape, guest);
  return shape;
}

/** The arm with its watch; the glove wears its picture. */
async function hand(): Promise<Drawing[]> {
  const { root, clips } = makePlayer();
  const isArm = ({ name }: Mesh) => name === 'sleeve' || name === 'OriginalWatch';
  const arm = posed(root, 'attackidle', 0, isArm, clips);
  const glove = posed(root, 'attackidle', 0, ({ name }) => name === 'shoutao', clips);
  const picture = await drawPicture(glovePictures()['1default_Pattern']!, 1);
  // The sleeve lies over the glove's end.
  return [
    drawPortrait(glove, overTheArm, WIDTH, HEIGHT, picture),
    drawPortrait(arm, overTheArm, WIDTH, HEIGHT),
  ];
}

const BANDS = ['#ff2d40', '#fff4ee'];
const PIECES = 58;
/** Half its width in pixels, at the hand and at the hook. */
const THICK = [11, 7.5] as const;

/** The rope hangs through a little, and is striped like candy. */
function rope(): string {
  const points = Array.from({ length: PIECES + 1 }, (_, at) => {
    const share = at / PIECES;
    const place = HAND.clone().lerp(CAUGHT, share);
    place.y -= Math.sin(Math.PI * share) * 0.28;
    const { x, y } = place.project(camera);
    return { x: ((x + 1) / 2) * WIDTH, y: ((1 - y) / 2) * HEIGHT, wide: MathUtils.lerp(...THICK, share) };
  });
  const quads = points.slice(1).map((to, at) => {
    const from = points[at]!;
    const long = Math.hypot(to.x - from.x, to.y - from.y);
    const [dx, dy] = [(to.x - from.x) / long, (to.y - from.y) / long];
    // Bands run aslant round the rope.
    const corner = ({ x, y, wide }: typeof to, side: number) =>
      `${x - dy * wide * side + dx * wide * side * 0.7},${y + dx * wide * side + dy * wide * side * 0.7}`;
    const around = [corner(from, 1), corner(to, 1), corner(to, -1), corner(from, -1)];
    return `<polygon points="${around.join(' ')}" fill="${BANDS[at % 2]}"/>`;
  });
  const way = points.map(({ x, y }) => `${x},${y}`).join(' ');
  return `<polyline points="${way}" fill="none" stroke="#7a3350" stroke-opacity=".35" stroke-width="24" transform="translate(3 6)"/>
    ${quads.join('')}<polyline points="${way}" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="4" transform="translate(-2 -4)"/>`;
}

const svg = (content: string) => svgLayer(content, { width: WIDTH, height: HEIGHT });
const layer = ({ data }: Drawing) => ({
  input: Buffer.from(data),
  raw: { width: WIDTH, height: HEIGHT, channels: 4 as const },
});
const drawn = (shape: Shape) => layer(drawPortrait(shape, camera, WIDTH, HEIGHT));

const HEAVENS = `
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#4fb4f2"/><stop offset=".42" stop-color="#a9e2f7"/><stop offset=".56" stop-color="#fff0cf"/></linearGradient>
  <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>
  <path d="M0 760Q180 610 375 640T750 720V1000H0Z" fill="#bfe3b4"/>`;

/** A soft dark spot under whoever stands on the street. */
const shadows = () =>
  [...GUESTS.slice(0, 2).map(({ at }) => at), onGround(-2.5, 13.2)]
    .map((at) => {
      const { x, y } = at.clone().project(camera);
      return `<ellipse cx="${((x + 1) / 2) * WIDTH - 8}" cy="${((1 - y) / 2) * HEIGHT}" rx="62" ry="13"/>`;
    })
    .join('');

export async function drawLoadingScene(): Promise<Uint8Array> {
  const hook = new Shape();
  addPart(hook, drawHook('Grappling_Hook'), new Matrix4().makeRotationY(Math.PI).setPosition(CAUGHT));
  return sharp(svg(HEAVENS).input)
    .composite([
      drawn(street()),
      svg(`<g fill="#5b4a9a" opacity=".25">${shadows()}</g>`),
      drawn(actors()),
      drawn(hook),
      svg(rope()),
      ...(await hand()).map(layer),
    ])
    .removeAlpha()
    .webp({ quality: 84, effort: 6 })
    .toBuffer();
}
