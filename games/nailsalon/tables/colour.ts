import { Color, SRGBColorSpace } from 'three';

/** A colour by its shares of red, green and blue, from 0 to 255. */
export function colour(red: number, green: number, blue: number): Color {
  if (Math.max(red, green, blue) > 255) throw new RangeError(`No colour has ${red}, ${green}, ${blue}`);
  return new Color().setRGB(red / 255, green / 255, blue / 255, SRGBColorSpace);
}
