import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect, music, perform, type Source } from '../../../../tools/art/tone/effect.ts';
import { humFiles } from '../../../../tools/art/tone/encode.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import type { Wave } from '../../../../tools/art/tone/wave.ts';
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
  Btn: [button, -18],
  // The scope goes up (miao zhun: aim), and down.
  miaozhun: [scopeUp, -18],
  quxiaoMiaoZhun: [scopeDown, -20],
  // A big gun, and its shell bursting or striking a wall.
  tankack: [cannon, -12],
  playerZiDanBaozha: [burst, -11],
  paoDanDaQiangBi: [bricks, -16],
  // Soldiers' pop guns, their shots striking a wall, and their rockets.
  npcack: [popGun, -19],
  npcXiaoBingSheJi: [rattle, -20],
  xiaoBingDaQiangBi: [ricochet, -20],
  npcdaodan: [rocket, -17],
  // The copter's gun and rockets, and the boss's beams.
  airFire: [purr, -18],
  airDaoDan: [diving, -17],
  boosSheJi: [beam, -16],
  playerHit: [clonk, -14],
  coin: [coin, -18],
  win: [win, -12],
  lose: [lose, -14],
} satisfies Record<string, [Source, number]>;

/** Engines, heard until their machine stops. They lie under everything else. */
export const ENGINES = {
  tankMove: [tracks, -31],
  uavFly: [buzz, -32],
  airFly: [blades, -30],
  effectMoveLeft: [motor, -28],
  effectSnore: [snore, -28],
} satisfies Record<string, [() => Wave, number]>;

export const MUSIC = { BGM: march } satisfies Record<string, Song>;

const folder = 'Sound';

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => effect(name, source, lufs, folder)),
  ...Object.entries(ENGINES).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => humFiles(`${folder}/${name}.ogg`, [level(perform(source), lufs)[0]]),
  })),
  ...Object.entries(MUSIC).map(([name, song]) => music(name, song, { loudness: -24, folder })),
];
