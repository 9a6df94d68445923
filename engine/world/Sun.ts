import { DirectionalLight, Matrix4, type Object3D, Vector3 } from 'three';
import { SHADOWS } from './layers.ts';

interface Shadow {
  /** What the shadow keeps to: only what is near it casts and takes shadow. */
  follow: Object3D;
  /** Middle of the shadowed place, seen from there. */
  ahead?: Vector3;
  width: number;
  depth: number;
  /** 0 to 1. */
  strength?: number;
  /** Points of its map, across and down. */
  points?: number;
  /** How far its edge fades, in points. */
  softness?: number;
}

/** How far from the middle of the shadow the sun stands: whatever is higher casts none. */
const DISTANCE = 15;

/** A directional light. It shines along the node's −z, wherever the node stands. */
export class Sun extends DirectionalLight {
  private follow: Object3D | null = null;
  private readonly ahead = new Vector3();

  /** `from` is the direction in which the sun stands. */
  constructor(color: string | number = '#fff0d0', intensity = 2.1, from = new Vector3(0, 1, 0)) {
    super(color, intensity);
    this.position.set(0, 0, 0);
    this.comeFrom(from);
  }

  comeFrom(direction: Vector3): void {
    this.quaternion.setFromRotationMatrix(turned.lookAt(direction, ORIGIN, UP));
  }

  /** Casts soft shadows round a node. A small place gives clear shadows at little cost. */
  castShadows({ follow, ahead, width, depth, strength = 0.55, points = 512, softness = 2.2 }: Shadow): void {
    this.castShadow = true;
    this.follow = follow;
    this.ahead.copy(ahead ?? ORIGIN);
    const { shadow } = this;
    Object.assign(shadow.camera, { left: -width / 2, right: width / 2, top: depth / 2, bottom: -depth / 2 });
    Object.assign(shadow.camera, { near: 1, far: DISTANCE * 2 });
    shadow.camera.updateProjectionMatrix();
    shadow.camera.layers.enable(SHADOWS);
    shadow.mapSize.set(points, points);
    shadow.intensity = strength;
    shadow.radius = softness;
    shadow.bias = -0.002;
    shadow.normalBias = 0.02;
  }

  /** three.js shines from a light's place to its target's: both are put so that only the turn counts. */
  override updateMatrixWorld(force?: boolean): void {
    super.updateMatrixWorld(force);
    const { matrixWorld, target } = this;
    const middle = this.follow ? this.follow.getWorldPosition(place).add(this.ahead) : place.set(0, 0, 0);
    if (this.follow) this.keepToGrid(middle);
    target.matrixWorld.makeTranslation(middle);
    matrixWorld.setPosition(middle.addScaledVector(towards.setFromMatrixColumn(matrixWorld, 2), DISTANCE));
  }

  override copy(source: this): this {
    super.copy(source);
    this.follow = source.follow === source ? this : source.follow;
    this.ahead.copy(source.ahead);
    return this;
  }

  /** Moves the shadow by whole points of its map: their edges would crawl otherwise. */
  private keepToGrid(middle: Vector3): void {
    const { camera, mapSize } = this.shadow;
    turned.copy(this.matrixWorld).setPosition(0, 0, 0);
    back.copy(turned).invert();
    middle.applyMatrix4(back);
    const [stepX, stepY] = [
      (camera.right - camera.left) / mapSize.x,
      (camera.top - camera.bottom) / mapSize.y,
    ];
    middle.x = Math.round(middle.x / stepX) * stepX;
    middle.y = Math.round(middle.y / stepY) * stepY;
    middle.applyMatrix4(turned);
  }
}

const ORIGIN = new Vector3();
const UP = new Vector3(0, 1, 0);
const place = new Vector3();
const towards = new Vector3();
const turned = new Matrix4();
const back = new Matrix4();
