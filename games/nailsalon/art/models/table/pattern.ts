/*
 * Draws one tile as SVG, renders it to raw pixels and returns them as JPEG bytes.
 */
import sharp from 'sharp';
import { drawPicture } from '../../../../../tools/art/pictures.ts';
import { disc, heart, svg } from '../pictures/marks.ts';

const SIZE = 256;

/** Hearts and dots in the mat's own tone, one tile. */
export async function drawPattern(): Promise<Uint8Array> {
  // Marks sit at 64 and 192, half a tile apart, so the spacing carries on evenly across repeats.
  const marks = [
    heart(64, 64, 15, '#ffffff'),
    heart(192, 192, 15, '#ffffff'),
    disc(192, 64, 5, '#ffffff'),
    disc(64, 192, 5, '#ffffff'),
  ];
  const { data } = await drawPicture(svg(SIZE, SIZE, marks, '#f8f8f8'), 1);
  return sharp(data, { raw: { width: SIZE, height: SIZE, channels: 4 } })
    .jpeg({ quality: 92, chromaSubsampling: '4:4:4' })
    .toBuffer();
}
