import { type Object3D, Vector3 } from 'three';
import { timers } from '../../../../../engine/time/Timers.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { getNpcChip } from '../../damage/wreck.ts';
import { explode } from '../../effects.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { toEitherSide } from '../../random.ts';
import { placeOf, putAt, towards, turnTowards } from '../../space.ts';
import { breakUp, leaveLater } from '../shared/death.ts';

/** Milliseconds until it explodes, and that its wreck lies about. */
const FALLS = 1000;
/** It comes down this far beside its place, in units. */
const ASIDE = 10;
/** Radians that it spins with each step, and by which it slows down. */
const SPIN = 0.2;
const SLOWING = 0.001;
/** Units of the way down in a tick; it falls faster than it drifts. */
const SPEED = 0.05;
const STEEPER = 1.5;
/** Share of the way by which each step turns it back to where it falls. */
const TURN = 0.05;

/** A helicopter that was hit: it spins down for a second, explodes and breaks apart. */
export class Crash {
  private readonly to: Vector3;
  private readonly way: Vector3;
  private steps = 0;

  constructor(
    private readonly level: LevelDirector,
    private readonly copter: Object3D,
    private readonly exploded: () => void,
  ) {
    const from = placeOf(copter);
    this.to = new Vector3(from.x + toEitherSide(ASIDE), 0, from.z + toEitherSide(ASIDE));
    this.way = towards(from, this.to);
    timers.frameLoop(2, copter, this.fall);
    timers.once(FALLS, copter, this.explode);
  }

  private readonly fall = (): void => {
    const { copter, to, way } = this;
    this.steps++;
    copter.rotateY(SPIN - this.steps * SLOWING);
    const step = SPEED * UserStore.frameOffsetValue;
    const place = placeOf(copter);
    place.x += way.x * step;
    place.y += way.y * step * STEEPER;
    place.z += way.z * step;
    putAt(copter, place);
    turnTowards(copter, to, TURN);
  };

  private readonly explode = (): void => {
    const { copter, level } = this;
    timers.clear(copter, this.fall);
    explode(level, placeOf(copter));
    breakUp(getNpcChip(copter) ?? []);
    this.exploded();
    leaveLater(level, copter);
  };
}
