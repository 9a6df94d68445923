import {
  type AnimationClip,
  BufferAttribute,
  type BufferGeometry,
  type Group,
  type Material,
  Mesh,
  type Object3D,
  PerspectiveCamera,
  SkinnedMesh,
} from 'three';
import { MeshoptDecoder } from 'three/addons/libs/meshopt_decoder.module.js';
import { GLTFLoader, type GLTFLoaderPlugin, type GLTFParser } from 'three/addons/loaders/GLTFLoader.js';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import type { CameraExtras, LightExtras, MaterialExtras, NodeExtras, SceneExtras } from './extras.ts';
import { SHADOWS } from './layers.ts';
import { Sun } from './Sun.ts';
import { sharedToy, ToyMaterial } from './toy.ts';

/** What a glTF file holds, with names and children as they were written. */
export interface Model {
  /** The scene: its children are the top nodes of the file. */
  scene: Object3D;
  settings: SceneExtras;
  extras: Map<Object3D, NodeExtras>;
  clips: AnimationClip[];
}

const reader = new GLTFLoader().setMeshoptDecoder(MeshoptDecoder).register((parser) => new AsWritten(parser));

export async function readModel(bytes: Uint8Array<ArrayBuffer>): Promise<Model> {
  const { scene, parser, animations } = await reader.parseAsync(bytes.buffer, '');
  const extras = new Map<Object3D, NodeExtras>();
  const settings = scene.userData as SceneExtras;
  for (const [node, { nodes }] of parser.associations) {
    if (nodes === undefined) continue;
    const written = parser.json.nodes[nodes] as { name?: string; extras?: NodeExtras };
    const object = node as Object3D;
    object.name = written.name ?? '';
    object.userData = {};
    object.rotation.reorder('YXZ');
    if (written.extras) extras.set(object, written.extras);
    const casts = written.extras?.casts;
    if (casts) object.castShadow = true;
    if (casts === 'only') object.layers.set(SHADOWS);
  }
  return { scene, settings, extras, clips: animations };
}

/** Keeps the reader from changing what art sources wrote. */
class AsWritten implements GLTFLoaderPlugin {
  readonly name = 'as written';

  constructor(private readonly parser: GLTFParser) {
    // It would make names unique and take signs out of them; code finds nodes and bones by their names.
    parser.createUniqueName = (name) => name;
    // It would give each file a toy material of its own.
    const finish = parser.assignFinalMaterial;
    parser.assignFinalMaterial = (mesh) => {
      if (!(mesh.material instanceof ToyMaterial)) finish.call(parser, mesh);
      else if (!mesh.geometry.hasAttribute('color')) whiten(mesh.geometry);
    };
  }

  /** Makes one mesh, also of several materials; the reader itself would make a group of meshes. */
  async loadMesh(index: number): Promise<Mesh> {
    const made = await this.parser.loadMesh(index);
    const mesh = 'isGroup' in made ? joinMeshes(made) : (made as Mesh);
    this.parser.associations.set(mesh, { meshes: index });
    mesh.receiveShadow = [mesh.material]
      .flat()
      .some((material) => material instanceof ToyMaterial && material.takesShadow);
    if (mesh instanceof SkinnedMesh) giveRoom(mesh);
    return mesh;
  }

  async loadMaterial(index: number): Promise<Material> {
    const written = await this.parser.loadMaterial(index);
    const { name, side, transparent, opacity, depthWrite } = written;
    const { color, map } = written as ToyMaterial;
    const look = { side, transparent, opacity, depthWrite, color: color?.getHex() };
    const { fog = true } = written.userData as MaterialExtras;
    return sharedToy(name, look, map) ?? Object.assign(written, { fog });
  }

  /** Cameras and lights that extras describe are nodes of their own kind. */
  createNodeAttachment(index: number): Promise<Object3D> | null {
    const { camera, light } = (this.parser.json.nodes[index].extras ?? {}) as NodeExtras;
    if (camera) return Promise.resolve(makeCamera(camera));
    return light ? Promise.resolve(makeLight(light)) : null;
  }
}

/** The toy material multiplies with colours of the vertices: a mesh without any would be black. */
function whiten(geometry: BufferGeometry): void {
  const { count } = geometry.attributes.position!;
  geometry.setAttribute('color', new BufferAttribute(new Uint8Array(count * 4).fill(255), 4, true));
}

function makeCamera({ fov, near, far }: CameraExtras): PerspectiveCamera {
  return new PerspectiveCamera(fov, 1, near, far);
}

function makeLight({ color, intensity, shadow }: LightExtras): Sun {
  const sun = new Sun(color, intensity);
  sun.quaternion.identity();
  if (shadow) sun.castShadows({ follow: sun, width: 10, depth: 10 });
  return sun;
}

function joinMeshes(group: Group | Mesh): Mesh {
  const parts = group.children as Mesh[];
  const geometry = mergeGeometries(
    parts.map((part) => part.geometry),
    true,
  );
  const materials = parts.map((part) => part.material as Material);
  const Kind = parts[0] instanceof SkinnedMesh ? SkinnedMesh : Mesh;
  return new Kind(geometry, materials);
}

/** How far from its pose at rest a figure may reach, for the test whether it is in view. */
const REACH = 1.6;

/** The reader would measure a figure bone by bone, and in one pose only. */
function giveRoom(mesh: SkinnedMesh): void {
  mesh.geometry.computeBoundingSphere();
  mesh.boundingSphere = mesh.geometry.boundingSphere!.clone();
  mesh.boundingSphere.radius *= REACH;
}
