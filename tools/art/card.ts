import sharp, { type OverlayOptions } from 'sharp';
import { PerspectiveCamera, type Vector3 } from 'three';
import { encodePhoto, svgLayer } from './pictures.ts';
import type { Made } from './recipe.ts';
import type { Drawing } from './shape/raster.ts';

/**
 * Size of a game's picture in the hall, in pixels. The name of the game stands over its left third, which fades
 * out; the upper eighth lies over the card's edge, and only who moves is seen there.
 */
export const CARD = { width: 720, height: 326 };

/** How the hall shows a game: a place in its world, and who moves there. */
interface Card {
  /** What lies behind, the farthest first. */
  world: (Drawing | string)[];
  /** One round of a movement, which begins anew for ever. What is transparent shows the world. */
  moments: Drawing[];
  /** Milliseconds for each moment. */
  lasts: number;
}

/** A camera whose picture has the shape of a card. */
export const cardCamera = (fov: number, far = 400) =>
  new PerspectiveCamera(fov, CARD.width / CARD.height, 0.1, far);

/** Soft shadows on the ground below those who move: where each stands, and how wide it is in pixels. */
export function softShadows(
  camera: PerspectiveCamera,
  ink: string,
  spots: [at: Vector3, wide: number][],
): string {
  camera.updateMatrixWorld();
  const ovals = spots.map(([at, wide]) => {
    const { x, y } = at.clone().project(camera);
    const [cx, cy] = [((x + 1) / 2) * CARD.width, ((1 - y) / 2) * CARD.height];
    return `<ellipse cx="${cx}" cy="${cy}" rx="${wide / 2}" ry="${wide * 0.09}"/>`;
  });
  return `<filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="5"/></filter>
    <g fill="${ink}" opacity=".38" filter="url(#soft)">${ovals.join('')}</g>`;
}

/** The files of a card. Who wants no motion on his screen is shown the first moment. */
export async function cardFiles({ world, moments, lasts }: Card): Promise<Made> {
  const { width, height } = CARD;
  const behind = sharp({ create: { width, height, channels: 4, background: '#fff' } })
    .composite(world.map(layer))
    .removeAlpha()
    .webp({ quality: 78, effort: 6 });
  const rounds = sharp(Buffer.concat(moments.map(({ data }) => data)), {
    raw: { width, height: height * moments.length, channels: 4, pageHeight: height },
  }).webp({ quality: 76, alphaQuality: 80, effort: 5, loop: 0, delay: moments.map(() => lasts) });
  return {
    'card/world.webp': await behind.toBuffer(),
    'card/moves.webp': await rounds.toBuffer(),
    'card/still.webp': await encodePhoto(moments[0]!),
  };
}

/** A drawing, or what stands in an SVG of the card's size. */
function layer(source: Drawing | string): OverlayOptions {
  if (typeof source === 'string') return svgLayer(source, CARD);
  return { input: Buffer.from(source.data), raw: { ...CARD, channels: 4 } };
}
