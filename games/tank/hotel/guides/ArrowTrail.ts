import { InstancedMesh, Mesh, Object3D, Vector3 } from 'three';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { shareGeometry } from '../../../../engine/world/graphics.ts';
import { face, placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';

const MOST = 60;
/** Units between two arrows, and how far they creep in a tick of 12.5 ms. */
const STEP = 0.5;
const SPEED = 0.01;

/** Arrows on the floor that lead from the player to something. */
export class ArrowTrail {
  private arrows: InstancedMesh | null = null;
  private offset = 0;
  private target: Object3D | null = null;

  constructor(private readonly hotel: HotelDirector) {}

  /** What it leads to; without anything it is gone. */
  lockNode(node: Object3D | null): void {
    this.target = node;
    if (!node && this.arrows) this.arrows.count = 0;
  }
  get lockedNode(): Object3D | null {
    return this.target;
  }

  /** Lays it anew for this frame. */
  update(): void {
    if (this.target && isDestroyed(this.target)) this.lockNode(null);
    if (!this.target) return;
    this.arrows ??= this.makeArrows();
    const { arrows } = this;
    const from = placeOf(this.hotel.playerControl).setY(0);
    const to = placeOf(this.target).setY(0);
    const length = from.distanceTo(to);
    this.offset = (this.offset + SPEED * UserStore.frameOffsetValue) % STEP;
    arrows.count = Math.min(Math.floor(length / STEP), MOST);
    const way = to.clone().sub(from).normalize();
    const arrow = new Object3D();
    for (let at = 0; at < arrows.count; at++) {
      arrow.position.copy(from).addScaledVector(way, at * STEP + this.offset);
      face(arrow, new Vector3().addVectors(arrow.position, way));
      arrow.updateMatrix();
      arrows.setMatrixAt(at, arrow.matrix);
    }
    arrows.instanceMatrix.needsUpdate = true;
  }

  private makeArrows(): InstancedMesh {
    const model = this.hotel.spawn('jiantou', new Vector3());
    let drawn: Mesh | undefined;
    model.traverse((node) => {
      if (node instanceof Mesh) drawn ??= node;
    });
    model.removeFromParent();
    if (!drawn) throw new Error('The arrow of the trails has no mesh');
    shareGeometry(drawn.geometry);
    const arrows = new InstancedMesh(drawn.geometry, drawn.material, MOST);
    // They are where the player is, not where their first one was.
    arrows.frustumCulled = false;
    this.hotel.owner.add(arrows);
    return arrows;
  }
}
