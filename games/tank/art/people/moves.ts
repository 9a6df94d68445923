/*
 * Builds the tables of named moves for soldiers who stand, sit or fly. Each table is made from one
 * set of arm angles, which is spread into the poses of looking about, walking and firing, so that
 * the hands stay on whatever that soldier holds. Legs come from a shared stance, and the poses add
 * hips, chest and head on top. The two moves in `ending` are shared by all three tables and set
 * arms of their own. Times of key poses are fractions of `lasts`, not absolute times.
 */
import { type Move, round, through } from '../../../../tools/art/figure/moves/Move.ts';
import { even, type Pose, pose } from '../../../../tools/art/figure/moves/pose.ts';

// Moves of soldiers. Their hands never leave the gun, which hangs on the chest: hips, back, head and legs do
// the moving, and arms stay as they hold it. The battle plays moves by these names.

export type Arms = Pick<Pose, 'armL' | 'armR' | 'elbowL' | 'elbowR'>;

/**
 * One leg is a little ahead of the other. Stances are spread before the other parts of a pose, so
 * a pose can still replace any of these values.
 */
const STANDING = { legL: [4, 9, 0], legR: [-4, 9, 0], kneeL: 6, kneeR: 6 } satisfies Partial<Pose>;
const SITTING = { legL: [84, 14, 0], legR: [84, 14, 0], kneeL: 76, kneeR: 76 } satisfies Partial<Pose>;
const DANGLING = {
  legL: [-20, 8, 0],
  legR: [8, 8, 0],
  kneeL: 40,
  kneeR: 62,
  footL: -40,
  footR: -40,
} satisfies Partial<Pose>;

/** Thrown through the air: limbs spread, mouth open. Everybody ends like this. */
const flung: Move = {
  lasts: 1,
  at: round([
    [
      0,
      pose({
        chest: [-14, 0, 0],
        head: [20, 0, 10],
        armL: [120, 70, 0],
        armR: [60, 90, 0],
        elbowL: 20,
        elbowR: 30,
        legL: [70, 30, 0],
        kneeL: 50,
        legR: [-10, 40, 0],
        kneeR: 20,
        mouth: [1.3, 2.4],
      }),
    ],
    [
      0.5,
      pose({
        chest: [-10, 0, 0],
        head: [14, 0, -10],
        armL: [60, 100, 0],
        armR: [130, 64, 0],
        elbowL: 34,
        elbowR: 16,
        legL: [-14, 36, 0],
        kneeL: 24,
        legR: [64, 34, 0],
        kneeR: 56,
        mouth: [1.5, 2],
      }),
    ],
  ]),
  loops: true,
};

/** Back on the ground: he sits there and sways. */
const dizzy: Move = {
  lasts: 1.6,
  at: round(
    ([-1, 1] as const).map((side, nth) => [
      nth / 2,
      pose({
        hips: [-4, 0, side * 4],
        moved: [0, -10.5, 0],
        spine: [14, 0, 0],
        chest: [10, 0, side * 6],
        head: [8, 0, side * -16],
        armL: [24, 20, 0],
        armR: [24, 20, 0],
        elbowL: 20,
        elbowR: 20,
        legL: [88, 24, 0],
        legR: [88, 24, 0],
        kneeL: 10,
        kneeR: 10,
        mouth: [1, 1.3],
      }),
    ]),
  ),
  loops: true,
};

/** How everybody ends whom a shot has thrown off his feet. */
const ending: Record<string, Move> = { Npc_death: flung, Dizzy: dizzy };

/** He looks about, then back at the player. */
const watch = (arms: Arms, legs: Partial<Pose>): Move => ({
  lasts: 3.2,
  at: round([
    [0, pose({ ...arms, ...legs, hips: [0, 14, 0], chest: [4, 0, 0], head: [0, -12, 6] })],
    [0.2, pose({ ...arms, ...legs, hips: [0, 14, 0], chest: [7, 0, 0], head: [2, -12, 6], stretch: 0.985 })],
    [0.42, pose({ ...arms, ...legs, hips: [0, 16, 0], chest: [4, 4, 0], head: [-2, 22, 0] })],
    [0.55, pose({ ...arms, ...legs, hips: [0, 16, 0], chest: [7, 4, 0], head: [0, 24, 0], stretch: 0.985 })],
    [0.75, pose({ ...arms, ...legs, hips: [0, 12, 0], chest: [4, -2, 0], head: [0, -34, 4] })],
  ]),
  loops: true,
  blinks: [0.9, 2.1],
  keys: 16,
});

