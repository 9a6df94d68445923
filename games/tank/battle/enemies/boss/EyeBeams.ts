import type { Object3D, Vector3 } from 'three';
import { endLife, setActive } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { castRayAll } from '../../../../../engine/world/rays.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';
import { fromLibrary } from '../../effects.ts';
import { partNamed } from '../../find.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { tagOf } from '../../roster/trace.ts';
import { face, frontOf, placeOf, putAt } from '../../space.ts';

/** Units by which a beam grows or shrinks in an update, and how much thinner it gets when it ends. */
const jiguangSpeed = 0.6;
const THINNER = 0.1;
/** Milliseconds that the beams hold, and between two of their burns. */
const cd = 5000;
const gjcd = 200;
const FAR = 300;

interface Beam {
  eye: Object3D;
  light: Object3D;
  /** Sparks where it ends. */
  sparks: Object3D;
}

/** The beams from the boss's eyes. */
export class EyeBeams {
  /** The right one first. Empty while none are out. */
  private beams: Beam[] = [];
  private readonly head: Object3D | undefined;
  private readonly eyes: Object3D[];

  constructor(
    private readonly level: LevelDirector,
    private readonly boss: Object3D,
    private readonly power: number,
    private readonly held: () => void,
  ) {
    this.head = partNamed(boss, 'Head');
    this.eyes = ['rightEye', 'leftEye'].flatMap((name) => partNamed(boss, name) ?? []);
  }

  /** Fires the beams, or leads them on to what is before the head now. */
  update(): void {
    const { head, eyes } = this;
    const point = head && this.findPoint(head);
    if (!point || !eyes[0]) return;
    if (this.beams.length === 0) return void this.fire(head);
    const reach = placeOf(eyes[0]).distanceTo(point);
    for (const beam of this.beams) this.lead(beam, point, reach);
  }

  /** Lets them get thinner. Answers whether they are gone. */
  shrink(): boolean {
    for (const { light } of this.beams) {
      light.scale.y -= THINNER;
      light.scale.x = light.scale.y;
    }
    if (this.beams[0] && this.beams[0].light.scale.x > 0) return false;
    this.end();
    return true;
  }

  /** Takes them away at once. */
  end(): void {
    timers.clearAll(this);
    for (const { light, sparks } of this.beams.splice(0)) {
      endLife(light);
      endLife(sparks);
    }
  }

  /** The nearest thing before the head that is no part of the boss. */
  private findPoint(head: Object3D): Vector3 | undefined {
    const hits = castRayAll(placeOf(head), frontOf(head), FAR);
    return hits.find(({ node }) => !node.parent || tagOf(node.parent) !== 'boos')?.point;
  }

  private fire(head: Object3D): void {
    const { level } = this;
    timers.once(cd, this, this.held);
    SoundPlayer.playSound('boosSheJi');
    this.beams = this.eyes.map((eye) => {
      const light = fromLibrary(level, 'guang', placeOf(eye), head);
      const sparks = fromLibrary(level, 'E8', placeOf(eye), head);
      setActive(sparks, false);
      return { eye, light, sparks };
    });
  }

  private lead({ light, sparks }: Beam, point: Vector3, reach: number): void {
    face(light, point);
    if (light.scale.z < reach) {
      light.scale.z += jiguangSpeed;
      return;
    }
    if (!timers.has(this, this.burn)) timers.loop(gjcd, this, this.burn);
    putAt(sparks, point);
    setActive(sparks, true);
    light.scale.z -= jiguangSpeed;
  }

  /** Whoever looks through the scope is burnt, wherever the beams point. */
  private burn(): void {
    const { level, boss, power } = this;
    if (!UserStore.gameState || level.aimState === 0) return;
    level.attackEnemy(level.playerControl, power, boss, placeOf(boss));
  }
}
