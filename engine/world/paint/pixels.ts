import type { Texture as Picture } from 'pixi.js';
import { CHANNELS, SIZE } from './PaintedPicture.ts';

const read = new WeakMap<object, Uint8Array>();
let canvas: CanvasRenderingContext2D | undefined;

/**
 * The bytes of a loaded picture, as its file has them: red, green, blue and opacity of each pixel, row 0 at
 * the top. Whoever wants to change them takes a copy.
 */
export function pixelsOf({ source }: Picture): Readonly<Uint8Array> {
  let pixels = read.get(source);
  if (!pixels) {
    canvas ??= new OffscreenCanvas(SIZE, SIZE).getContext('2d', {
      willReadFrequently: true,
    }) as unknown as CanvasRenderingContext2D;
    canvas.clearRect(0, 0, SIZE, SIZE);
    canvas.drawImage(source.resource as ImageBitmap, 0, 0, SIZE, SIZE);
    pixels = new Uint8Array(canvas.getImageData(0, 0, SIZE, SIZE).data.buffer, 0, SIZE * SIZE * CHANNELS);
    read.set(source, pixels);
  }
  return pixels;
}
