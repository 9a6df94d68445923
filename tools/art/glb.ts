import { MeshoptEncoder, MeshoptSimplifier } from 'meshoptimizer';
import {
  type AnimationClip,
  DoubleSide,
  type Material,
  type Mesh,
  type MeshBasicMaterial,
  type Object3D,
  Scene,
  type SkinnedMesh,
} from 'three';
import type { MaterialExtras, NodeExtras, SceneExtras } from '../../engine/world/extras.ts';
import { packClip } from './glb/clips.ts';
import { packGeometry } from './glb/geometry.ts';
import { bytesOf, Packer, padded } from './glb/Packer.ts';

/**
 * Writes a tree of three.js objects as compressed glTF binary, for prefabs (`.lh`) and scenes (`.ls`).
 *
 * A plain object becomes the one top node of a prefab. A `Scene` becomes a whole scene: its children
 * are the top nodes, and its `userData` holds `SceneExtras`. The `userData` of every other node are its
 * `NodeExtras`; cameras and lights are written there too. Names and the order of children stay as they are.
 * A mesh with several materials has them in the order of its geometry's groups. Colours lie on the
 * vertices; of a material, its name, colour, opacity, sides, blending and whether fog reaches it are kept,
 * and a JPEG in `userData.picture`. Games show materials named `toy` as figures, and those named
 * `toy:ground` as what shadows fall on.
 */
export async function writeGlb(root: Object3D, clips: readonly AnimationClip[] = []): Promise<Uint8Array> {
  await Promise.all([MeshoptEncoder.ready, MeshoptSimplifier.ready]);
  root.updateMatrixWorld(true);
  const tops = root instanceof Scene ? root.children : [root];
  const nodes: Object3D[] = [];
  for (const top of tops) top.traverse((node) => nodes.push(node));

  const packer = new Packer();
  const meshes = new Meshes(packer);
  const skins: object[] = [];
  const json = {
    asset: { version: '2.0' },
    scene: 0,
    scenes: [
      {
        nodes: tops.map((top) => nodes.indexOf(top)),
        ...(root instanceof Scene && extrasOf<SceneExtras>(root)),
      },
    ],
    nodes: nodes.map((node) => ({
      name: node.name,
      ...placeOf(node),
      ...(node.children.length > 0 && { children: node.children.map((child) => nodes.indexOf(child)) }),
      ...(isMesh(node) && { mesh: meshes.add(node) }),
      ...(isSkinned(node) && { skin: skins.push(packSkin(node, nodes, packer)) - 1 }),
      ...extrasOf<NodeExtras>(node),
    })),
    meshes: meshes.written,
    ...describeMaterials(meshes.materials, packer),
    skins,
    animations: clips.map((clip) => packClip(clip, nodes, packer)),
    accessors: packer.accessors,
    bufferViews: packer.bufferViews,
  };
  return wrap(json, packer);
}

const isMesh = (node: Object3D): node is Mesh => 'isMesh' in node;
const isSkinned = (node: Object3D): node is SkinnedMesh => 'isSkinnedMesh' in node;

function extrasOf<Extras>(node: Object3D): { extras?: Extras } {
  return Object.keys(node.userData).length > 0 ? { extras: node.userData as Extras } : {};
}

function placeOf({ position, quaternion, scale }: Object3D): object {
  return {
    ...(position.lengthSq() > 0 && { translation: position.toArray() }),
    ...(quaternion.w !== 1 && { rotation: quaternion.toArray() }),
    ...(scale.toArray().some((factor) => factor !== 1) && { scale: scale.toArray() }),
  };
}

/** Writes each geometry and each material once, however many nodes show them. */
class Meshes {
  readonly written: { name: string; primitives: object[] }[] = [];
  readonly materials: Material[] = [];
  private readonly known = new Map<string, number>();
  private readonly packer: Packer;

  constructor(packer: Packer) {
    this.packer = packer;
  }

