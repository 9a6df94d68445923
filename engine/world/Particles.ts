import { Color, MathUtils, Matrix3, Matrix4, Mesh, type Object3D, Quaternion, Vector3 } from 'three';
import { Script } from '../script/Script.ts';
import { clock } from '../time/Clock.ts';
import { showEffect } from './effects.ts';
import type { ParticleExtras } from './extras.ts';
import { Swarm, swarmMaterial } from './Swarm.ts';
import { returnMaterial } from './spareMaterials.ts';
import { onFrame } from './World.ts';

/**
 * A particle system: a small fountain of pictures or shapes. It plays by itself whenever its node is switched on. Its
 * lengths are those of the world, however the node is scaled.
 */
export class Particles extends Script<Object3D> {
  /** What it gives off; may be changed while it plays. */
  declare settings: ParticleExtras;
  /** It gives off new ones. */
  playing = false;
  /** Everything stands still in the air. */
  paused = false;

  private swarm: Mesh<Swarm, ReturnType<typeof swarmMaterial>> | null = null;
  private now = 0;
  private begun = 0;
  private due = 0;

  /** Begins anew, or goes on after a pause. */
  play(): void {
    if (!this.paused) {
      this.begun = this.now;
      this.due = this.settings.burst ?? 0;
    }
    this.paused = false;
    this.playing = true;
  }

  /** Gives off no new ones; those in the air live on. */
  stop(): void {
    this.playing = false;
    this.paused = false;
  }

  /** Holds everything where it is. */
  pause(): void {
    this.playing = false;
    this.paused = true;
  }

  override onEnable(): void {
    const { rate, burst = 0, life } = this.settings;
    // A burst may come while the last one is still in the air.
    this.swarm = new Mesh(new Swarm(Math.ceil(rate * life[1]) + burst * 2 + 1), swarmMaterial(this.settings));
    this.swarm.renderOrder = 4;
    showEffect(this.swarm, this.owner);
    running.add(this);
    this.paused = false;
    this.play();
  }

  override onDisable(): void {
    running.delete(this);
    this.swarm?.removeFromParent();
    this.swarm?.geometry.dispose();
    if (this.swarm) returnMaterial(this.swarm.material);
    this.swarm = null;
    this.playing = false;
  }

  override copyFrom({ settings }: this): void {
    this.settings = settings;
  }

  advance(seconds: number): void {
    if (this.paused) return;
    const { rate, lasts = Number.POSITIVE_INFINITY } = this.settings;
    this.now += seconds;
    if (!this.playing) return;
    this.due += rate * seconds;
    if (this.due >= WHOLE && this.settings.stays) this.owner.updateWorldMatrix(true, false);
    for (; this.due >= WHOLE; this.due--) this.bear();
    if (this.now - this.begun >= lasts || (rate === 0 && this.due < WHOLE)) this.playing = false;
  }

  /** Brings the swarm to its node. */
  follow(): void {
    const { swarm, settings } = this;
    if (!swarm) return;
    const { uniforms } = swarm.material;
    uniforms.now!.value = this.now;
    swarm.visible = swarm.geometry.lastEnd > this.now;
    uniforms.pull!.value.set(0, -(settings.gravity ?? 0), 0);
    if (settings.stays) return;
    placeOf(this.owner, swarm.matrixWorld);
    // Things fall downwards, also out of a node that is turned.
    uniforms.pull!.value.applyMatrix3(turned.setFromMatrix4(swarm.matrixWorld).transpose());
  }

  private bear(): void {
    const { life, speed, towards, spread, colors, from = [0, 0, 0], stays } = this.settings;
    place
      .set(...from)
      .multiply(way.set(spreadOut(), spreadOut(), spreadOut()))
      .multiplyScalar(0.5);
    stray(way.set(...towards).normalize(), spread).multiplyScalar(between(speed));
    if (stays) {
      placeOf(this.owner, matrix);
      place.applyMatrix4(matrix);
      way.applyMatrix3(turned.setFromMatrix4(matrix));
    }
    const tint = color.set(colors[Math.floor(Math.random() * colors.length)]!);
    this.swarm?.geometry.bear(place, way, this.now, between(life), tint);
  }
}

/** Sums of ticks fall a little short of one. */
const WHOLE = 1 - 1e-6;

const between = ([least, most]: [number, number]) => MathUtils.lerp(least, most, Math.random());
const spreadOut = () => Math.random() * 2 - 1;

/** Turns a direction away from itself by up to so many degrees, to any side. */
function stray(direction: Vector3, degrees: number): Vector3 {
  if (degrees === 0) return direction;
  const angle = MathUtils.degToRad(degrees);
  // As many for each piece of the sky, not for each degree.
  const height = 1 - Math.random() * (1 - Math.cos(angle));
  const round = Math.random() * Math.PI * 2;
  const wide = Math.sqrt(1 - height * height);
  tilt.setFromUnitVectors(FORWARD, direction);
  return direction.set(Math.cos(round) * wide, Math.sin(round) * wide, height).applyQuaternion(tilt);
}

/** Where a node is and how it is turned, but not how it is scaled. */
function placeOf({ matrixWorld }: Object3D, into: Matrix4): void {
  matrixWorld.decompose(middle, tilt, scale);
  into.compose(middle, tilt, ONE);
}

const running = new Set<Particles>();
const FORWARD = new Vector3(0, 0, 1);
const ONE = new Vector3(1, 1, 1);
const place = new Vector3();
const way = new Vector3();
const middle = new Vector3();
const scale = new Vector3();
const tilt = new Quaternion();
const turned = new Matrix3();
const matrix = new Matrix4();
const color = new Color();

clock.every('motion', (delta) => {
  for (const particles of running) particles.advance(delta / 1000);
});
onFrame('shape', () => {
  for (const particles of running) particles.follow();
});
