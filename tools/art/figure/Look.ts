import type { Ink } from '../shape/colors.ts';
import type { Shape } from '../shape/Shape.ts';

export interface Face {
  ink?: Ink;
  /** Colour that shimmers in the eyes. */
  iris?: Ink;
  eyes?: 'open' | 'happy';
  /** Height of the eyes, in degrees, and how large they are. */
  eyeHeight?: number;
  eyeSize?: number;
  lashes?: true;
  /** Degrees that the brows slope; frowning is above 0. */
  brows?: number | 'none';
  cheeks?: false;
  nose?: false;
  mouth?: 'smile' | 'line';
}

/** Something a runner wears. It is drawn in the body's own measures, where it belongs. */
export type Wear = (shape: Shape, look: Look) => void;

/** What a runner looks like: colours, cut of his clothes, proportions, and what he wears. */
export interface Look {
  name: string;
  skin?: Ink;
  hair?: Ink;
  /** The head is shaved but for what he wears. */
  bald?: true;
  /** Second colour of the hair, at its tips. */
  tips?: Ink;
  /** Bands in the hair. */
  tie?: Ink;
  /** He wears a hat: hair lies flat under it. */
  hat?: true;
  shirt: Ink;
  /** Collar, cuffs and the rims of the shoes. */
  trim?: Ink;
  /** A band across the chest. */
  band?: Ink;
  sleeves?: 'short' | 'long' | 'none';
  cuffs?: Ink;
  gloves?: Ink;
  /** Hands of another kind: they hang on the wrist, which is the origin, and `side` is 1 for the left one. */
  hand?: (shape: Shape, look: Look, side: 1 | -1) => void;
  gloveRims?: Ink;
  pants: Ink;
  legs?: 'short' | 'long';
  pantCuffs?: Ink;
  socks?: Ink;
  shoes: Ink;
  shoeRims?: Ink;
  soles?: Ink;
  laces?: false;
  /** One piece from neck to ankles, as costumes are. */
  suit?: true;
  /** `false` for none. */
  collar?: Ink | false;
  ears?: false;
  /** How much rounder the belly is. */
  belly?: number;
  /** Width, height and head, against the usual. */
  build?: [width: number, height: number, head: number];
  face?: Face;
  wears: Wear[];
}

export const SKIN = '#ffc59a';
export const WHITE = '#ffffff';