  add({ name, geometry, material }: Mesh): number {
    const materials = [material].flat();
    const key = [geometry, ...materials].map(({ uuid }) => uuid).join();
    const known = this.known.get(key);
    if (known !== undefined) return known;
    const primitives = Array.isArray(material)
      ? geometry.groups.map((group) => ({
          ...packGeometry(geometry, this.packer, group),
          material: this.numberOf(material[group.materialIndex ?? 0]!),
        }))
      : [{ ...packGeometry(geometry, this.packer), material: this.numberOf(material) }];
    this.written.push({ name, primitives });
    this.known.set(key, this.written.length - 1);
    return this.written.length - 1;
  }

  private numberOf(material: Material): number {
    if (!this.materials.includes(material)) this.materials.push(material);
    return this.materials.indexOf(material);
  }
}

/** Materials, and the pictures that lie on some of them. */
function describeMaterials(all: readonly Material[], packer: Packer): object {
  const pictures: Uint8Array[] = [];
  const materials = all.map((material) => {
    const { picture } = material.userData as { picture?: Uint8Array };
    return describeMaterial(material, picture && pictures.push(picture) - 1);
  });
  if (pictures.length === 0) return { materials };
  return {
    materials,
    textures: pictures.map((_, source) => ({ source })),
    images: pictures.map((picture) => ({ bufferView: packer.file(picture), mimeType: 'image/jpeg' })),
  };
}

function describeMaterial(material: Material, picture?: number): object {
  const { color, fog } = material as MeshBasicMaterial;
  return {
    name: material.name,
    pbrMetallicRoughness: {
      ...(color && { baseColorFactor: [...color.toArray(), material.opacity] }),
      ...(picture !== undefined && { baseColorTexture: { index: picture } }),
      metallicFactor: 0,
    },
    ...(material.side === DoubleSide && { doubleSided: true }),
    ...(material.transparent && { alphaMode: 'BLEND' }),
    ...('isMeshBasicMaterial' in material && { extensions: { KHR_materials_unlit: {} } }),
    ...(fog === false && { extras: { fog: false } satisfies MaterialExtras }),
  };
}

function packSkin(
  { name, skeleton, bindMatrix }: SkinnedMesh,
  nodes: readonly Object3D[],
  packer: Packer,
): object {
  const joints = skeleton.bones.map((bone) => nodes.indexOf(bone));
  if (joints.includes(-1)) throw new Error(`"${name}" hangs on bones outside of what is written`);
  // three.js keeps apart how the mesh and how each bone lay when they were bound; glTF has one matrix for both.
  const matrices = Float32Array.from(
    skeleton.boneInverses.flatMap((inverse) => inverse.clone().multiply(bindMatrix).toArray()),
  );
  return { joints, inverseBindMatrices: packer.short({ array: matrices, width: 16 }) };
}

/** Puts text and numbers into one file. */
function wrap(json: Record<string, unknown>, packer: Packer): Uint8Array {
  const { block, buffers } = packer.buffers();
  const extensionsRequired = buffers.length > 0 ? ['EXT_meshopt_compression', 'KHR_mesh_quantization'] : [];
  const unlit = JSON.stringify(json.materials).includes('KHR_materials_unlit') ? ['KHR_materials_unlit'] : [];
  const whole = { ...json, buffers, extensionsRequired, extensionsUsed: [...extensionsRequired, ...unlit] };
  // glTF knows no empty lists.
  const filled = Object.entries(whole).filter(([, value]) => !(Array.isArray(value) && value.length === 0));
  const text = new TextEncoder().encode(JSON.stringify(Object.fromEntries(filled)));
  const textLength = padded(text.length);
  const length = 12 + 8 + textLength + (block.length > 0 ? 8 + block.length : 0);
  const file = new Uint8Array(length);
  file.set(bytesOf(Uint32Array.of(0x46546c67, 2, length, textLength, 0x4e4f534a)));
  file.fill(0x20, 20, 20 + textLength);
  file.set(text, 20);
  if (block.length > 0) {
    file.set(bytesOf(Uint32Array.of(block.length, 0x004e4942)), 20 + textLength);
    file.set(block, 28 + textLength);
  }
  return file;
}
