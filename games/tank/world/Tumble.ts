import { type Object3D, Quaternion, Vector3 } from 'three';
import { Body } from '../../../engine/bodies/Body.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { Animator } from '../../../engine/world/Animator.ts';

/** Who is thrown higher than this opens his parachute on the way down, in units. */
const HIGH = 3.2;
/** How fast he sinks then, how much wind is left, and how soon he hangs upright. */
const SINKS = 2.4;
const DRIFT = 0.94;
const UPRIGHT = 0.14;
/** His parachute sways by so many radians, and in a tick goes on by so much of its swing: he waves a white flag. */
const SWAYS = 0.2;
const SWING = 0.16;
/** Slower than this for so many ticks, he lies on the ground; at the top of his flight he is slow, too. */
const AT_REST = 0.8;
const SURE = 16;
/** Ticks in which a parachute opens; radians by which stars go round a head in a tick. */
const OPENS = 12;
const ROUND = 0.09;

/**
 * Nobody gets hurt: a soldier who is thrown through the air hangs on a parachute, or sits there with stars
 * round his head.
 */
export class Tumble extends Script<Object3D> {
  private body: Body | undefined;
  private chute: Object3D | undefined;
  private stars: Object3D | undefined;
  private still = 0;
  private opened = 0;
  private sits = false;

  override onStart(): void {
    const { owner } = this;
    this.body = getScript(owner, Body);
    this.chute = childNamed(owner, 'parachute');
    this.stars = childNamed(owner, 'dizzy');
  }

  override onUpdate(): void {
    const { body, opened } = this;
    if (this.sits) return void this.seeStars();
    if (!body || body.kinematic) return;
    const { y } = this.owner.getWorldPosition(place);
    if (opened > 0) this.hang(body);
    else if (body.velocity.y < -1 && y > HIGH) this.open();
    this.still = body.velocity.length() < AT_REST ? this.still + 1 : 0;
    if (this.still > SURE) this.sitDown(body);
  }

  private open(): void {
    this.opened = 1;
    if (this.chute) setActive(this.chute, true);
  }

  private hang(body: Body): void {
    const { owner, chute } = this;
    this.opened++;
    if (chute) {
      chute.scale.setScalar(Math.min(this.opened / OPENS, 1));
      chute.rotation.z = SWAYS * Math.sin(this.opened * SWING);
    }
    body.velocity.y = Math.max(body.velocity.y, -SINKS);
    body.velocity.x *= DRIFT;
    body.velocity.z *= DRIFT;
    body.spin.set(0, 0, 0);
    owner.quaternion.slerp(STRAIGHT, UPRIGHT);
  }

  /** He sits up where he has come down. */
  private sitDown(body: Body): void {
    const { owner, stars, chute } = this;
    this.sits = true;
    body.kinematic = true;
    getScript(owner, Animator)?.play('Dizzy');
    if (stars) setActive(stars, true);
    if (chute) setActive(chute, false);
  }

  private seeStars(): void {
    const { owner, stars } = this;
    owner.quaternion.slerp(STRAIGHT, UPRIGHT);
    if (stars) stars.rotation.y += ROUND;
  }
}

registerScript('Tumble', Tumble);

const place = new Vector3();
const STRAIGHT = new Quaternion();
