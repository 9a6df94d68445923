import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { perform, type Source, short } from '../../../../tools/art/tone/effect.ts';
import { humFiles, soundFiles } from '../../../../tools/art/tone/encode.ts';
import { play } from '../../../../tools/art/tone/song.ts';
import { level, type Stereo } from '../../../../tools/art/tone/stereo.ts';
import type { Wave } from '../../../../tools/art/tone/wave.ts';
import { type EngineName, type SoundName, soundFile, type VoiceName } from '../../sound/names.ts';
import { blades, buzz, motor, snore, tracks } from './engines.ts';
import { beam, cannon, diving, popGun, purr, rattle, ricochet, rocket } from './guns.ts';
import { bricks, burst, clonk } from './hits.ts';
import { march } from './march.ts';
import { scopeDown, scopeUp } from './scope.ts';
import { coin, lose, win } from './screens.ts';

/** Every sound of the game by the name that code asks for: what makes it, and how loud it is (LUFS). */
const EFFECTS: Record<SoundName, [Source, number]> = {
  Btn: [button, -18],
  miaozhun: [scopeUp, -18],
  quxiaoMiaoZhun: [scopeDown, -20],
  tankack: [cannon, -12],
  playerZiDanBaozha: [burst, -11],
  paoDanDaQiangBi: [bricks, -16],
  xiaoBingDaQiangBi: [ricochet, -20],
  playerHit: [clonk, -14],
  npcack: [popGun, -19],
  npcXiaoBingSheJi: [rattle, -20],
  npcdaodan: [rocket, -17],
  airFire: [purr, -18],
  airDaoDan: [diving, -17],
  boosSheJi: [beam, -16],
  coin: [coin, -18],
  win: [win, -12],
  lose: [lose, -14],
};

/** Engines, heard until their machine stops. They lie under everything else. */
const ENDLESS: Record<EngineName | VoiceName, [() => Wave, number]> = {
  tankMove: [tracks, -31],
  uavFly: [buzz, -32],
  airFly: [blades, -30],
  effectMoveLeft: [motor, -28],
  effectSnore: [snore, -28],
};

/** As loud as a phone plays other things, with room for the guns above it. */
const MUSIC = -24;

/** One loudspeaker is enough for what has no place in the room. */
const single = (source: Source, [left, right]: Stereo): Stereo | [Wave] =>
  typeof source === 'function' ? [left] : [left, right];

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => soundFiles(soundFile(name as SoundName), single(source, short(source, lufs))),
  })),
  ...Object.entries(ENDLESS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => humFiles(soundFile(name as SoundName), single(source, level(perform(source), lufs))),
  })),
  {
    name: 'BGM',
    from: [],
    make: () => soundFiles(soundFile('BGM'), level(play(march), MUSIC), { loop: true, quality: 1 }),
  },
];
