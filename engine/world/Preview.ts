import type { Object3D, PerspectiveCamera, WebGLRenderer } from 'three';
import type { Node2D } from '../flat/Node2D.ts';
import { Picture } from '../flat/Picture.ts';
import { addScript, isLive } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { ScreenTarget } from './ScreenTarget.ts';
import { onFrame } from './World.ts';

/**
 * Render to texture: shows a world as a picture inside a screen, live, with nothing behind it. Of a world,
 * one may also give a part, which then needs a light of its own.
 */
export class Preview {
  readonly picture = new Picture();
  /** Off, it keeps its last picture. */
  active = true;

  private readonly target = new ScreenTarget();

  /** Width and height are design units of the stage. */
  constructor(
    readonly camera: PerspectiveCamera,
    readonly world: Object3D,
    readonly width: number,
    readonly height: number,
  ) {
    this.picture.resize(width, height);
    addScript(this.picture, Showing, { preview: this });
  }

  draw(renderer: WebGLRenderer): void {
    if (!this.active || !isLive(this.world) || !isSeen(this.picture)) return;
    const { camera, target, width, height, picture } = this;
    target.draw(renderer, this.world, camera, width, height);
    if (picture.texture !== target.texture) picture.texture = target.texture;
  }

  /** Gives back what it holds on the graphics card; it ends with its picture. */
  destroy(): void {
    this.target.dispose();
  }
}

/** Draws a preview while its picture is on the stage, and ends it with it. */
class Showing extends Script<Picture> {
  declare preview: Preview;

  override onEnable(): void {
    previews.add(this.preview);
  }

  override onDisable(): void {
    previews.delete(this.preview);
  }

  override onDestroy(): void {
    this.preview.destroy();
  }
}

const previews = new Set<Preview>();

onFrame('preview', (renderer) => {
  for (const preview of previews) preview.draw(renderer);
});

function isSeen(picture: Node2D): boolean {
  for (let node: typeof picture.parent = picture; node; node = node.parent) {
    if (!node.visible || node.alpha === 0) return false;
  }
  return true;
}
