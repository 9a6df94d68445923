import type { Share } from '../../../engine/Share.ts';

/**
 * Every number that shapes how the game plays. Lengths are world units (about a metre), times say whether
 * they are milliseconds (`Ms`) or seconds, forces act for one tick of 1/60 s on a body.
 */

/** How much of every force below reaches a body: people and crates weigh 1, and should stay in the picture. */
export const FORCE: Share = 0.5;

/** A cast. */
export const HOOK = {
  /** Units per second. */
  speed: 50,
  /** The same on its way home, when its rope is wound back. */
  returns: 50,
  /** How far away something can be hooked. */
  reach: 200,
  /** How far the hook flies when nothing is there to be hooked. */
  missed: 10,
  /** A swipe that came before the bite waits this long after it: the rope must be seen to snap tight. */
  bitesMs: 90,
  /** After a swipe the hook stays in what is flung that long: the pull is seen, and the hook soon home for the next cast. */
  trailsMs: 50,
};

/** How a swipe becomes a force. The player pulls: things come, or fly to the side. */
export const THROW = {
  towardsPlayer: -1000,
  /** A swipe straight down pulls up a little, so that feet leave the ground. */
  liftDown: 50,
  sideways: 2,
  liftSideways: 10,
  /** What hangs on a rope is pulled off its feet as well: units per second, upwards. */
  hop: 4.2,
  hopSideways: 2.4,
  /** Thrown to the side, it finds a villain or barrel between so many units, and so far nearer or farther. */
  steersNear: 0.5,
  steersFar: 7,
  steersDeep: 2.5,
  /** Where the force grips, seen from the middle of the body. */
  grip: 0.2,
  spinDamping: 0.8,
  damping: 0.7,
  /** What was flung is gone after this. */
  lastsMs: 1000,
};

/** A blast throws up whoever is near; barrels set one another off. */
export const BLAST = {
  distance: 4,
  /** Force for each unit between the blast and what it throws. */
  push: 25,
  /** And besides, for everybody alike, away from it. */
  away: 420,
  /** Share of it to the side: on a narrow screen whoever is blown up should still be seen. */
  aside: 0.35 satisfies Share,
  lift: 800,
  /** Whom one blast has thrown up already, the next ones only toss a little: he comes down again. */
  liftAgain: 120,
  /** From barrel to barrel a chain takes so long (milliseconds). */
  rollsMs: 140,
  spinDamping: 0.2,
};

/** What falls or is hurled sets off barrels this near. */
export const SETS_OFF = { weight: 4, brick: 1, copter: 8 };

/** A hook tears a weight off its hoist with this speed, units per second: it shall be felt. */
export const WEIGHT_FALLS = 7;
/** What a falling weight does to those it lands on. */
export const WEIGHT_PUSH = { x: 400, y: -400, z: 0 };
/** And to villains who run into it when it lies there. */
export const WEIGHT_TRIPS = { away: 420, up: 330 };
/** Force of a brick for each unit between it and whom it hits. */
export const BRICK_PUSH = 4;

/** Villains. */
export const VILLAIN = {
  /** Others this near to a hook are bound to it as well. */
  binding: 3,
  /** Cosine of the tilt at which somebody has fallen over. */
  topples: 0.5,
  /** And of the tilt with which nobody stays on his feet after a blast. */
  stands: 0.9,
  /** Whoever comes down faster than this raises dust, units per second. */
  thumps: 4,
  /** Slower than this he has come down, units per second. */
  settles: 0.5,
  /** Blown so far from the middle of the road, nobody sees him any more: he is out, too. */
  strays: 3,
  goneMs: 1000,
  /** Whoever is flung at somebody else knocks him over from this speed on, units per second. */
  knocks: 3.5,
  /** Share of that speed that goes over to him, and how much he is lifted, units per second. */
  takesOver: 0.55 satisfies Share,
  hops: 3.2,
};

/** Villains who walk to the player. */
export const WALKER = {
  /** Units per second. */
  speed: 1,
  /** This near he strikes. */
  strikes: 5,
  punchMs: 400,
  failsMs: 2000,
  /** Seconds in which he stands there amazed when the player gets up again. */
  gapes: 2.5,
};

/** Waves: villains who drop out of the sky while the player is busy. */
export const WAVE = {
  /** The next one comes when nobody has stood for so many seconds. */
  breath: 0.6,
  /** From how high they fall, and how many seconds that takes. */
  high: 11,
  falls: 0.43,
  /** Flat from the fall, they spring back in so many seconds; then they do what they came for. */
  springs: 0.26,
  /** Those in the middle come first: seconds later for each unit beside it. */
  beside: 0.07,
};

/** Up to this level (index) nobody sets off or shoots before the player has done it once, or so many seconds are over. */
export const LEARNER = { level: 2, seconds: 50 };

/** Friends who walk to and fro: ways per second. */
export const FRIEND_WAYS = 0.2;

/** Villains who shoot. */
export const SHOOTER = {
  looksMs: 2500,
  /** Seconds in which the warning fills. */
  warns: 4,
  reloadsMs: 1000,
  /** At most one shot in this time, whoever shoots. */
  pauseMs: 1000,
};

/** Darts stick to the player's face for up to a second (`ahead`, as with rockets): he sees who has shot. */
export const BULLET = { speed: 4, ahead: 1.2, reflected: 3, lostSeconds: 5 };

/** Copters; times in seconds. */
export const COPTER = {
  between: [8, 11],
  firstWait: [4, 6],
  /** One that drops in behind crates is seen to fly down so long, and warns then. */
  fliesIn: 2,
  warns: 4,
  rearmsMs: 1000,
  throws: { sideways: 2, down: 4, towardsPlayer: -800 },
  /** Beyond these it is lost. */
  bounds: { low: -10, high: 50, far: 100 },
} as const;

export const MISSILE = {
  /** Units per second. */
  speed: 5,
  /** Whoever is revived has at least so many seconds until one that flies arrives. */
  spares: 3,
  /** It is seen to fly so much faster, and then sticks to the player's face until it counts: about half a second. */
  ahead: 1.15,
  /** Fired from behind crates, it is seen to climb to this height first, in units. */
  climbs: 4.2,
};

/** Villains who go in quick succession make a combo. */
export const COMBO_MS = 500;
/** The win comes this long after the last villain has gone. */
export const WIN_MS = 1500;
/** In this time a magnet draws everybody in. */
export const MAGNET_MS = 500;

/** The levels (from 0) from which on one more hook hangs at the hand. */
export const SLOT_LEVELS = [
  { level: 3, slots: 2 },
  { level: 6, slots: 3 },
];
/** Keys that open the treasure room. */
export const KEYS = 3;
/** A shop stands behind each tenth level, beginning with this one (from 0). */
export const SHOP = { every: 10, first: 5, cameraSpeed: 10 };
/** A chest of the treasure room takes so long to open. */
export const CHEST_MS = 1500;
