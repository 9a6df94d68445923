/*
 * At the `shape` step of a frame, each enabled script walks the visible nodes of its world and
 * copies the matrices of suitable meshes into batches, one BatchedMesh per kind. The meshes
 * themselves stay in the tree with their layers turned aside, so that they are not drawn twice.
 * Batches and the shapes they have learnt last from frame to frame; what they show is decided anew
 * each time, between `begin` and `end`. World matrices and the camera are read as they stand.
 */
import {
  BatchedMesh,
  BufferGeometry,
  type Camera,
  Frustum,
  InstancedMesh,
  type Material,
  Matrix4,
  Mesh,
  MeshBasicMaterial,
  Object3D,
  SkinnedMesh,
  Sphere,
  type WebGLRenderer,
} from 'three';
import { endLife } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { ownsMaterials } from './graphics.ts';
import { aside, layersOf } from './layers.ts';
import { ToyMaterial } from './toy.ts';
import { onFrame, type World } from './World.ts';

/**
 * Draws all small meshes of a world together, one call for each material. They stay nodes like others: they
 * move, come and go, and are switched on and off. Those with bones or materials of their own are drawn alone.
 */
export class Gathering extends Script<World> {
  private readonly batches = new Map<string, Batch>();

  override onEnable(): void {
    running.add(this);
  }
  override onDisable(): void {
    running.delete(this);
  }
  override onDestroy(): void {
    for (const { drawn } of this.batches.values()) endLife(drawn);
  }

  /** Takes what is switched on in this frame. */
  gather(renderer: WebGLRenderer): void {
    const { owner } = this;
    const { camera } = owner;
    if (!camera) return;
    // `view` is shared by all gatherings, so it is set before each walk; it only serves `isSeen`.
    view.setFromProjectionMatrix(
      projection.multiplyMatrices(camera.projectionMatrix, camera.matrixWorldInverse),
    );
    for (const batch of this.batches.values()) batch.begin();
    this.walk(owner, renderer, camera);
    for (const batch of this.batches.values()) batch.end();
  }

  private walk(node: Object3D, renderer: WebGLRenderer, camera: Camera): void {
    // A hidden node hides its whole branch. Batches hang under the same owner, and one may be
    // added while its children are walked, so they are passed over.
    if (!node.visible || node instanceof BatchedMesh) return;
    if (node instanceof Mesh) this.take(node, renderer, camera);
    for (const child of node.children) this.walk(child, renderer, camera);
  }

  private take(mesh: Mesh, renderer: WebGLRenderer, camera: Camera): void {
    const isTaken = canGather(mesh);
    const { layers } = mesh;
    // Written every frame in both directions: a mesh that has since got materials of its own gets
    // its layers back.
    layers.mask = isTaken ? aside(layers.mask) : layersOf(layers.mask);
    if (!isTaken) return;
    this.batchOf(mesh).add(mesh);
    // Animators listen there for whether their models are seen.
    if (mesh.onBeforeRender === Object3D.prototype.onBeforeRender || !isSeen(mesh)) return;
    const { geometry, material } = mesh;
    // three.js calls this only for what it draws itself, so without it a gathered model would
    // count as unseen and no longer be posed.
    mesh.onBeforeRender(renderer, this.owner, camera, geometry, material as Material, null as never);
  }

  private batchOf({ material, castShadow, layers }: Mesh): Batch {
    // A batch has one shadow flag and one layer mask for all its meshes, so meshes that differ in
    // these need separate ones.
    const key = `${(material as Material).id} ${castShadow} ${layers.mask}`;
    let batch = this.batches.get(key);
    if (!batch) {
      batch = new Batch(material as Material, castShadow);
      batch.drawn.layers.mask = layersOf(layers.mask);
      this.batches.set(key, batch);
      this.owner.add(batch.drawn);
    }
    return batch;
  }
}

/** Room for so many meshes, points and corners at the beginning. */
const ROOM = { meshes: 256, points: 16_384, corners: 49_152 };
const COLUMNS = ['position', 'normal', 'color'];

