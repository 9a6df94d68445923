import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { writeWhole } from './build/memory.ts';
import { MEMORY, ROOT } from './build/paths.ts';
import { TEXT_FONT } from './fonts.ts';
import { withRealInks } from './inks.ts';
import { titleFont } from './titleFont.ts';

/** The text of an SVG, or the bytes of a picture file, which goes in pixel by pixel. */
export type PictureSource = string | Uint8Array;

/** Four bytes for each pixel: red, green, blue, opacity. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint8Array;
}

/** Draws a picture, an SVG with `density` pixels for each of its units. Its texts may use the fonts of the app. */
export async function drawPicture(source: PictureSource, density: number): Promise<Pixels> {
  if (typeof source === 'string') return drawSvg(source, density);
  const { data, info } = await sharp(source).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}

function drawSvg(svg: string, density: number): Pixels {
  // Large fonts take time to read, and few drawings hold texts.
  const fontFiles = svg.includes('<text') ? [titleFont(), TEXT_FONT] : [];
  const font = { loadSystemFonts: false, fontFiles, defaultFontFamily: 'ZCOOL KuaiLe' };
  const { width, height, pixels } = new Resvg(withRealInks(svg), {
    fitTo: { mode: 'zoom', value: density },
    font,
  }).render();
  // Later drawings take the same memory: what is kept is copied.
  return { width, height, data: dividedByOpacity(new Uint8Array(pixels)) };
}

/** What stands in an SVG of a picture's size, as a layer of that picture. */
export function svgLayer(content: string, { width, height }: { width: number; height: number }) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`;
  return { input: Buffer.from(withRealInks(svg)) };
}

/** The drawing's colours are multiplied by their opacity; files hold them as they are. */
function dividedByOpacity(data: Uint8Array): Uint8Array {
  for (let pixel = 0; pixel < data.length; pixel += 4) {
    const opacity = data[pixel + 3]!;
    if (opacity === 0 || opacity === 255) continue;
    for (let at = pixel; at < pixel + 3; at++)
      data[at] = Math.min(255, Math.round((data[at]! * 255) / opacity));
  }
  return data;
}

/**
 * A picture file without any loss, half as large as a PNG. Browsers go by its content, so that it serves
 * under the `.png` names by which games ask for it, too.
 */
export async function encodePicture({ width, height, data }: Pixels): Promise<Uint8Array> {
  const encode = (quality: number) =>
    sharp(data, { raw: { width, height, channels: 4 } })
      .webp({ lossless: true, effort: 6, quality })
      .toBuffer();
  return width * height < LARGE ? encode(80) : once(data, () => encode(100));
}

/** The same for pictures in soft shades, where small losses don't show: a sixth as large. */
export function encodePhoto({ width, height, data }: Pixels): Promise<Uint8Array> {
  return sharp(data, { raw: { width, height, channels: 4 } })
    .webp({ quality: 84, alphaQuality: 90, effort: 6, smartSubsample: true })
    .toBuffer();
}

/** A picture without opacity, for models: glTF knows no other kind that is as small. */
export function encodeJpeg({ width, height, data }: Pixels, quality = 95): Promise<Uint8Array> {
  return sharp(data, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .jpeg({ quality, chromaSubsampling: '4:4:4' })
    .toBuffer();
}

/** Pixels from which on it pays to try every way of packing. That takes half a minute and saves a third. */
const LARGE = 2_000_000;

/** Keeps what took long to make, as long as what it is made of stays the same. */
async function once(source: Uint8Array, make: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const print = createHash('sha256').update(source).digest('hex').slice(0, 20);
  const kept = join(ROOT, MEMORY, 'pictures', print);
  if (existsSync(kept)) return readFileSync(kept);
  const file = await make();
  writeWhole(kept, file);
  return file;
}