/** The shot throws him back. */
const fire = (arms: Arms, legs: Partial<Pose>): Move => {
  // First and last key of the shot, so it ends where it began. Hips and head are turned as in the
  // first key of `watch`, which keeps the change between the two small. The kick comes at 0.12 *
  // 0.5 = 0.06, and the swing past the aim at 0.3.
  const aim = pose({ ...arms, ...legs, hips: [0, 14, 0], chest: [6, 0, 0], head: [0, -12, 10] });
  return {
    lasts: 0.5,
    at: through([
      [0, aim],
      [
        0.12,
        pose({
          ...arms,
          ...legs,
          hips: [-8, 8, 0],
          moved: [0, -0.6, -1.6],
          chest: [-12, -6, 0],
          head: [8, -8, 8],
          mouth: [1.2, 1.6],
        }),
      ],
      [0.6, pose({ ...arms, ...legs, hips: [2, 15, 0], chest: [9, 2, 0], head: [-2, -13, 10] })],
      [1, aim],
    ]),
    keys: 12,
  };
};

/** Little hops, as if somebody moved him over the table. */
const walk = (arms: Arms): Move => {
  // The top of one hop: 1 puts the left leg ahead, -1 the right. The chest turns back by the 8
  // that the hips turn, which keeps the gun pointing ahead while the legs change.
  const step = (side: 1 | -1) => {
    const [ahead, behind] = [
      { leg: [48, 4, 0], knee: 40, foot: 14 },
      { leg: [-26, 4, 0], knee: 30, foot: -20 },
    ] as const;
    const [left, right] = side > 0 ? [ahead, behind] : [behind, ahead];
    // The leg angles are copied because `as const` made them read-only, and a pose wants ordinary
    // triples.
    return pose({
      ...arms,
      hips: [4, side * 8, side * 4],
      moved: [0, 2.6, 0],
      chest: [2, -side * 8, 0],
      head: [-4, 2, -side * 4],
      legL: [...left.leg],
      kneeL: left.knee,
      footL: left.foot,
      legR: [...right.leg],
      kneeR: right.knee,
      footR: right.foot,
    });
  };
  // The landing between hops: knees bent alike and the body squashed to 0.94, so it can lead into
  // a step of either side.
  const down = pose({
    ...arms,
    ...STANDING,
    hips: [6, 0, 0],
    stretch: 0.94,
    legL: [16, 6, 0],
    legR: [16, 6, 0],
    kneeL: 28,
    kneeR: 28,
    footL: 12,
    footR: 12,
  });
  // Two hops to a round, with the same landing at 0 and 0.5. There is no key at 1, since the loop
  // leads from the last step back to the first landing.
  return {
    lasts: 1,
    at: round([
      [0, down],
      [0.22, step(1)],
      [0.5, down],
      [0.72, step(-1)],
    ]),
    loops: true,
    stands: true,
    keys: 16,
  };
};

/**
 * `stands` is added here and not in `watch` or `fire`, because sitting soldiers use those too.
 */
export const standing = (arms: Arms): Record<string, Move> => ({
  Npc_baitou: { ...watch(arms, STANDING), stands: true },
  Npc_yidong: walk(arms),
  Fire: { ...fire(arms, STANDING), stands: true },
  ...ending,
});

/**
 * Sit and SitFire differ from the names in `standing`, so one soldier can spread both tables
 * together. The names they share are the endings, which are the same moves in both.
 */
export const sitting = (arms: Arms): Record<string, Move> => ({
  Sit: watch(arms, SITTING),
  SitFire: fire(arms, SITTING),
  ...ending,
});

/** Legs dangle, and everything sways under the jet pack. */
export function flying(arms: Arms): Record<string, Move> {
  // The chest takes back the roll of the hips, and the head takes back 0.7 of their pitch: at a
  // pitch of 30 it lifts by 21, so he still looks ahead.
  const lean = (pitch: number, roll: number, up: number) =>
    pose({
      ...arms,
      ...DANGLING,
      hips: [pitch, 0, roll],
      moved: [0, up, 0],
      chest: [-6, 0, -roll],
      head: [-pitch * 0.7, 0, -roll],
    });
  const hang = even({ ...arms, ...DANGLING, hips: [10, 0, 0], chest: [-2, 0, 0], head: [-8, 0, 0] });
  const back = even({
    ...arms,
    ...DANGLING,
    hips: [-6, 0, 0],
    moved: [0, 0, -2],
    chest: [-10, 0, 0],
    head: [6, 0, 0],
    mouth: [1.2, 1.6],
  });
  // Roll is greatest at 0 and 0.5, height at 0.25 and 0.75; being a quarter apart, they make him
  // circle gently and not just bob. Fire has the same name as in `standing`, so spreading both
  // tables into one soldier would lose one of the two.
  return {
    Fly: {
      lasts: 1.6,
      at: round([
        [0, lean(30, 3, 0)],
        [0.25, lean(27, 0, 1.2)],
        [0.5, lean(30, -3, 0)],
        [0.75, lean(33, 0, -1.2)],
      ]),
      loops: true,
    },
    Fire: {
      lasts: 0.3,
      at: round([
        [0, hang],
        [0.3, back],
      ]),
      loops: true,
      keys: 8,
    },
    ...ending,
  };
}
