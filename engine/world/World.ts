import { Light, type Object3D, type PerspectiveCamera, Scene, SkinnedMesh, type WebGLRenderer } from 'three';
import { endLife, isActive, setRoot } from '../script/life.ts';
import { drawBelow } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';

/** A 3D scene. Several may be shown at once; each is seen through a camera of its own. */
export class World extends Scene {
  /** What it is seen through. Without one it lives, but only previews show it. */
  camera: PerspectiveCamera | null = null;

  constructor() {
    super();
    this.matrixWorldAutoUpdate = false;
  }

  /** So that three.js does not place all nodes once more, it may not place the world: this does. */
  override updateMatrix(): void {
    super.updateMatrix();
    this.matrixWorld.copy(this.matrix);
  }

  /** Brings the places of all nodes up to date for drawing. What is switched off is left out. */
  place(): void {
    this.updateWorldMatrix(true, false);
    for (const child of this.children) placeBelow(child);
  }
}

const shown: World[] = [];
/** The worlds that are on the stage, those in front last. */
export const shownWorlds = (): readonly World[] => shown;

/** Puts a world on the stage, in front of those that are there. Its scripts wake in this call. */
export function showWorld(world: World): void {
  if (shown.includes(world)) return;
  shown.push(world);
  setRoot(world, true);
}

/** Ends a world with everything in it. */
export function endWorld(world: World): void {
  if (shown.includes(world)) shown.splice(shown.indexOf(world), 1);
  setRoot(world, false);
  endLife(world);
}

/**
 * What happens before the worlds are drawn: models take their poses; who moves is put on his way between two ticks;
 * when all nodes have their places, what follows them (ribbons, particles) takes its shape; previews are drawn.
 */
type Preparation = 'pose' | 'way' | 'shape' | 'preview';
type Prepare = (renderer: WebGLRenderer) => void;
const preparations: Record<Preparation, Prepare[]> = { pose: [], way: [], shape: [], preview: [] };

export function onFrame(step: Preparation, prepare: Prepare): void {
  preparations[step].push(prepare);
}

drawBelow((renderer) => {
  const worlds = shown.filter(isActive);
  renderer.shadowMap.enabled = true;
  for (const prepare of [...preparations.pose, ...preparations.way]) prepare(renderer);
  for (const world of worlds) world.place();
  for (const prepare of [...preparations.shape, ...preparations.preview]) prepare(renderer);
  for (const world of worlds) {
    if (!world.camera) continue;
    world.camera.updateWorldMatrix(true, false);
    fitView(world.camera, stage.width / stage.height);
    renderer.clearDepth();
    renderer.render(world, world.camera);
  }
});

/** Gives a camera the shape of what it draws on. */
export function fitView(camera: PerspectiveCamera, aspect: number): void {
  if (camera.aspect === aspect) return;
  camera.aspect = aspect;
  camera.updateProjectionMatrix();
}

/** Hidden models and pieces in waiting are many; three.js alone would place them all, every frame. */
function placeBelow(node: Object3D): void {
  if (!node.visible) return;
  // Skinned meshes and lights do more here than others.
  if (node.children.length === 0 || node instanceof SkinnedMesh || node instanceof Light)
    node.updateMatrixWorld();
  else {
    node.updateWorldMatrix(false, false);
    for (const child of node.children) placeBelow(child);
  }
}
