import { Color, SRGBColorSpace } from 'three';

/** A colour by its shares of red, green and blue, from 0 to 255. */
export const colour = (red: number, green: number, blue: number): Color =>
  new Color().setRGB(red / 255, green / 255, blue / 255, SRGBColorSpace);
