import { DirectionalLight, HemisphereLight, type Object3D, PerspectiveCamera } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Picture } from '../../../../engine/flat/Picture.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, endLife } from '../../../../engine/script/life.ts';
import { Script } from '../../../../engine/script/Script.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import { Preview } from '../../../../engine/world/Preview.ts';
import { endWorld, showWorld, World } from '../../../../engine/world/World.ts';
import { SceneHub } from '../../scene/SceneHub.ts';

/** Sees a tank from its front, a little from above. */
const VIEW = { fov: 18.5, at: [0, 5.9, -14], to: [0, 1.95, 0] } as const;
const LIGHT = { sky: '#e6f2ff', ground: '#f0c7a6', soft: 2.3, sun: '#fff0d0', strength: 2 };
/** Radians that a tank on show turns each frame. */
const TURN = 0.01;

/** One of the player's tanks, live inside a screen. */
export class TankPicture {
  private readonly world = new World();
  private readonly preview: Preview;
  private tank: Object3D | null = null;
  private shown = '';

  /** It fills the holder, and ends with it. `turned` is how it first stands, in degrees to its left. */
  constructor(
    holder: Node2D,
    private readonly turned = 32,
  ) {
    const camera = new PerspectiveCamera(VIEW.fov, 1, 1, 40);
    camera.position.set(...VIEW.at);
    camera.lookAt(...VIEW.to);
    const sun = new DirectionalLight(LIGHT.sun, LIGHT.strength);
    sun.position.set(4, 8, -6);
    this.world.add(camera, sun, new HemisphereLight(LIGHT.sky, LIGHT.ground, LIGHT.soft));
    showWorld(this.world);
    this.preview = new Preview(camera, this.world, holder.width, holder.height);
    holder.addChild(this.preview.picture);
    addScript(this.preview.picture, Keeper, { world: this.world });
  }

  /** Shows the tank of that name in the place of the one before. */
  show(selfId: string): Object3D | null {
    if (selfId === this.shown) return this.tank;
    this.shown = selfId;
    const players = childNamed(SceneHub.models, 'Players');
    const model = players && childNamed(players, selfId);
    if (this.tank) endLife(this.tank);
    this.tank = model ? copyNode(model) : null;
    if (!this.tank) return null;
    // Models look along +z, and the camera stands before them. Turned first, a tank nods over its own tracks.
    this.tank.rotation.order = 'YXZ';
    this.tank.rotation.y = Math.PI + (this.turned * Math.PI) / 180;
    this.world.add(this.tank);
    return this.tank;
  }

  /** One frame on the turntable. */
  turn(): void {
    if (this.tank) this.tank.rotation.y += TURN;
  }

  get model(): Object3D | null {
    return this.tank;
  }
}

/** Ends a tank's small world together with its picture. */
class Keeper extends Script<Picture> {
  declare world: World;

  override onDestroy(): void {
    endWorld(this.world);
  }
}
