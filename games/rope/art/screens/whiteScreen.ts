import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { dressLayout } from '../../../../tools/art/kit/colours.ts';
import { drawPicture, encodePicture } from '../../../../tools/art/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';
import { whiteScreen } from './layouts/loading.ts';

const DENSITY = 2;

const svg = (name: string) => readFileSync(join(import.meta.dirname, `svg/loading/${name}.svg`), 'utf8');
const draw = async (drawing: string) => encodePicture(await drawPicture(drawing, DENSITY));

/** The first screen, with its pictures: the scene behind, and the frame and the fill of the bar. */
export async function makeWhiteScreen(): Promise<Made> {
  return {
    'loading.json': JSON.stringify(dressLayout(whiteScreen, 'rope')),
    'initLoad/bg.jpg': await drawScene(),
    'initLoad/a@2x.png': await draw(svg('load-frame')),
    'initLoad/b@2x.png': await draw(svg('load-fill')),
  };
}

function drawScene(): Promise<Uint8Array> {
  const sky = `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1700"><linearGradient id="a" x2="0" y2="1"><stop stop-color="#4fb4f2"/><stop offset=".5" stop-color="#a9e2f7"/><stop offset="1" stop-color="#fff0cf"/></linearGradient><path fill="url(#a)" d="M0 0h750v1700H0z"/></svg>`;
  return sharp(Buffer.from(sky)).webp({ quality: 84 }).toBuffer();
}
