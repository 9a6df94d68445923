import type { Texture as Picture } from 'pixi.js';
import { SRGBColorSpace, Texture } from 'three';

const textures = new WeakMap<object, Texture>();

/** A loaded picture of its own file, as models wear it: one texture, however many wear it. */
export function textureOf({ source }: Picture): Texture {
  let texture = textures.get(source);
  if (!texture) {
    texture = new Texture(source.resource as ImageBitmap);
    texture.colorSpace = SRGBColorSpace;
    texture.flipY = false;
    texture.needsUpdate = true;
    textures.set(source, texture);
  }
  return texture;
}
