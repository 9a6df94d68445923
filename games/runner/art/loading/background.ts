import sharp from 'sharp';
import { type Mesh, PerspectiveCamera, Vector3 } from 'three';
import { svgLayer } from '../../../../tools/art/pictures.ts';
import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import { addPart, surfaceOf } from '../../../../tools/art/shape/surface.ts';
import { FLOOR } from '../course/sizes.ts';
import { makeStart } from '../course/startAndFinish.ts';
import { addGuest, CROWD } from './crowd.ts';
import { SKY } from './LoadingView.ts';

/** As wide as the design, and higher than nearly every phone. */
const WIDTH = 750;
const HEIGHT = 1700;
const HORIZON = 900;
/** Where the player stands on the first platform of the course, and how the camera sees him (world units, pixels). */
const LINE = -1.3;
const CAMERA = { distance: 1.9, height: 0.62, focus: 1520 };

function makeCamera(): PerspectiveCamera {
  const { distance, height, focus } = CAMERA;
  const angle = 2 * Math.atan(HEIGHT / 2 / focus) * (180 / Math.PI);
  const camera = new PerspectiveCamera(angle, WIDTH / HEIGHT, 0.1, 200);
  camera.position.set(0, height, LINE + distance);
  camera.rotation.x = Math.atan((HORIZON - HEIGHT / 2) / focus);
  camera.updateMatrixWorld();
  return camera;
}

/** Everybody on the start line, waiting for the player. */
export async function drawBackground(): Promise<Uint8Array> {
  const camera = makeCamera();
  const crowd = new Shape();
  for (const guest of CROWD) addGuest(crowd, guest, LINE);
  const layers = [
    drawn(clouds(), camera),
    drawn(startLine(), camera),
    svg(shadows(camera)),
    drawn(crowd, camera),
  ];
  return sharp(svg(heavens()).input)
    .composite(layers)
    .removeAlpha()
    .webp({ quality: 84, effort: 6 })
    .toBuffer();
}

const svg = (content: string) => svgLayer(content, { width: WIDTH, height: HEIGHT });

function drawn(shape: Shape, camera: PerspectiveCamera) {
  const { data } = drawPortrait(shape, camera, WIDTH, HEIGHT);
  return { input: Buffer.from(data), raw: { width: WIDTH, height: HEIGHT, channels: 4 as const } };
}

function startLine(): Shape {
  const shape = new Shape();
  const start = makeStart();
  start.position.y = -FLOOR;
  start.updateMatrixWorld(true);
  start.traverse((part) => {
    if ((part as Mesh).isMesh && part.name === 'course') addPart(shape, surfaceOf(part as Mesh));
  });
  return shape;
}

/** Clouds: middle (pixels of the picture) and width (world units, far away). */
const CLOUDS = [
  [40, 505, 9],
  [715, 560, 8],
  [655, 205, 5],
  [95, 90, 5],
] as const;
const FAR = 60;
/** Clouds are white where the sky lights them, and a little blue below. */
const white = (_x: number, y: number) => mix('#d8eeff', '#ffffff', smooth(-0.9, 0.3, y));

function clouds(): Shape {
  const shape = new Shape();
  const unit = FAR / CAMERA.focus;
  for (const [x, y, size] of CLOUDS) {
    const place = [(x - WIDTH / 2) * unit, CAMERA.height + (HORIZON - y) * unit, -FAR] as const;
    for (const [aside, up, radius] of [
      [0, 0.1, 0.24],
      [-0.25, 0.03, 0.16],
      [0.24, 0.04, 0.18],
      [-0.43, 0, 0.1],
      [0.43, 0, 0.11],
    ] as const)
      ball(
        shape,
        [place[0] + aside * size, place[1] + up * size, place[2]],
        [radius * size * 1.15, radius * size, radius * size],
        white,
        { seg: 28, rings: 18 },
      );
  }
  return shape;
}

const heavens = () => `
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${SKY}"/><stop offset="1" stop-color="#CBEFFF"/></linearGradient>
  <linearGradient id="sea" x2="0" y2="1"><stop stop-color="#6FD0FB"/><stop offset=".2" stop-color="#3AB0F8"/></linearGradient>
  <rect width="${WIDTH}" height="${HORIZON}" fill="url(#sky)"/>
  <rect y="${HORIZON}" width="${WIDTH}" height="${HEIGHT - HORIZON}" fill="url(#sea)"/>`;

/** Soft shadows under everybody's feet. */
function shadows(camera: PerspectiveCamera): string {
  const spots = CROWD.map(({ x, back, up = 0 }) => {
    const place = new Vector3(x - 0.02, 0, LINE - back - 0.02).project(camera);
    const radius = (CAMERA.focus / (CAMERA.distance + back)) * (0.16 - up * 0.4);
    const [cx, cy] = [((place.x + 1) / 2) * WIDTH, ((1 - place.y) / 2) * HEIGHT];
    return `<ellipse cx="${cx}" cy="${cy}" rx="${radius}" ry="${radius * 0.3}"/>`;
  });
  return `<filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="6"/></filter>
    <g fill="#8A4A2A" opacity=".3" filter="url(#soft)">${spots.join('')}</g>`;
}