/**
 * An array of materials fails the first test, so the casts to a single Material hold.
 */
const canGather = (mesh: Mesh): boolean =>
  (mesh.material instanceof ToyMaterial || mesh.material instanceof MeshBasicMaterial) &&
  !(mesh instanceof SkinnedMesh || mesh instanceof InstancedMesh || ownsMaterials(mesh)) &&
  COLUMNS.every((name) => mesh.geometry.hasAttribute(name)) &&
  mesh.geometry.index !== null;

/** All meshes of one material. */
class Batch {
  readonly drawn: BatchedMesh;
  private readonly columns: string[];
  private readonly numbers = new Map<BufferGeometry, number>();
  private points = ROOM.points;
  private corners = ROOM.corners;
  /** Meshes that were taken in this frame, and places for them. */
  private count = 0;
  private places = 0;

  constructor(material: Material, castShadow: boolean) {
    this.drawn = new BatchedMesh(ROOM.meshes, ROOM.points, ROOM.corners, material);
    this.drawn.name = 'gathered';
    // Instances may move in any frame, so a sphere around the whole batch would go stale;
    // BatchedMesh tests each instance by itself.
    this.drawn.frustumCulled = false;
    this.drawn.castShadow = castShadow;
    this.drawn.receiveShadow = material instanceof ToyMaterial && material.takesShadow;
    this.columns = 'map' in material && material.map ? [...COLUMNS, 'uv'] : COLUMNS;
  }

  begin(): void {
    this.count = 0;
  }

  add({ geometry, matrixWorld }: Mesh): void {
    const { drawn } = this;
    const number = this.numbers.get(geometry) ?? this.learn(geometry);
    const place = this.count++;
    if (place === this.places) {
      // Mesh 257 gets place 256, which equals the room of 256, so it grows to 512.
      if (place === drawn.maxInstanceCount) drawn.setInstanceCount(place * 2);
      drawn.addInstance(number);
      this.places++;
    }
    if (drawn.getGeometryIdAt(place) !== number) drawn.setGeometryIdAt(place, number);
    drawn.setMatrixAt(place, matrixWorld);
    drawn.setVisibleAt(place, true);
  }

  end(): void {
    // With 10 places from before and 7 meshes now, places 7 to 9 are hidden, not removed, and
    // serve again later.
    for (let place = this.count; place < this.places; place++) this.drawn.setVisibleAt(place, false);
    this.drawn.visible = this.count > 0;
  }

  /** Copies a shape that is shown for the first time. */
  private learn(geometry: BufferGeometry): number {
    const { drawn } = this;
    const shape = new BufferGeometry().setIndex(geometry.index);
    // BatchedMesh wants the same attributes from each shape, so extra ones stay out.
    for (const name of this.columns) shape.setAttribute(name, geometry.attributes[name]!);
    shape.computeBoundingSphere();
    const [points, corners] = [shape.attributes.position!.count, shape.index!.count];
    const isFull = points > drawn.unusedVertexCount || corners > drawn.unusedIndexCount;
    if (isFull) {
      // Double plus the new shape is sure to fit: 16,384 points and a shape of 1,000 make 33,768.
      this.points = 2 * this.points + points;
      this.corners = 2 * this.corners + corners;
      drawn.setGeometrySize(this.points, this.corners);
    }
    const number = drawn.addGeometry(shape);
    this.numbers.set(geometry, number);
    return number;
  }
}

function isSeen({ geometry, matrixWorld }: Mesh): boolean {
  if (!geometry.boundingSphere) geometry.computeBoundingSphere();
  // The sphere is copied, as `applyMatrix4` would otherwise change the geometry's own.
  return view.intersectsSphere(around.copy(geometry.boundingSphere!).applyMatrix4(matrixWorld));
}

const view = new Frustum();
const projection = new Matrix4();
const around = new Sphere();

const running = new Set<Gathering>();
onFrame('shape', (renderer) => {
  for (const gathering of running) gathering.gather(renderer);
});
