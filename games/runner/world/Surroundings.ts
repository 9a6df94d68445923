import { Color, Fog, HemisphereLight, type Material, type Mesh, Object3D, type Scene, Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { Script } from '../../../engine/script/Script.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { Sky } from '../../../engine/world/Sky.ts';
import { Sun } from '../../../engine/world/Sun.ts';
import { rimColor } from '../../../engine/world/toy.ts';
import { Blobs } from './Blobs.ts';
import { CloudMaterial } from './CloudMaterial.ts';
import { lightStrips, paintCourse } from './CourseMaterial.ts';
import './Ribbons.ts';
import { letFloat } from './FloatingMaterial.ts';
import { Foam } from './Foam.ts';
import { LOOKS } from './looks.ts';
import { postsIn } from './posts.ts';
import { Sea } from './Sea.ts';
import { Stars } from './Stars.ts';
import { scenery } from './scenery.ts';
import { castNear, isRunner } from './shadows.ts';

/** Where far things begin to fade, and where they are gone. */
const HAZE = [22, 190] as const;
/** The toys of the bay come again this much further out. */
const BAY = 100;
/** Ticks between two looks at what is there. */
const LOOK_AGAIN = 15;

/** The sun stands behind whoever looks along the course, and on the other side when he looks back. */
const SUN_AHEAD = new Vector3(0.75, 1, -0.3);
const SUN_BACK = new Vector3(0.55, 1, 0.55);
/** Shadows fall round a place before the camera. */
const SHADOW = { width: 8.4, depth: 9.2, ahead: 5.6, back: 3, below: 1.5 };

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
  private readonly clouds = new CloudMaterial();
  private readonly soft = new HemisphereLight();
  private readonly sun = new Sun();
  private readonly shadowed = new Object3D();
  private palette = -1;
  private ticks = 0;

  override onAwake(): void {
    const { owner } = this;
    const scene = owner.parent as Scene;
    scene.fog = new Fog(0, ...HAZE);
    // Colours pass into others: everything that shows one looks at the same.
    scene.fog.color = scenery.fog;
    const bay = childNamed(owner, 'bay')!;
    const again = copyNode(bay);
    again.position.z += BAY;
    owner.add(
      again,
      this.sky,
      this.stars,
      this.sea,
      this.foam,
      this.blobs,
      this.soft,
      this.sun,
      this.shadowed,
    );
    for (const clouds of this.cloudBanks()) (clouds as Mesh<never, Material>).material = this.clouds;
    const { width, depth } = SHADOW;
    this.sun.castShadows({ follow: this.shadowed, width, depth });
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

  /** Sees who and what has come or gone. */
  private lookAgain(): void {
    this.foam.lay(postsIn(this.owner.parent!));
    castNear(this.race, this.shadowed.position.z);
  }

  /** Takes over the look of a palette. Sky, fog and sea have colours of their own, which change slowly. */
  private wear(palette: number): void {
    this.palette = palette;
    const { paint, soft, sun, rim, cloud, glow, stars } = LOOKS[palette]!;
    paintCourse(paint);
    this.soft.color.set(soft.above);
    this.soft.groundColor.set(soft.below);
    this.soft.intensity = soft.intensity;
    this.sun.color.set(sun.color);
    this.sun.intensity = sun.intensity;
    rimColor.set(rim);
    this.clouds.top.set(cloud.top);
    this.clouds.foot.set(cloud.foot);
    this.glow.set(glow.color);
    this.sky.glowStrength = glow.strength;
    this.sky.material.uniforms.glowHeight!.value = glow.height;
    this.stars.visible = stars;
  }

  /** Keeps far things far, and light and shadow where the camera looks. */
  private follow(): void {
    const { x, y, z } = this.camera.position;
    const towards = new Vector3(0, 0, -1).applyQuaternion(this.camera.quaternion).z;
    const [ahead, behind] = this.cloudBanks();
    for (const clouds of [ahead, behind]) clouds.position.z = z;
    ahead.visible = towards > -0.7;
    behind.visible = towards < 0.7;
    this.sun.comeFrom(SUN_BACK.clone().lerp(SUN_AHEAD, (towards + 1) / 2));
    const reach = towards > 0 ? SHADOW.ahead : SHADOW.back;
    this.shadowed.position.set(x, y - SHADOW.below, z + towards * reach);
  }

  /** Where runners and course are. */
  private get race(): Object3D {
    return childNamed(this.owner.parent!, 'SceneRoot')!;
  }

  private cloudBanks(): [ahead: Object3D, behind: Object3D] {
    return [childNamed(this.owner, 'clouds ahead')!, childNamed(this.owner, 'clouds behind')!];
  }
}
