import { ExternalSource, Texture } from 'pixi.js';
import {
  Color,
  type Object3D,
  type PerspectiveCamera,
  SRGBColorSpace,
  type WebGLRenderer,
  WebGLRenderTarget,
} from 'three';
import type { Node2D } from '../flat/Node2D.ts';
import { Picture } from '../flat/Picture.ts';
import { addScript, isLive } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { stageRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { fitView, onFrame } from './World.ts';

/** What PixiJS calls a picture whose rows begin at the bottom. */
const UPSIDE_DOWN = 8;

/**
 * Render to texture: shows a world as a picture inside a screen, live, with nothing behind it. Of a world,
 * one may also give a part, which then needs a light of its own.
 */
export class Preview {
  readonly picture = new Picture();
  /** Off, it keeps its last picture. */
  active = true;

  private readonly target = makeTarget();
  private source: ExternalSource | null = null;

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
    const { camera, target, width, height } = this;
    const density = renderer.domElement.width / stage.width;
    target.setSize(Math.round(width * density), Math.round(height * density));
    camera.updateWorldMatrix(true, false);
    fitView(camera, width / height);
    renderer.setRenderTarget(target);
    renderer.clear();
    renderer.render(this.world, camera);
    this.show(renderer, density);
  }

  /** Lends the drawn texture to the picture; after a resize, or a loss of the context, it is a new one. */
  private show(renderer: WebGLRenderer, density: number): void {
    const { __webglTexture } = renderer.properties.get(this.target.texture) as {
      __webglTexture: WebGLTexture;
    };
    const { width, height } = this.target;
    if (this.source?.resource === __webglTexture && this.source.pixelWidth === width) return;
    if (this.source) this.source.updateGPUTexture(__webglTexture, width, height);
    else {
      this.source = new ExternalSource({
        renderer: stageRenderer(),
        resource: __webglTexture,
        width,
        height,
      });
      this.picture.texture = new Texture({ source: this.source, rotate: UPSIDE_DOWN });
    }
    this.source.resolution = density;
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
const clearColor = new Color();

onFrame('preview', (renderer) => {
  if (previews.size === 0) return;
  renderer.getClearColor(clearColor);
  const alpha = renderer.getClearAlpha();
  renderer.setClearColor(0x000000, 0);
  for (const preview of previews) preview.draw(renderer);
  renderer.setRenderTarget(null);
  renderer.setClearColor(clearColor, alpha);
});

/**
 * three.js would draw light as it adds up, which looks too dark on a screen. For headsets it draws
 * colours as screens show them; so this target says that it is one.
 */
function makeTarget(): WebGLRenderTarget {
  const target = new WebGLRenderTarget(1, 1, { samples: 4, colorSpace: SRGBColorSpace });
  target.texture.internalFormat = 'RGBA8';
  return Object.assign(target, { isXRRenderTarget: true });
}

function isSeen(picture: Node2D): boolean {
  for (let node: typeof picture.parent = picture; node; node = node.parent) {
    if (!node.visible || node.alpha === 0) return false;
  }
  return true;
}
