import { Color } from 'three';

/** Red, green and blue from 0 to 1, linear as light is. */
export type Rgb = [red: number, green: number, blue: number];
/** A colour as it is written, such as #ff5546, or as it is counted with. */
export type Ink = string | Rgb;

const known = new Map<string, Rgb>();

export function rgb(ink: Ink): Rgb {
  if (typeof ink !== 'string') return ink;
  let color = known.get(ink);
  if (!color) {
    if (!/^#([\da-f]{3}){1,2}$/i.test(ink)) throw new Error(`"${ink}" is no colour; write it as #ff5546`);
    const { r, g, b } = new Color(ink);
    color = [r, g, b];
    known.set(ink, color);
  }
  return color;
}

/** From one colour towards another. */
export function mix(from: Ink, to: Ink, share: number): Rgb {
  const [a, b] = [rgb(from), rgb(to)];
  return a.map((part, at) => part + (b[at]! - part) * share) as Rgb;
}

/** Makes a colour darker, or lighter from 1 on. White would make it grey, so it is multiplied. */
export function shade(ink: Ink, by: number): Rgb {
  return rgb(ink).map((part) => part * by) as Rgb;
}

/** The side of a colour that the sky lights. */
export function sunny(ink: Ink): Rgb {
  const [red, green, blue] = shade(ink, 1.28);
  return [Math.min(1, red + 0.012), Math.min(1, green + 0.01), Math.min(1, blue + 0.01)];
}

export const clamp = (value: number, low = 0, high = 1): number => Math.min(high, Math.max(low, value));

/** 0 before `from`, 1 behind `to`, and soft between them. */
export function smooth(from: number, to: number, value: number): number {
  const share = clamp((value - from) / (to - from));
  return share * share * (3 - 2 * share);
}
