import sharp from 'sharp';
import { drawPicture } from '../../../../../tools/art/pictures.ts';
import { svg } from '../pictures/marks.ts';

const [WIDE, HIGH] = [256, 512];
/** The last joint lies twice as far from the knuckle. */
const JOINT = HIGH / 3;

/** Rows over a joint: distance from it, half the width, how far the ends hang, and how strong. */
const CREASES: [joint: number, off: number, half: number, sag: number, strength: number][] = [
  [1, -11, 36, 6, 0.1],
  [1, 0, 54, 6, 0.17],
  [1, 11, 40, 6, 0.12],
  [2, -5, 52, 5, 0.15],
  [2, 4, 34, 5, 0.1],
];
const PIECES = 32;

/** One picture that lies on all fingers, from knuckle to tip: soft arcs over the joints that fade towards their ends. */
export async function drawCreases(): Promise<Uint8Array> {
  const pieces = CREASES.flatMap(([joint, off, half, sag, strength]) =>
    Array.from({ length: PIECES }, (_, nth) => {
      const share = ((nth + 0.5) / PIECES) * 2 - 1;
      const weight = (1 - share * share) ** 1.2;
      const x = WIDE / 2 + (share - 1 / PIECES) * half;
      const y = joint * JOINT + off + sag * share * share - 0.6 - 0.7 * weight;
      const size = `width="${half / 15}" height="${1.2 + 1.4 * weight}"`;
      return `<rect x="${x}" y="${y}" ${size} fill-opacity="${strength * weight}"/>`;
    }),
  );
  const blur = '<filter id="soft"><feGaussianBlur stdDeviation="1.6"/></filter>';
  const drawing = svg(
    WIDE,
    HIGH,
    [blur, `<g fill="#cd6854" filter="url(#soft)">${pieces.join('')}</g>`],
    '#fff',
  );
  const { data } = await drawPicture(drawing, 1);
  return sharp(data, { raw: { width: WIDE, height: HIGH, channels: 4 } })
    .jpeg({ quality: 95, chromaSubsampling: '4:4:4' })
    .toBuffer();
}
