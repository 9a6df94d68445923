import { Group, HemisphereLight, Object3D, Vector3 } from 'three';
import { Sun } from '../../../engine/world/Sun.ts';
import { rimColor } from '../../../engine/world/toy.ts';
import type { Look } from './looks.ts';

/** The sun stands behind whoever looks along the course, and on the other side when he looks back. */
const SUN_AHEAD = new Vector3(0.75, 1, -0.3);
const SUN_BACK = new Vector3(0.55, 1, 0.55);
/** Shadows fall round a place before the camera. */
const SHADOW = { width: 8.4, depth: 9.2, ahead: 5.6, back: 3, below: 1.5 };

/** The light on the course: soft from all sides, and a sun whose shadows go along with the race. */
export class Daylight extends Group {
  /** The place round which shadows fall. */
  readonly middle = new Object3D();
  private readonly soft = new HemisphereLight();
  private readonly sun = new Sun();

  constructor() {
    super();
    this.name = 'daylight';
    this.add(this.soft, this.sun, this.middle);
    this.sun.castShadows({ follow: this.middle, width: SHADOW.width, depth: SHADOW.depth });
  }

  wear({ soft, sun, rim }: Look): void {
    this.soft.color.set(soft.above);
    this.soft.groundColor.set(soft.below);
    this.soft.intensity = soft.intensity;
    this.sun.color.set(sun.color);
    this.sun.intensity = sun.intensity;
    rimColor.set(rim);
  }

  /** Goes where the camera is. `ahead` says how far it looks along the course: 1, or −1 when it looks back. */
  follow({ x, y, z }: Vector3, ahead: number): void {
    this.sun.comeFrom(towards.lerpVectors(SUN_BACK, SUN_AHEAD, (ahead + 1) / 2));
    const reach = ahead > 0 ? SHADOW.ahead : SHADOW.back;
    this.middle.position.set(x, y - SHADOW.below, z + ahead * reach);
  }
}

const towards = new Vector3();
