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
const LOUDNESS = -19;
const MUSIC_KBIT = 64;

/** Every sound of the game: what makes it, and how loud it is (LUFS). */
export const SOUNDS = {
  // A hook flies, and bites.
  PlayerShortRope: [world.cast, -19],
  HookBite: [world.bite, -16],
  // Something hangs on the hook; sounds until it is thrown.
  PlayerRopeDim: [world.creak, -30],
  // A rope comes back.
  PlayerRef: [world.windBack, -20],
  // A villain is knocked away; one of the two.
  EnemyDie: [world.wah, -17],
  EnemyDieTwo: [world.yow, -18],
  // An agent shoots.
  EnenyShot: [world.pop, -17],
  Explosion: [world.blast, -13],
  // A copter fires a missile.
  Fireworks_Misc: [world.rocket, -20],
  // Something heavy hits something; wood breaks.
  Thud: [world.thud, -19],
  WoodBreak: [world.woodBreak, -17],
  Button: [button, -19],
  Win: [win, -14],
  Fail: [fail, -17],
  Coins: [coins, -19],
  Combo: [combo, -18],
  // Something new is the player's.
  Unlock: [unlock, -17],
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
