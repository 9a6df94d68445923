/*
 * Adds two aids for looking into a running page, each only when asked for: a text panel with the
 * cost of drawing, and wire boxes around colliders. Both hang on the clock's draw callback and run
 * with each picture. The figures are gathered all the time but written twice a second at most,
 * while the boxes are kept in a map from collider to helper and brought up to date on every call.
 */
import { Box3Helper, type Object3D } from 'three';
import { Node2D } from '../flat/Node2D.ts';
import { isActive } from '../script/life.ts';
import { threeRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/Clock.ts';
import { placeSolids, solids } from '../world/solid/solids.ts';
import { shownWorlds, World } from '../world/World.ts';
import type { Inspection } from './wanted.ts';

/** How often the figures change, in milliseconds. */
const EVERY_MS = 500;
const SOLID = '#2bd46b';
const TRIGGER = '#ffb020';

/** Shows what a page costs, and draws the boxes of whatever can be touched. */
export function inspect({ stat, physicsDebug }: Inspection): void {
  if (stat) showFigures();
  if (physicsDebug) clock.onDraw(drawBoxes);
}

function showFigures(): void {
  const panel = document.createElement('output');
  panel.id = 'inspection';
  panel.style.cssText =
    'position:fixed;left:4px;top:36vh;z-index:9;padding:4px 8px;border-radius:8px;background:#000a;color:#fff;' +
    'font:12px/1.4 ui-monospace,monospace;white-space:pre;pointer-events:none';
  document.body.append(panel);
  const { info } = threeRenderer();
  // three.js would otherwise clear its counts at every render call, and a picture drawn in several
  // calls would show only the last.
  info.autoReset = false;
  let pictures = 0;
  let since = performance.now();
  clock.onDraw(() => {
    pictures++;
    const { calls, triangles } = info.render;
    // Cleared before the early return below, so that the counts are those of one picture and don't
    // pile up over half a second.
    info.reset();
    const now = performance.now();
    if (now - since < EVERY_MS) return;
    // Uses the time that really passed: 30 pictures in 500 ms give 60.
    const rate = Math.round((pictures * 1000) / (now - since));
    const { geometries, textures } = info.memory;
    panel.value = [
      `${rate} pictures/s`,
      `${calls} draw calls, ${triangles} triangles`,
      `${countNodes(stage)} nodes in 2D, ${shownWorlds().reduce((sum, world) => sum + countBelow(world), 0)} in 3D`,
      `${geometries} meshes, ${textures} textures, ${solids.size} colliders`,
    ].join('\n');
    pictures = 0;
    since = now;
  });
}

/**
 * Counts the node itself, and leaves out children that are plain PixiJS objects, with all below
 * them.
 */
const countNodes = (node: Node2D): number =>
  node.children.reduce((sum, child) => sum + (child instanceof Node2D ? countNodes(child) : 0), 1);

function countBelow(world: World): number {
  let nodes = 0;
  world.traverse(() => void nodes++);
  return nodes;
}

function rootOf(node: Object3D): Object3D {
  return node.parent ? rootOf(node.parent) : node;
}

const boxes = new Map<object, Box3Helper>();

function drawBoxes(): void {
  placeSolids();
  // Helpers of colliders that are gone are taken down and their GPU buffers freed. A Map allows
  // deleting while it is walked through.
  for (const [solid, box] of boxes)
    if (!solids.has(solid as never)) {
      box.removeFromParent();
      box.dispose();
      boxes.delete(solid);
    }
  for (const solid of solids.keys()) {
    const root = rootOf(solid.node);
    if (!(root instanceof World) || !isActive(root)) continue;
    let box = boxes.get(solid);
    if (!box) {
      box = new Box3Helper(solid.shape.bounds, solid.trigger ? TRIGGER : SOLID);
      boxes.set(solid, box);
      root.add(box);
    }
    box.box = solid.shape.bounds;
    // The helper works out its position and scale from the box in this call.
    box.updateMatrixWorld(true);
  }
}
