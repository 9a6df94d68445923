import { Color, SRGBColorSpace } from 'three';

/** A colour by how much red, green and blue it has, each a whole number up to 255. */
export function colour(...channels: [red: number, green: number, blue: number]): Color {
  const isWhole = channels.every((channel) => Number.isInteger(channel) && channel >= 0 && channel <= 255);
  // Nobody sees a 255th: then 1 is meant to be the most.
  if (!isWhole || Math.max(...channels) === 1)
    throw new RangeError(`No colour has ${channels.join(', ')}: red, green and blue go from 0 to 255`);
  const [red, green, blue] = channels;
  return new Color().setRGB(red / 255, green / 255, blue / 255, SRGBColorSpace);
}
