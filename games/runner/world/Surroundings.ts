import { Color, Fog, type Material, type Mesh, type Object3D, type Scene, Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { Script } from '../../../engine/script/Script.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { Sky } from '../../../engine/world/Sky.ts';
import { isFirstOnShore, shoreOf } from '../course/shores.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { Blobs } from './Blobs.ts';
import { CloudMaterial } from './CloudMaterial.ts';
import { lightStrips, paintCourse } from './CourseMaterial.ts';
import './Ribbons.ts';
import { Daylight } from './Daylight.ts';
import { letFloat } from './FloatingMaterial.ts';
import { Foam } from './Foam.ts';
import { LOOKS } from './looks.ts';
import { postsIn } from './posts.ts';
import { Sea } from './Sea.ts';
import { Shores } from './Shores.ts';
import { Stars } from './Stars.ts';
import { scenery } from './scenery.ts';
import { castNear, isRunner } from './shadows.ts';

/** Where far things begin to fade, and where they are gone. */
const HAZE = [22, 190] as const;
/** Ticks between two looks at what is there. */
const LOOK_AGAIN = 15;
/** Clouds are left out when the camera looks at least so much the other way. */
const AWAY = 0.7;

/** Everything round the course: sky, sea, clouds, toys on the water, and the light on all of it. */
export class Surroundings extends Script<Object3D> {
  /** What the race is seen through. */
  camera!: Object3D;

  private readonly glow = new Color();
  private readonly sky = new Sky({ horizon: scenery.fog, above: scenery.sky, glow: this.glow });
  private readonly stars = new Stars();
  private readonly sea = new Sea({ water: scenery.sea, haze: scenery.fog });
  private readonly foam = new Foam(scenery.fog);
  private readonly blobs = new Blobs();
  private readonly light = new Daylight();
  private readonly clouds = new CloudMaterial();
  private shores!: Shores;
  private palette = -1;
  private ticks = 0;

  override onAwake(): void {
    const { owner, sky, stars, sea, foam, blobs, light } = this;
    const scene = owner.parent as Scene;
    scene.fog = new Fog(0, ...HAZE);
    // Colours pass into others: everything that shows one looks at the same.
    scene.fog.color = scenery.fog;
    this.shores = new Shores(owner);
    race.on('built', this, this.comeTo);
    owner.add(sky, stars, sea, foam, blobs, light);
    for (const clouds of this.cloudBanks()) (clouds as Mesh<never, Material>).material = this.clouds;
  }

  override onUpdate(): void {
    if (this.palette !== scenery.palette) this.wear(scenery.palette);
    if (this.ticks % LOOK_AGAIN === 0) this.lookAgain();
    const time = (++this.ticks * TICK) / 1000;
    for (const each of [this.sea, this.foam, this.stars]) each.time = time;
    letFloat(time);
    lightStrips(time);
    this.blobs.follow(this.race.children.filter((node) => node.visible && isRunner(node)));
    this.follow();
  }

  /** A course stands on the shore of its race; daily challenges are held where it all began. */
  private comeTo(): void {
    if (race.isDaily) this.shores.show(0, false);
    else this.shores.show(shoreOf(Global.level), isFirstOnShore(Global.level));
    // Where things have sunk there is no foam any more.
    this.lookAgain();
  }

  /** Sees who and what has come or gone. */
  private lookAgain(): void {
    this.foam.lay(postsIn(this.owner.parent!));
    castNear(this.race, this.light.middle.position.z);
  }

  /** Takes over the look of a palette. Sky, fog and sea have colours of their own, which change slowly. */
  private wear(palette: number): void {
    this.palette = palette;
    const look = LOOKS[palette]!;
    paintCourse(look.paint);
    this.light.wear(look);
    this.clouds.top.set(look.cloud.top);
    this.clouds.foot.set(look.cloud.foot);
    this.glow.set(look.glow.color);
    this.sky.glowStrength = look.glow.strength;
    this.sky.material.uniforms.glowHeight!.value = look.glow.height;
    this.stars.visible = look.stars;
  }

  /** Keeps far things far, and light and toys where the camera is. */
  private follow(): void {
    const { position, quaternion } = this.camera;
    const towards = view.set(0, 0, -1).applyQuaternion(quaternion).z;
    const [ahead, behind] = this.cloudBanks();
    for (const clouds of [ahead, behind]) clouds.position.z = position.z;
    ahead.visible = towards > -AWAY;
    behind.visible = towards < AWAY;
    this.shores.follow(position.z);
    this.light.follow(position, towards);
  }

  /** Where runners and course are. */
  private get race(): Object3D {
    return childNamed(this.owner.parent!, 'SceneRoot')!;
  }

  private cloudBanks(): [ahead: Object3D, behind: Object3D] {
    return [childNamed(this.owner, 'clouds ahead')!, childNamed(this.owner, 'clouds behind')!];
  }
}

const view = new Vector3();
