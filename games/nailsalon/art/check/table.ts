/*
 * Opens the salon for tests from the real model files. loadModels has to finish before openTable,
 * which takes the scene, shows it and switches its game node on. The table it returns looks nodes
 * up by name and puts the things of a step under that same game node.
 */
import type { Object3D } from 'three';
import { loader } from '../../../../engine/load/loader.ts';
import { findNode } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { makePrefab, takeScene } from '../../../../engine/world/prefabs.ts';
import { showWorld, type World } from '../../../../engine/world/World.ts';
import { ORNAMENT_FILE, SALON_FILE, stepFile } from '../models/files.ts';
import '../../look/index.ts';

/** The salon with its table open, as the game shows it. */
export interface Table {
  world: World;
  find(name: string, from?: Object3D): Object3D;
  /** Puts a step's things on the table. */
  place(step: 1 | 2 | 3 | 4): Object3D;
}

/**
 * The base element makes relative addresses start at the game's folder, so it must be in the page
 * before loading begins.
 */
export async function loadModels(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/nailsalon/' }));
  const files = [SALON_FILE, ORNAMENT_FILE, ...([1, 2, 3, 4] as const).map(stepFile)];
  if (!(await loader.load(files, { optional: true }))) throw new Error('Run `npm run art` first');
}

export function openTable(): Table {
  const world = takeScene(SALON_FILE);
  showWorld(world);
  // Throws instead of returning nothing, so a renamed node fails with its name and not later at
  // some undefined value. Without a start it searches the whole world.
  const find = (name: string, from: Object3D = world) => {
    const node = findNode(from, name);
    if (!node) throw new Error(`There is no "${name}" in "${from.name}"`);
    return node;
  };
  const game = find('Game');
  setActive(game, true);
  return {
    world,
    find,
    place(step) {
      const node = makePrefab(stepFile(step));
      // Steps add up: an earlier one stays on the table when another is placed.
      game.add(node);
      return node;
    },
  };
}
