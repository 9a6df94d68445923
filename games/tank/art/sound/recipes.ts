import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { perform, type Source, short } from '../../../../tools/art/tone/effect.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { play } from '../../../../tools/art/tone/song.ts';
import { level, type Stereo } from '../../../../tools/art/tone/stereo.ts';
import type { Wave } from '../../../../tools/art/tone/wave.ts';
import { type EngineName, type SoundName, soundFile } from '../../sound/names.ts';
import { blades, buzz, motor, snore, tracks } from './engines.ts';
import { beam, cannon, diving, popGun, purr, rattle, ricochet, rocket } from './guns.ts';
import { bricks, burst, clonk } from './hits.ts';
import { march } from './march.ts';
import { scopeDown, scopeUp } from './scope.ts';
import { coin, lose, win } from './screens.ts';

/**
 * Every sound of the game by the name that code asks for: what makes it, and how loud it is (LUFS). Many names are
 * pinyin.
 */
export const EFFECTS = {
  Btn: [button, -19],
  // The scope goes up (miao zhun: aim), and down.
  miaozhun: [scopeUp, -21],
  quxiaoMiaoZhun: [scopeDown, -23],
  // A big gun, and its shell bursting or striking a wall.
  tankack: [cannon, -12],
  playerZiDanBaozha: [burst, -12],
  paoDanDaQiangBi: [bricks, -15],
  // Soldiers' pop guns, their shots striking a wall, and their rockets.
  npcack: [popGun, -21],
  npcXiaoBingSheJi: [rattle, -22],
  xiaoBingDaQiangBi: [ricochet, -24],
  npcdaodan: [rocket, -19],
  // The copter's gun and rockets, and the boss's beams.
  airFire: [purr, -21],
  airDaoDan: [diving, -19],
  boosSheJi: [beam, -18],
  playerHit: [clonk, -16],
  coin: [coin, -21],
  win: [win, -14],
  lose: [lose, -16],
} satisfies Record<string, [Source, number]>;

/** Engines, heard until their machine stops. They lie under everything else. */
export const ENGINES = {
  tankMove: [tracks, -33],
  uavFly: [buzz, -34],
  airFly: [blades, -31],
  effectMoveLeft: [motor, -28],
  effectSnore: [snore, -28],
} satisfies Record<string, [() => Wave, number]>;

/** As loud as a phone plays other things, with room for the guns above it. */
const MUSIC = -21;

/** One loudspeaker is enough for what has no place in the room. */
const single = (source: Source, [left, right]: Stereo): Stereo | [Wave] =>
  typeof source === 'function' ? [left] : [left, right];

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => soundFiles(soundFile(name as SoundName), single(source, short(source, lufs))),
  })),
  ...Object.entries(ENGINES).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () =>
      soundFiles(soundFile(name as EngineName), single(source, level(perform(source), lufs)), { loop: true }),
  })),
  {
    name: 'BGM',
    from: [],
    make: () => soundFiles(soundFile('BGM'), level(play(march), MUSIC), { loop: true, quality: 1 }),
  },
];
