import { DataTexture, SRGBColorSpace } from 'three';

function onePixel(...color: [number, number, number, number]): DataTexture {
  const texture = new DataTexture(new Uint8Array(color), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}

// What is to wear a picture later wears one of these first: its program stays the same then.

/** See-through. */
export const CLEAR = onePixel(0, 0, 0, 0);
export const WHITE = onePixel(255, 255, 255, 255);
