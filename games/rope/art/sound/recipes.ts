import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { perform, type Source, short } from '../../../../tools/art/tone/effect.ts';
import { wavFile } from '../../../../tools/art/tone/encode.ts';
import { play, type Song } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import { caper } from './caper.ts';
import { coins, combo, fail, unlock, win } from './screens.ts';
import { treasure } from './treasure.ts';
import * as world from './world.ts';

/** Music in LUFS: as loud as a phone plays other things, with room for the sounds above it. */
const LOUDNESS = -23;
const MUSIC_KBIT = 64;

/** Every sound of the game: what makes it, and how loud it is (LUFS). */
export const SOUNDS = {
  // A hook flies, and bites.
  PlayerShortRope: [world.cast, -17],
  HookBite: [world.bite, -14],
  // Something hangs on the hook; sounds until it is thrown.
  PlayerRopeDim: [world.creak, -30],
  // A rope comes back.
  PlayerRef: [world.windBack, -17],
  // A villain is knocked away; one of the two.
  EnemyDie: [world.wah, -14],
  EnemyDieTwo: [world.yow, -15],
  // An agent shoots.
  EnenyShot: [world.pop, -15],
  Explosion: [world.blast, -10],
  // A copter fires a missile.
  Fireworks_Misc: [world.rocket, -16],
  // Something heavy hits something; wood breaks.
  Thud: [world.thud, -15],
  WoodBreak: [world.woodBreak, -14],
  Button: [button, -18],
  Win: [win, -11],
  Fail: [fail, -13],
  Coins: [coins, -16],
  Combo: [combo, -14],
  // Something new is the player's.
  Unlock: [unlock, -13],
} satisfies Record<string, [Source, number]>;
/** Sounds that go on and on until they are stopped. */
const ENDLESS = new Set<string>(['PlayerRopeDim']);

export const MUSIC = {
  battleBGM: caper,
  // In the treasure room and before the shop stand.
  treasureBGM: treasure,
} satisfies Record<string, Song>;

export const sound: Recipe[] = [
  ...Object.entries(SOUNDS).map(([name, [source, lufs]]): Recipe => {
    const path = `res/Other/sound/wav/${name}.wav`;
    const loop = ENDLESS.has(name);
    const make = () => wavFile(path, loop ? level(perform(source), lufs) : short(source, lufs), { loop });
    return { name, from: [], make };
  }),
  ...Object.entries(MUSIC).map(
    ([name, song]): Recipe => ({
      name,
      from: [],
      make: () =>
        wavFile(`res/Other/music/${name}.wav`, level(play(song), LOUDNESS), {
          loop: true,
          bitrate: MUSIC_KBIT,
        }),
    }),
  ),
];
