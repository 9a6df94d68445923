import type { Texture as Picture } from 'pixi.js';
import { Mesh, type Object3D, type Texture } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import type { ToyMaterial } from '../../../engine/world/toy.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';

/** The material of a mesh; of several, the one with that number. */
export function materialOf(node: Object3D, number = 0): ToyMaterial {
  const mesh = node instanceof Mesh ? node : node.children.find((child) => child instanceof Mesh);
  if (!mesh) throw new Error(`"${node.name}" shows nothing`);
  return [mesh.material].flat()[number] as ToyMaterial;
}

export function wearTexture(node: Object3D, texture: Texture, number = 0): void {
  const material = materialOf(node, number);
  // The first picture of a material changes its program.
  if (!material.map) material.needsUpdate = true;
  material.map = texture;
}

export const picturePath = (name: string) => `res/image/${name}.png`;

/** A loaded picture of a nail or a tool. */
export const picture = (name: string): Picture => loader.get<Picture>(picturePath(name))!;

/** Brings pictures that a step can't do without: the player is asked until they are there. */
export async function bring(...names: string[]): Promise<void> {
  await loader.need(names.map(picturePath));
}

/** What the shop's tools of a kind look like, for those that differ by their pictures alone. */
export const picturesOfTools = (kind: number): string[] =>
  kind === GameTables.State_Cut
    ? []
    : GameTables.ToolType[kind]!.map((_, tool) => picturePath(`${kind}_${tool + 1}`));

/** How tools shall look: a picture that comes late must not cover a newer choice. */
const wanted = new WeakMap<Object3D, string>();

/** Lets a tool of the shop look like one of its kind; like the one in use, if nothing else is said. */
export async function changeToolT(
  node: Object3D,
  kind: number,
  tool = GameGlobals.shopSelect[kind]!,
): Promise<void> {
  const name = `${kind}_${tool + 1}`;
  wanted.set(node, name);
  const isThere = await loader.load(picturePath(name), { optional: true });
  if (isThere && wanted.get(node) === name) wearTexture(node, textureOf(picture(name)));
}
