import { type Object3D, Vector3 as Vector } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { castRay } from '../../../engine/world/rays.ts';
import { Trail } from '../../../engine/world/Trail.ts';
import { CameraController } from '../camera/CameraController.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { AnimType, type ClipName } from './AnimType.ts';
import { lean } from './motion.ts';
import { crownOf } from './outfit.ts';
import type { Player } from './Player.ts';
import { SPEED } from './speeds.ts';

const RUNNERS = 6;
/** Milliseconds from the line until he stops and cheers, and until the result. */
const TO_CHEER = 350;
const TO_VICTORY = 1000;
/** Milliseconds from the result to more confetti. */
const TO_CONFETTI = 1500;
/** A trail this long (seconds) stays as long as the result is open. */
const FOR_EVER = 100000;
const FOLLOW = 3;
/** Nobody flies higher over the line. */
const HIGHEST = 30;
const DOWN = new Vector(0, -1, 0);
/** What the player's model does when he has come in. */
const CHEER: ClipName = 'dance';
/** Effects of speed, which end with the race. */
const OF_SPEED = ['World Speed Line', 'Big Jump Particle', 'Little Trail Speed', 'SpeedUp Particle'] as const;

/** A runner's place, and the end of his race. */
export class Finish {
  /** His place now, from 1. */
  place = 1;
  /** He has crossed the line, or passed the curtain before it. */
  done = false;
  caughtUp = false;
  private cheering = false;
  private usualTrail = 0;

  constructor(private readonly runner: Player) {}

  reset(): void {
    this.done = false;
    this.caughtUp = false;
    this.cheering = false;
    // What was to follow a finish must not come over the next race.
    timers.clearAll(this);
  }

  /** Counts who is behind. The player's own place is the race's, too. */
  updatePlace(): void {
    const { runner } = this;
    if (this.done && !runner.isEnemy) return;
    const { z } = runner.owner.position;
    const behind = Global.playerEnemyList.filter(
      (rival) => !rival.isvictory && rival.owner.position.z < z,
    ).length;
    const place = RUNNERS - behind;
    if (!runner.isEnemy) {
      race.place = place;
      if (place !== this.place) race.emit('place', place, this.place);
    }
    this.place = place;
    const crown = runner.body.model && crownOf(runner.body.model);
    if (crown) setActive(crown, this.place === 1 && this.caughtUp);
  }

  /** He has come to the curtain before the line. */
  onEndMuBu(): void {
    this.done = true;
    if (this.runner.isEnemy) return;
    this.runOut(AnimType.dance1);
  }

  /** He has crossed the line. */
  onEnd(): void {
    this.done = true;
    if (this.runner.isEnemy) return;
    this.runOut(AnimType.dance2);
    race.emit('crossedLine');
    race.emit('celebrated');
    timers.once(TO_CHEER, this, this.cheer);
    timers.once(TO_VICTORY, this, this.victory);
  }

  /** He stops, and everybody sees how glad he is. */
  private cheer(): void {
    const { walker, body, effects } = this.runner;
    this.cheering = true;
    walker.halt();
    // His arms would wind the ribbons round him.
    for (const trail of this.trails()) trail.still = true;
    body.animator?.play(CHEER);
    effects.play('Win Particle');
  }

  /** The player's race is over. */
  victory(): void {
    const { runner } = this;
    timers.once(TO_CONFETTI, this, this.closePlayerEffect);
    runner.animType = AnimType.dance1;
    runner.m_speedWAdd = 0;
    for (const rival of Global.playerEnemyList) rival.stopMove();
    race.emit('cameIn');
  }

  /** One tick between the curtain and the next race: he runs out, then he is celebrated. */
  update(): void {
    const { runner } = this;
    race.emit('ranOut');
    // Whoever came in aslant faces those who celebrate him.
    if (runner.body.model) lean(runner.body.model, 0, 0);
    runner.offesetPos = runner.offesetPos.lerp(Vector3.of(runner.owner.position), (TICK / 1000) * FOLLOW);
    CameraController.instance.cameraEndRoundMove(runner.offesetPos);
    const isOver = runner.animType === AnimType.dance2 || this.cheering;
    // Who has flown over the line is to be down when the result opens.
    const down = isOver && !runner.walker.grounded ? -SPEED.dive * heightOf(runner) : 0;
    const ahead = Math.max(SPEED.forward + runner.m_speedWAdd - SPEED.runOut, 0);
    runner.walker.walk.set(0, down, this.cheering ? 0 : ahead);
    if (this.cheering) return;
    runner.body.animator?.play(runner.walker.grounded ? AnimType.run : AnimType.falling);
  }

  private runOut(phase: AnimType.dance1 | AnimType.dance2): void {
    const { runner } = this;
    this.lengthenTrails();
    runner.animType = phase;
    runner.walker.fallSpeed = SPEED.fall;
    CameraController.instance.show('winner');
  }

  /** The ribbons of his hands stay while he is celebrated. */
  private lengthenTrails(): void {
    for (const trail of this.trails()) {
      if (trail.time === FOR_EVER) continue;
      this.usualTrail = trail.time;
      trail.time = FOR_EVER;
    }
  }

  shortenTrails(): void {
    for (const trail of this.trails()) {
      if (trail.still) trail.clear();
      trail.still = false;
      if (this.usualTrail > 0) trail.time = this.usualTrail;
    }
  }

  private closePlayerEffect(): void {
    race.emit('celebrated');
    for (const name of OF_SPEED) this.runner.effects.show(name, false);
  }

  private trails(): Trail[] {
    return this.runner.body.trails.flatMap((hand: Object3D) =>
      ['TrailSprite1', 'TrailSprite2'].flatMap((name) => {
        const ribbon = childNamed(hand, name);
        return (ribbon && getScript(ribbon, Trail)) ?? [];
      }),
    );
  }
}

/** How high he is over the floor below him. */
function heightOf({ owner, walker }: Player): number {
  // From inside him: a ray from his soles would meet himself.
  const from = walker.offset.clone().add(owner.position);
  return castRay(from, DOWN, HIGHEST, { triggers: false })?.distance ?? 0;
}
