import { ExternalSource, Texture } from 'pixi.js';
import {
  Color,
  type Object3D,
  type PerspectiveCamera,
  SRGBColorSpace,
  type WebGLRenderer,
  WebGLRenderTarget,
} from 'three';
import { stageRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { fitView } from './World.ts';

/** What PixiJS calls a picture whose rows begin at the bottom. */
const UPSIDE_DOWN = 8;

/** Where a world is drawn for a screen to show, with nothing behind it. */
export class ScreenTarget {
  /** What was drawn last, for pictures on the stage. */
  texture = Texture.EMPTY;

  private readonly target = makeTarget();
  private source: ExternalSource | null = null;

  /** Width and height are design units of the stage. */
  draw(
    renderer: WebGLRenderer,
    world: Object3D,
    camera: PerspectiveCamera,
    width: number,
    height: number,
  ): void {
    const density = renderer.domElement.width / stage.width;
    this.target.setSize(Math.round(width * density), Math.round(height * density));
    camera.updateWorldMatrix(true, false);
    fitView(camera, width / height);
    renderer.getClearColor(clearColor);
    const alpha = renderer.getClearAlpha();
    renderer.setClearColor(0x000000, 0);
    renderer.setRenderTarget(this.target);
    renderer.clear();
    renderer.render(world, camera);
    renderer.setRenderTarget(null);
    renderer.setClearColor(clearColor, alpha);
    this.lend(renderer, density);
  }

  /** Gives back what it holds on the graphics card. */
  dispose(): void {
    this.target.dispose();
  }

  /** Lends the drawn texture to the stage; after a resize, or a loss of the context, it is a new one. */
  private lend(renderer: WebGLRenderer, density: number): void {
    const { __webglTexture } = renderer.properties.get(this.target.texture) as {
      __webglTexture: WebGLTexture;
    };
    const { width, height } = this.target;
    if (this.source?.resource === __webglTexture && this.source.pixelWidth === width) return;
    if (this.source) {
      this.source.updateGPUTexture(__webglTexture, width, height);
      this.source.resolution = density;
      return;
    }
    const options = { renderer: stageRenderer(), resource: __webglTexture, width, height };
    this.source = new ExternalSource(options);
    this.source.resolution = density;
    this.texture = new Texture({ source: this.source, rotate: UPSIDE_DOWN });
  }
}

const clearColor = new Color();

/**
 * three.js would draw light as it adds up, which looks too dark on a screen. For headsets it draws
 * colours as screens show them; so this target says that it is one.
 */
function makeTarget(): WebGLRenderTarget {
  const target = new WebGLRenderTarget(1, 1, { samples: 4, colorSpace: SRGBColorSpace });
  target.texture.internalFormat = 'RGBA8';
  return Object.assign(target, { isXRRenderTarget: true });
}
