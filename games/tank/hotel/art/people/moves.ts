/*
 * Describes each move as key poses at shares of its length, from which makeClips makes the clips.
 * Small functions give a pose for a few angles, and calling them with opposite signs gives the two
 * ends of a swing. Moves that loop go through `round`, and their lists stop before 1, where the
 * first pose is due again. Moves that lead from one posture to another go through `through`, and
 * their lists run from 0 to 1. The keys of MOVES matter elsewhere: withRides tests how they begin,
 * and withSpots looks for Sleep and Qichuang.
 */
import { type Move, round, through } from '../../../../../tools/art/figure/moves/Move.ts';
import { even, mirror, type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';

// How people in the hotel move. Lengths are those of the figures' rig.

type Part = Partial<Pose>;

const STANDING = { legL: [2, 7, 0], legR: [-2, 7, 0], kneeL: 5, kneeR: 5 } satisfies Part;
const HANGING = { armL: [4, 16, 0], armR: [4, 16, 0], elbowL: 22, elbowR: 22 } satisfies Part;

/** Stands there, breathes, and looks about. `arms` is what they do meanwhile. */
const waiting = (arms: Part, lasts = 2.8): Move => ({
  lasts,
  at: round([
    [0, pose({ ...STANDING, ...arms })],
    [0.25, pose({ ...STANDING, ...arms, chest: [2, 0, 2], head: [-2, 14, 3], stretch: 0.985 })],
    [0.5, pose({ ...STANDING, ...arms, hips: [0, 4, 0] })],
    [0.75, pose({ ...STANDING, ...arms, chest: [2, 0, -2], head: [0, -18, -3], stretch: 0.985 })],
  ]),
  loops: true,
  stands: true,
  blinks: [0.8, 2.2],
});

interface Gait {
  /**
   * The time for two steps, one with each foot.
   */
  lasts: number;
  /** Degrees that he leans forward. */
  lean: number;
  /**
   * Degrees of swing for the legs, and for the arms if they are free. With 36, the left leg goes
   * to 40 and the right one to -25.2.
   */
  stride: number;
  /** Arms that don't swing; without them they do. */
  arms?: Part;
}

/** Little hops from foot to foot. */
function walking({ lasts, lean, stride, arms }: Gait): Move {
  // Each arm swings against the leg on its own side: the left arm is at -stride while the left leg
  // is in front.
  const swing: Part = arms ?? { armL: [-stride, 14, 0], armR: [stride, 14, 10], elbowL: 34, elbowR: 46 };
  const step = pose({
    hips: [lean, 9, 3],
    moved: [0, 1.5, 0],
    chest: [2, -14, -2],
    head: [-lean, 5, 0],
    ...swing,
    legL: [stride + 4, 4, 0],
    kneeL: 34,
    footL: 12,
    legR: [-stride * 0.7, 4, 0],
    kneeR: 32,
    footR: -18,
  });
  // The moment between two steps: the body is a little lower, and the right knee is bent most, as
  // that leg comes forward. The head turns back by `lean`, here and in the step, so that he looks
  // ahead however far he leans.
  const passing = pose({
    hips: [lean + 1, 0, 0],
    chest: [2, 0, 0],
    head: [-lean, 0, 0],
    stretch: 0.965,
    ...(arms ?? { armL: [4, 14, 4], armR: [4, 14, 4], elbowL: 40, elbowR: 40 }),
    legL: [6, 4, 0],
    kneeL: 14,
    legR: [16, 4, 0],
    kneeR: 46,
  });
  // The second half of the cycle is the first one mirrored. Arms that were given are put back as
  // they were, or the broom's arm would change from right to left at every step.
  const other = (of: Pose): Pose => ({ ...mirror(of), ...(arms && pick(of)) });
  return {
    lasts,
    at: round([
      [0, passing],
      [0.25, step],
      [0.5, other(passing)],
      [0.75, other(step)],
    ]),
    loops: true,
    stands: true,
    keys: 16,
  };
}
/** Arms that hold something don't change sides. */
const pick = ({ armL, armR, elbowL, elbowR }: Pose): Part => ({ armL, armR, elbowL, elbowR });

/** Arms out, so that nothing falls off the head. */
const BALANCING = { armL: [12, 84, 0], armR: [12, 80, 0], elbowL: 16, elbowR: 20 } satisfies Part;
/**
 * The right arm hangs almost straight, as the broom is drawn for a fist that hangs down.
 */
const WITH_BROOM = { armL: [8, 20, 0], elbowL: 26, armR: [14, 22, 0], elbowR: 4 } satisfies Part;
const RIDING = { legL: [66, 28, 0], legR: [66, 28, 0], kneeL: 74, kneeR: 74 } satisfies Part;
const REINS = { armL: [62, 8, 0], armR: [62, 8, 0], elbowL: 30, elbowR: 30 } satisfies Part;

/** He falls onto the bed behind him, and sleeps. */
const LYING = even({
  hips: [-88, 0, 0],
  moved: [0, 8.6, -46],
  head: [6, 0, 0],
  arms: [10, 34, 0],
  elbows: 10,
  legs: [4, 8, 0],
  eyes: 0.12,
});
/**
 * One number moves chest and mouth together: a breath of 6 tips the chest by 6 and opens the mouth
 * to 1.6, and 0 gives 1.
 */
const asleep = (breath: number): Pose => ({ ...LYING, chest: [breath, 0, 0], mouth: [0.9, 1 + breath / 10] });
/**
 * The top of the leap, 22 up and not yet halfway to the bed at -46. Qichuang uses it on the way
 * back, with the hips tipped forwards instead.
 */
const JUMP_BACK = even({
  hips: [-34, 0, 0],
  moved: [0, 22, -20],
  head: [10, 0, 0],
  arms: [60, 60, 0],
  legs: [46, 12, 0],
  knees: 50,
  mouth: [1.2, 1.5],
});
/**
 * Knees bent before the leap in Sleep, after the landing in Qichuang, and halfway up in SitUp.
 */
const CROUCHING = even({
  ...HANGING,
  hips: [16, 0, 0],
  stretch: 0.9,
  moved: [0, -2, 0],
  legs: [20, 8, 0],
  knees: 36,
});
/**
 * The same pose as the first one of Idle. Sleep and Sit begin with it, and Qichuang and SitUp end
 * with it, so Idle can come before or after them without a jump.
 */
const UPRIGHT = pose({ ...STANDING, ...HANGING });

/**
 * Sit ends here and SitUp begins here, so a change to this pose keeps the two in step. Qichuang
 * borrows it for sitting up in bed, with its own place and arms.
 */
const SEATED = even({
  hips: [-6, 0, 0],
  moved: [0, 2.6, -9],
  chest: [10, 0, 0],
  head: [4, 0, 5],
  arms: [54, 6, 14],
  elbows: 40,
  legs: [84, 12, 0],
  knees: 78,
});

/**
 * `side` says which leg is raised, 1 for the left. `tilt` leans the hips, and the chest leans back
 * the other way by more: 6.4 for a tilt of 4. The arms help to balance, at 92 and 76.
 */
const onWheel = (side: number, tilt: number): Pose => {
  const up = pose({
    hips: [8, 0, tilt],
    moved: [0, 23, 0],
    chest: [0, 0, -tilt * 1.6],
    armL: [20, 84 + tilt * 2, 0],
    armR: [20, 84 - tilt * 2, 0],
    elbowL: 20,
    elbowR: 20,
    legL: [66, 8, 0],
    kneeL: 62,
    legR: [30, 8, 0],
    kneeR: 42,
  });
  // Only the legs change places. The arms already follow the sign of `tilt`, so a full mirror
  // isn't needed here.
  return side > 0 ? up : { ...up, legL: up.legR, legR: up.legL, kneeL: up.kneeR, kneeR: up.kneeL };
};
const wheeling = (lasts: number): Move => ({
  lasts,
  at: round([
    [0, onWheel(1, 4)],
    [0.5, onWheel(-1, -4)],
  ]),
  loops: true,
});

/** The horse rocks below him. */
const rocking = (lasts: number, by: number, arms: Part = REINS): Move => ({
  lasts,
  at: round([
    [0, pose({ ...RIDING, ...arms, hips: [by, 0, 0], moved: [0, 18.5, 0], head: [-by, 0, 0] })],
    [0.5, pose({ ...RIDING, ...arms, hips: [-by, 0, 0], moved: [0, 20.5, -1], head: [by / 2, 0, 0] })],
  ]),
  loops: true,
});

/**
 * FeiTan has its greatest tilt where `up` is 0, and its greatest height where the tilt is 0. So he
 * drifts in a round, between 4.5 and 7.5 high, rather than to and fro on one line.
 */
const onCarpet = (tilt: number, up: number): Pose =>
  even({
    hips: [0, 0, tilt],
    moved: [0, 6 + up, 0],
    chest: [-2, 0, -tilt],
    arms: [30, 60, 0],
    elbows: 30,
    legs: [82, 46, 30],
    knees: 118,
  });

/**
 * `aside` turns hips and chest, and the head turns back so that he keeps his eyes on the work: for
 * 24 the hips give 12, the chest 24 and the head -24. The legs don't depend on it, so the feet
 * don't swing with the broom.
 */
const sweeping = (aside: number, lean: number): Pose =>
  pose({
    hips: [lean, aside / 2, 0],
    chest: [10, aside, 0],
    head: [2, -aside, 0],
    armR: [26, 10 - aside / 2, 10],
    elbowR: 6,
    armL: [50, -6 + aside / 3, 40],
    elbowL: 46,
    legL: [18, 10, 0],
    kneeL: 20,
    legR: [-12, 8, 0],
    kneeR: 14,
  });

/**
 * `by` bends the right elbow, from 70 to 98 for -14 to 14, and the head follows by a third of it.
 * All else keeps still.
 */
const signalling = (by: number): Pose =>
  pose({
    ...STANDING,
    hips: [0, 0, 3],
    head: [-2, by / 3, -4],
    armL: [20, 40, 0],
    elbowL: 40,
    armR: [70, 20, 0],
    elbowR: 84 + by,
  });

/** By the names under which the game plays them. Those that only some play have names of their own. */
export const MOVES: Record<string, Move> = {
  Idle: waiting(HANGING),
  Walk: walking({ lasts: 0.62, lean: 4, stride: 36 }),
  Run: walking({ lasts: 0.46, lean: 13, stride: 54 }),
  Sleep: {
    lasts: 2.6,
    at: through([
      [0, UPRIGHT],
      [0.08, CROUCHING],
      [0.17, JUMP_BACK],
      [0.27, asleep(0)],
      [0.33, { ...asleep(4), moved: [0, 10.4, -46] }],
      [0.4, asleep(0)],
      [0.7, asleep(6)],
      [1, asleep(0)],
    ]),
    keys: 30,
  },
  Qichuang: {
    lasts: 1,
    at: through([
      [0, asleep(0)],
      [
        0.3,
        {
          ...SEATED,
          moved: [0, 6, -36],
          armL: [120, 40, 0],
          armR: [120, 40, 0],
          mouth: [1.2, 1.8],
          eyes: 0.3,
        },
      ],
      [0.62, { ...JUMP_BACK, hips: [10, 0, 0], moved: [0, 14, -14] }],
      [0.82, CROUCHING],
      [1, UPRIGHT],
    ]),
    keys: 20,
  },
  /** He waits for the toilet, and it is urgent. */
  WcIdle: {
    lasts: 0.9,
    at: round(
      ([1, -1] as const).map((side, nth) => [
        nth / 2,
        pose({
          hips: [6, 0, side * 4],
          moved: [side, 0, 0],
          chest: [8, side * 6, 0],
          head: [-6, side * 10, side * 6],
          armL: [34, 4, 40],
          armR: [34, 4, 40],
          elbowL: 60,
          elbowR: 60,
          legL: [14, -4, 12],
          kneeL: side > 0 ? 34 : 18,
          legR: [10, -4, 12],
          kneeR: side > 0 ? 16 : 32,
        }),
      ]),
    ),
    loops: true,
    stands: true,
  },
  Sit: {
    lasts: 0.6,
    at: through([
      [0, UPRIGHT],
      [0.6, { ...SEATED, stretch: 0.94 }],
      [1, SEATED],
    ]),
  },
  SitUp: {
    lasts: 0.6,
    at: through([
      [0, SEATED],
      [0.45, CROUCHING],
      [1, UPRIGHT],
    ]),
  },
  BanYun: walking({ lasts: 0.6, lean: 3, stride: 34, arms: BALANCING }),
  BanYun_Idle: waiting(BALANCING),

  // Cleaners have their brooms with them.
  BroomIdle: waiting(WITH_BROOM),
  BroomWalk: walking({
    lasts: 0.62,
    lean: 4,
    stride: 34,
    arms: { ...WITH_BROOM, armR: [24, 24, 0], elbowR: 30 },
  }),
  Work: {
    lasts: 0.7,
    at: round([
      [0, sweeping(24, 12)],
      [0.5, sweeping(-20, 16)],
    ]),
    loops: true,
    stands: true,
  },

  /** Behind the desk. */
  Serve: waiting({ armL: [46, 18, 20], armR: [56, 22, 34], elbowL: 42, elbowR: 34 }, 2.2),
  /** At the barrier. */
  Signal: {
    lasts: 1.4,
    at: round([
      [0, signalling(-14)],
      [0.5, signalling(14)],
    ]),
    loops: true,
    stands: true,
  },

  // On his rides.
  DuLunChe_Idle: wheeling(1.1),
  DuLunChe: wheeling(0.5),
  QiMa_Idle: rocking(1.6, 3),
  QiMa_Walk: rocking(0.7, 9),
  QiMa_BanYunidle: rocking(1.6, 3, BALANCING),
  QiMa_BanYun: rocking(0.7, 9, BALANCING),
  FeiTan: {
    lasts: 1.6,
    at: round([
      [0, onCarpet(4, 0)],
      [0.25, onCarpet(0, 1.5)],
      [0.5, onCarpet(-4, 0)],
      [0.75, onCarpet(0, -1.5)],
    ]),
    loops: true,
  },
};
