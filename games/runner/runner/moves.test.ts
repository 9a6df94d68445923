/*
 * Drives a runner along a track of three pieces by stepping the clock, and checks the moves,
 * heights and speeds that come of it. The track is opened once for all cases, and each case starts
 * its own race at the `z` that it needs.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { clock } from '../../../engine/time/Clock.ts';
import { race } from '../race/Race.ts';
import { box, FLOOR, openTrack, pass, piece, startRace, type VolumeNote } from '../testing/track.ts';
import { AnimType, isJumping } from './AnimType.ts';
import type { Player } from './Player.ts';

const WALL = 2;

/** One piece with a bit of everything; each stands where its test looks for it. */
const PLACES: VolumeNote[] = [
  { name: 'CollisionJumpScript_0.02_6', z: 3 },
  { name: 'CollisionFlipScript_0.01', z: 9 },
  { name: 'CollisionSlideScript_0.01', z: 13, size: [3, 0.6, 2] },
  { name: 'CollisionSideslipRightScript', x: 10, z: 6, size: [1, 4, 10], y: FLOOR + 1 },
];

beforeAll(() =>
  openTrack([
    piece('Stage1', PLACES),
    piece(
      'Stage2',
      [{ name: 'CollisionClimbScript', z: 11, y: FLOOR + WALL / 2, size: [3, WALL, 0.6] }],
      [
        [0, 8],
        [9, 20],
      ],
    ),
    piece('Stage3').add(
      box('edge', [0.6, 2, 1], [-1.2, FLOOR + 1, 10]),
      box('air wall', [0.2, 4, 20], [-1.4, FLOOR + 1, 10]),
    ),
  ]),
);

/** What a runner does one after the other in the given time. */
function watch(player: Player, seconds: number): AnimType[] {
  // The move he starts with comes first; after that only changes are noted, so a move that begins
  // and ends within one tick is missed.
  const seen = [player.animType];
  for (let tick = 0; tick < seconds * 60; tick++) {
    clock.step();
    if (player.animType !== seen.at(-1)) seen.push(player.animType);
  }
  return seen;
}

const { run, jump, falling, fallToLand, fallToRun, flip, slide, clim, onWallRight } = AnimType;

describe('a runner', () => {
  // Stage2 begins at 20, so 27.5 lies just before its gap from 28 to 29, and 30.3 just before the
  // wall at 31.
  it.each([
    ['is thrown up by a pad and lands', 2.3, [run, jump, falling, fallToLand, run]],
    ['turns over in the air', 8.3, [run, flip, falling]],
    ['slides and runs on', 11.5, [run, slide, run]],
    ['jumps over a gap by himself', 27.5, [run, jump, falling, fallToLand, run]],
    ['climbs a wall and leaps over its top', 30.3, [run, clim, jump, falling, fallToLand, run]],
  ])('%s', (_, z, moves) => {
    // Only the beginning counts: in five seconds he may go on to further moves.
    expect(watch(startRace({ z }), 5).slice(0, moves.length)).toEqual(moves);
  });

  it('keeps within the most that boosts can give, and loses it slowly', () => {
    const player = startRace({ z: 42 });
    for (let times = 0; times < 4; times++) player.speedWAdd(0.03);
    // The third boost would make 0.09 and is cut to `SPEED.mostBoost`, hence the exact match.
    expect(player.m_speedWAdd).toBe(0.08);
    clock.step(100);
    expect(player.m_speedWAdd).toBeCloseTo(0.078, 3);
  });

  it('jumps twice as high from a pad that he falls on, and not at all while he jumps', () => {
    const heights = [run, falling, jump].map((before) => {
      const player = startRace({ z: 16 });
      player.play(before);
      // Kind 2 is `JumpKind.pad`.
      player.moves.onJump(2, 0);
      let highest = 0;
      for (let tick = 0; tick < 120; tick++) {
        clock.step();
        highest = Math.max(highest, player.owner.position.y - FLOOR);
      }
      return highest;
    });
    expect(heights[0]).toBeCloseTo(0.88, 1);
    // The pad doubles the speed of the leap, and height grows with its square: about four times
    // 0.88.
    expect(heights[1]).toBeCloseTo(3.6, 1);
    expect(heights[2]).toBeCloseTo(0, 1);
  });

  it('runs along a wall, and jumps off at a new push of the stick', () => {
    const player = startRace({ z: 4, x: 10 });
    player.m_speedAD = -0.02;
    expect(watch(player, 1)).toEqual([run, onWallRight]);
    expect(player.owner.position.y).toBeGreaterThan(FLOOR - 0.05);
    // A push the other way clears `pushToWall`. Until then the held −0.02 counts as the push that
    // brought him there, and he doesn't jump.
    player.m_speedAD = 0.001;
    expect(watch(player, 0.2)).toEqual([onWallRight]);
    player.m_speedAD = -0.02;
    clock.step(2);
    expect(isJumping(player.animType)).toBe(true);
  });

  it('gets past an edge though the stick is held against it', () => {
    const player = startRace({ z: 47 });
    // With no headway at all, `pace` falls below 0.4 after 11 ticks (0.92 to the 11th), and he
    // then steers the other way for 13.
    player.m_speedAD = -0.035;
    pass(4);
    expect(player.owner.position.z).toBeGreaterThan(52);
  });

  it('comes back to the last floor when he has fallen, without his boost', () => {
    const player = startRace({ z: 27.5 });
    pass(1.8);
    player.speedWAdd(0.05);
    player.owner.position.x = 5;
    pass(3.2);
    const { x, y, z } = player.owner.position;
    expect([x, Math.round(y)]).toEqual([0, FLOOR]);
    // A little behind the edge of the floor that begins at 29.
    expect(z).toBeGreaterThan(30);
    expect(z).toBeLessThan(33);
    // Decay alone would take only about 0.004 off 0.05 in this time, so the zero comes from
    // `recoveryMove`.
    expect(player.m_speedWAdd).toBe(0);
  });

  it('loses most of his boost to puffs, and sighs, only when he falls into them', () => {
    const answers = [run, falling].map((before) => {
      const player = startRace({ z: 16 });
      let sighs = 0;
      race.on('sank', null, () => sighs++);
      player.play(before);
      // He has no boost yet, so even a falling runner doesn't sigh here. The second call leaves
      // him a fifth of 0.05.
      player.moves.SlowDown();
      player.m_speedWAdd = 0.05;
      player.moves.SlowDown();
      race.clear('sank');
      return [player.m_speedWAdd.toFixed(2), sighs];
    });
    expect(answers).toEqual([
      ['0.05', 0],
      ['0.01', 1],
    ]);
  });

  it('lands at speed in a longer stride', () => {
    const player = startRace({ z: 15 });
    player.speedWAdd(0.03);
    player.moves.onJump(2, 0);
    // The boost must still reach `FAST.land` when he touches down, or `onTouchdown` would choose
    // `fallToLand`.
    expect(watch(player, 2)).toContain(fallToRun);
  });
});
