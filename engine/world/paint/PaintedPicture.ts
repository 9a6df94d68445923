import { DataTexture, LinearFilter, RGBAFormat, SRGBColorSpace, type WebGLRenderer } from 'three';
import { onFrame } from '../World.ts';

/** Width and height of all pictures that are painted on, in pixels. */
export const SIZE = 512;
/** Bytes of a pixel: red, green, blue, opacity. */
export const CHANNELS = 4;

/** A part of a picture, in pixels; right and foot are the first ones outside. */
export interface Area {
  left: number;
  top: number;
  right: number;
  foot: number;
}

export const WHOLE: Readonly<Area> = { left: 0, top: 0, right: SIZE, foot: SIZE };

/** Pictures that have changed since the last frame. */
const changed = new Set<PaintedPicture>();

/**
 * A picture that a game paints on while models wear it. Its bytes stay readable, row 0 at the top. Whoever
 * writes into them says where, and only that part goes up to the graphics card.
 */
export class PaintedPicture {
  readonly pixels = new Uint8Array(SIZE * SIZE * CHANNELS);
  /** What models wear. */
  readonly texture: DataTexture;
  private news: Area | undefined;

  constructor(pixels?: Uint8Array) {
    if (pixels) this.pixels.set(pixels);
    this.texture = new DataTexture(this.pixels, SIZE, SIZE, RGBAFormat);
    Object.assign(this.texture, {
      colorSpace: SRGBColorSpace,
      magFilter: LinearFilter,
      minFilter: LinearFilter,
    });
    this.texture.needsUpdate = true;
  }

  /** Takes over a whole picture. */
  cover(pixels: Uint8Array): void {
    this.pixels.set(pixels);
    this.touch(WHOLE);
  }

  /** Says that bytes in this area were changed. */
  touch({ left, top, right, foot }: Area): void {
    if (left >= right || top >= foot) return;
    const before = this.news ?? { left, top, right, foot };
    this.news = {
      left: Math.min(left, before.left),
      top: Math.min(top, before.top),
      right: Math.max(right, before.right),
      foot: Math.max(foot, before.foot),
    };
    changed.add(this);
  }

  /** Sends what has changed to the graphics card. */
  send(renderer: WebGLRenderer): void {
    const { news } = this;
    this.news = undefined;
    if (!news) return;
    const known = renderer.properties.get(this.texture) as { __webglTexture?: WebGLTexture };
    // What nobody has seen yet goes up as a whole when it is drawn first.
    if (!known.__webglTexture) return;
    const gl = renderer.getContext() as WebGL2RenderingContext;
    const { left, top, right, foot } = news;
    renderer.state.bindTexture(gl.TEXTURE_2D, known.__webglTexture);
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_ROW_LENGTH, SIZE);
    const first = (top * SIZE + left) * CHANNELS;
    gl.texSubImage2D(
      gl.TEXTURE_2D,
      0,
      left,
      top,
      right - left,
      foot - top,
      gl.RGBA,
      gl.UNSIGNED_BYTE,
      this.pixels,
      first,
    );
    gl.pixelStorei(gl.UNPACK_ROW_LENGTH, 0);
    renderer.state.unbindTexture();
  }

  /** Frees the graphics card. The bytes stay. */
  dispose(): void {
    changed.delete(this);
    this.texture.dispose();
  }
}

/** Brings all paint of this frame to the graphics card. Answers on how many pictures there was any. */
export function sendPaint(renderer: WebGLRenderer): number {
  const { size } = changed;
  for (const picture of changed) picture.send(renderer);
  changed.clear();
  return size;
}

onFrame('pose', sendPaint);
