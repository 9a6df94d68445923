import { type BufferGeometry, HemisphereLight, Mesh, PerspectiveCamera, type Ray, Vector3 } from 'three';
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import { loader } from '../load/loader.ts';
import { addScript } from '../script/life.ts';
import { stage } from '../stage/stage.ts';
import { startEngine } from '../stage/start.ts';
import { type Keys, showKeys } from '../testing/keys.ts';
import { Collider } from '../world/Collider.ts';
import type { Triple } from '../world/extras.ts';
import { Sun } from '../world/Sun.ts';
import { GROUND, ToyMaterial } from '../world/toy.ts';
import { lookAt } from '../world/turns.ts';
import { stageRay } from '../world/view.ts';
import { showWorld, World } from '../world/World.ts';

/** Colours of toys, as bright as those of the games. */
export const COLORS = ['#ff8a1f', '#ffc61e', '#2fc46b', '#2e8bff', '#ff5f8f', '#9b6bff'];
const GROUND_SIZE: Triple = [16, 1, 16];

/** The world of this page. */
export const world = new World();
const camera = new PerspectiveCamera(42, 1, 0.1, 200);

/** A stage with a table to play on, seen from above, and a key for each thing to try. */
export async function openPlayground(keys: Keys): Promise<{ say(line: string): void }> {
  // The page has no fonts of its own.
  loader.mount('fonts/', '../../games/runner/fonts/');
  await startEngine({ width: 750, height: 1334, background: '#8fd6ff' });
  const sun = new Sun('#fff0d0', 2.1, new Vector3(0.6, 1.2, 0.7));
  sun.castShadows({ follow: world, width: 20, depth: 20 });
  sun.shadow.mapSize.set(1024, 1024);
  camera.position.set(0, 13, 19);
  world.camera = camera;
  world.add(camera, sun, new HemisphereLight('#cfeaff', '#8fb58a', 1.6));
  lookAt(camera, new Vector3(0, 1.5, 0));
  const ground = addToy(new RoundedBoxGeometry(...GROUND_SIZE, 3, 0.3), '#8fdc6a', [0, -0.5, 0]);
  ground.name = 'ground';
  addScript(ground, Collider, { size: GROUND_SIZE });
  showWorld(world);
  const { report } = showKeys(keys);
  const say = (line: string) => {
    report.textContent = line;
  };
  say('ready');
  return { say };
}

/** Puts a toy of that shape and colour into the world. */
export function addToy(shape: BufferGeometry, color: string, at: Triple): Mesh {
  const isGround = shape instanceof RoundedBoxGeometry && at[1] < 0;
  const toy = new Mesh(shape, new ToyMaterial(isGround ? GROUND : undefined, { vertexColors: false, color }));
  toy.castShadow = toy.receiveShadow = true;
  toy.position.fromArray(at);
  world.add(toy);
  return toy;
}

export const crateShape = new RoundedBoxGeometry(1, 1, 1, 3, 0.12);

/** Where the last finger points into the world. */
export const pointed = (): Ray => stageRay(camera, stage.pointer.x, stage.pointer.y);

export const anyColor = (): string => COLORS[Math.floor(Math.random() * COLORS.length)]!;
