/*
 * Lists the heads a player can choose and builds one on request. An entry in HEADS joins a
 * hairstyle function with its hair colour and face colours; makeHead runs that function and
 * returns skin, hair and face patch as separate shapes, together with the drawing for the patch.
 */
import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { GRID } from '../../../look/expressions.ts';
import { SKIN } from './body.ts';
import { drawFaces, type FaceStyle } from './face.ts';
import { bob, curls, ponytail, waves } from './hairstyles.ts';
import { facePatch, skull } from './head.ts';

/**
 * satisfies checks each entry as a pair of dark and light, yet keeps the names, so a misspelt LIPS
 * key fails to compile.
 */
const LIPS = {
  rose: ['#d1476a', '#f0738d'],
  coral: ['#dd5544', '#f78a78'],
  berry: ['#a8325f', '#cf5880'],
  pink: ['#e0588a', '#ff90b4'],
} satisfies Record<string, FaceStyle['lips']>;

interface HeadLook {
  style: (shape: Shape, hair: Ink) => void;
  hair: string;
  face: FaceStyle;
}

/** The heads that a player can swipe through. Another one is an entry here. */
export const HEADS: readonly HeadLook[] = [
  {
    style: waves,
    hair: '#8d4c2e',
    face: { iris: ['#8a4a22', '#e09a4e'], shadow: '#ff9c8a', brow: '#6b3a26', lips: LIPS.rose },
  },
  {
    style: bob,
    hair: '#2f2a4a',
    face: { iris: ['#3c4a9a', '#8fb4ff'], shadow: '#b99cff', brow: '#34294a', lips: LIPS.berry },
  },
  {
    style: ponytail,
    hair: '#f0b04e',
    face: { iris: ['#1f7f86', '#7fe6d8'], shadow: '#ffb48a', brow: '#b8752c', lips: LIPS.coral },
  },
  {
    style: curls,
    hair: '#c8502e',
    face: { iris: ['#3f7a34', '#b8e070'], shadow: '#ffa98f', brow: '#9a3f24', lips: LIPS.pink },
  },
];

interface Head {
  skin: Shape;
  hair: Shape;
  /** The patch that carries the face, and the drawing of that face. */
  face: Shape;
  drawing: string;
}

export function makeHead(number: number): Head {
  // Numbers start at 1. The exclamation mark checks nothing at run time: 0 or 5 finds no entry,
  // and taking it apart throws.
  const { style, hair: colour, face } = HEADS[number - 1]!;
  const [skin, hair] = [new Shape(), new Shape()];
  skull(skin, SKIN, mix(SKIN, '#ff7a66', 0.3));
  style(hair, colour);
  return { skin, hair, face: facePatch(GRID), drawing: drawFaces(face) };
}
