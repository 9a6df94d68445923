import { tweens } from '../../../engine/time/Tweens.ts';
import { DAILY, type LevelKind } from '../race/LevelState.ts';
import { FIRST_CHALLENGE } from '../save/daily.ts';
import { scenery } from '../world/scenery.ts';

type Channels = [red: number, green: number, blue: number];

interface Palette {
  sky: Channels;
  fog: Channels;
  sea: Channels;
}

/** The first is the classic race's; the daily challenges take turns with the others. */
const PALETTES: Palette[] = [
  { sky: [136, 205, 255], fog: [58, 176, 248], sea: [23, 128, 189] },
  { sky: [72, 111, 108], fog: [72, 111, 108], sea: [218, 190, 143] },
  { sky: [128, 116, 92], fog: [112, 97, 68], sea: [43, 66, 107] },
  { sky: [11, 19, 55], fog: [38, 30, 81], sea: [232, 171, 228] },
  { sky: [62, 118, 135], fog: [112, 118, 116], sea: [225, 226, 182] },
];
const CHANGE_MS = 2000;

export function paletteOf(kind: LevelKind, challenge: number): number {
  return kind === DAILY ? ((challenge - FIRST_CHALLENGE) % 4) + 1 : 0;
}

/** Sky and fog pass into the new colours; the sea has them at once. */
export function showPalette(index: number): void {
  const { sky, fog, sea } = PALETTES[index]!;
  scenery.palette = index;
  scenery.sea.setRGB(...shares(sea), 'srgb');
  for (const [color, goal] of [
    [scenery.sky, sky],
    [scenery.fog, fog],
  ] as const) {
    const [r, g, b] = shares(goal);
    tweens.stop(color);
    const { r: red, g: green, b: blue } = color.clone().setRGB(r, g, b, 'srgb');
    tweens.to(color, { r: red, g: green, b: blue }, CHANGE_MS);
  }
}

const shares = (channels: Channels) => channels.map((value) => value / 255) as Channels;
