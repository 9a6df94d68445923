import { MathUtils, Vector3 } from 'three';
import type { Share } from '../../../engine/Share.ts';

/** What a camera sees: from where, towards what, and how wide (vertical degrees). */
export interface View {
  from: Vector3;
  at: Vector3;
  fov: number;
  /** Share of the screen's height by which the picture is lifted: controls lie at its lower edge. */
  lift: number;
}

/** A view of the player's face. Lengths in world units, seen from the floor under him. */
export interface Portrait {
  ahead: number;
  above: number;
  /** Height at which it looks. */
  towards: number;
  fov: number;
  lift: Share;
  /** How long the camera takes to come round. */
  swingMs: number;
}

/**
 * The view behind the player. The camera looks at a point so far `ahead` of him, and stands so far `back`
 * from and `up` over that point; `wider`: degrees that full speed adds.
 */
export const RACE_VIEW = {
  ahead: 3.5,
  back: 5,
  up: 1.486,
  fov: 52,
  wider: 12,
  lift: 0.08 satisfies Share,
} as const;
/** The same while the course rises. */
export const FIRST_VIEW = { ahead: 2.8, back: 5, up: 1.0386 } as const;
/** Share of the remaining way that the camera goes each second. */
export const FOLLOWS = 5;
/** Before a start: the player in front, his rivals and the gate behind him, room for buttons below. */
export const FACES: Portrait = { ahead: 2.7, above: 1.05, towards: 0.4, fov: 46, lift: 0, swingMs: 1100 };
export const WINNER: Portrait = { ahead: 2.2, above: 0.72, towards: 0.52, fov: 50, lift: 0, swingMs: 750 };
/** All of him over the result, which covers the lower part of the screen. */
export const RESULT: Portrait = {
  ahead: 3.3,
  above: 0.72,
  towards: 0.5,
  fov: 50,
  lift: 0.32,
  swingMs: 600,
};
/** The daily result has more words over him, and less below. */
export const DAILY_RESULT: Portrait = { ...RESULT, ahead: 3.6, lift: 0.27 };

/** Width to height of the phone that views were composed for. */
const DESIGN = 750 / 1334;

/** Keeps the sides in view on phones that are taller than the design's. */
export function widen(fov: number, aspect: number): number {
  const half = Math.tan(MathUtils.degToRad(fov / 2)) * Math.max(DESIGN / aspect, 1);
  return MathUtils.radToDeg(Math.atan(half)) * 2;
}

export function viewOf({ ahead, above, towards, fov, lift }: Portrait, { x, y, z }: Vector3): View {
  return { from: new Vector3(x, y + above, z + ahead), at: new Vector3(x, y + towards, z), fov, lift };
}

/** Halfway round, the camera flies this much further out and up, clear of kerbs and rivals. */
const WIDER = 1.1;
const HIGHER = 0.9;
/** Share of the way after which it looks at whom it flies round. */
const EYES_ON_HIM: Share = 0.35;

/** A view on the way from one to another, in an arc round `middle`: the straight way would lead through him. */
export function between(one: View, other: View, middle: Vector3, share: number): View {
  if (share === 0) return one;
  const [from, to] = [around(one.from, middle), around(other.from, middle)];
  const mix = (start: number, end: number) => MathUtils.lerp(start, end, share);
  const angle = mix(from.angle, to.angle);
  const aloof = Math.sin(Math.PI * share);
  const distance = mix(from.distance, to.distance) + aloof * WIDER;
  return {
    from: new Vector3(
      middle.x + Math.sin(angle) * distance,
      mix(one.from.y, other.from.y) + aloof * HIGHER,
      middle.z + Math.cos(angle) * distance,
    ),
    at: one.at.clone().lerp(other.at, MathUtils.smoothstep(share, 0, EYES_ON_HIM)),
    fov: mix(one.fov, other.fov),
    lift: mix(one.lift, other.lift),
  };
}

/** The angle from +z, 0 to a full turn, so that the camera always comes round on the same side. */
function around({ x, z }: Vector3, middle: Vector3): { angle: number; distance: number } {
  const [aside, ahead] = [x - middle.x, z - middle.z];
  return {
    angle: MathUtils.euclideanModulo(Math.atan2(aside, ahead) + SLACK, Math.PI * 2) - SLACK,
    distance: Math.hypot(aside, ahead),
  };
}

/** What stands just left of straight ahead must not take the long way round. */
const SLACK = 0.5;
