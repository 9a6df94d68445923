/*
 * Measures the built models against the numbers that the game's code relies on: where nails lie,
 * how children are counted, how far tools reach and how much is drawn. Tests share the variable
 * that holds the open table, and its world is ended after each of them. Measuring follows a fixed
 * order: play a move, let the things on nails follow, refresh the world matrices, and only then
 * read positions.
 */
import { Box3, Matrix4, Mesh, type Object3D, type PerspectiveCamera, Vector3 } from 'three';
import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { oddOnes, sizeOf } from '../../../../common/testing/oddOnes.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { Particles } from '../../../../engine/world/Particles.ts';
import { makePrefab } from '../../../../engine/world/prefabs.ts';
import { endWorld } from '../../../../engine/world/World.ts';
import { beds } from '../../nails/beds.ts';
import { OnNail } from '../../nails/OnNail.ts';
import { ORNAMENT_NAMES } from '../../tables/choices.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { ORNAMENT_FILE } from '../models/files.ts';
import { SHAPES } from '../models/nail/outlines.ts';
import { PICTURE, PLACE, pixelAt } from '../models/nail/place.ts';
import { loadModels, openTable, type Table } from './table.ts';

// The game counts children, and steers its tools by numbers alone: here the models say whether that fits.

const FINGERS = [1, 2, 3, 4, 5];
/** A pixel of a nail's picture may lie so far from where the tools count it. */
const PIXELS_OFF = 1;
/** Where the finger may move a tool's node, and where its working end is from there. */
const STEERED = { x: [-0.07, 0.02], z: [0.225, 0.38] } as const;
/** The lowest stage, and where the result's title begins on it. */
const STAGE = { width: 720, height: 1280, result: 738 };

let table: Table;
// Must come first, because openTable takes the scene from files that are already loaded.
beforeAll(loadModels);
afterEach(() => endWorld(table.world));

/**
 * Leaves a node as it stands ten seconds into a move, in a single step instead of frame by frame.
 * The node must carry an Animator. The world matrices are still old afterwards, so callers refresh
 * them before they measure.
 */
const playToItsEnd = (node: Object3D, move: string) => {
  const animator = getScript(node, Animator)!;
  animator.restart(move);
  animator.advance(10);
  animator.pose();
};
/**
 * Comes after the animation: whatever has an OnNail script below these nodes is moved to its nail,
 * then the whole world's matrices are brought up to date. Nodes without the script are passed
 * over.
 */
const follow = (...nodes: Object3D[]) => {
  for (const node of nodes) node.traverse((each) => getScript(each, OnNail)?.follow());
  table.world.updateMatrixWorld(true);
};

it('brings the nail of every finger to the one place of work', () => {
  table = openTable();
  const hand = table.find('Hand');
  // A bed at work has no turn, only one scale and a place. setPosition replaces just the
  // translation, so the place itself isn't scaled.
  const work = new Matrix4()
    .makeScale(PLACE.width, PLACE.width, PLACE.width)
    .setPosition(PLACE.x, PLACE.y, PLACE.z);
  // At rest the middle finger lies at the place of work; each Show move brings its own finger
  // there.
  for (const [move, finger] of [
    ['idle', 3] as const,
    ...FINGERS.map((nth) => [`Show${nth}`, nth] as const),
  ]) {
    playToItsEnd(hand, move);
    const bed = beds[finger]!;
    // Refreshes the bed and its ancestors, which the animator has just moved; its children aren't
    // needed.
    bed.updateWorldMatrix(true, false);
    // Comparing all sixteen numbers catches a wrong turn or size as well as a wrong place.
    const off = bed.matrixWorld.elements.map((part, at) => Math.abs(part - work.elements[at]!));
    // The move stands on both sides only so that a failure tells which one is off.
    expect([move, Math.max(...off) < 2e-4]).toEqual([move, true]);
  }
});

it('keeps the finished nails in sight over the result, while the hand turns in the light', () => {
  table = openTable();
  const camera = table.find('Camera', table.find('DrawEnd')) as PerspectiveCamera;
  camera.aspect = STAGE.width / STAGE.height;
  // three.js doesn't notice a changed aspect by itself; without this call, project would use the
  // old one.
  camera.updateProjectionMatrix();
  const animator = getScript(table.find('Hand'), Animator)!;
  animator.restart('Admired');
  const hidden: unknown[] = [];
  // Twelve samples, from 0.5 to 6 seconds, each half a second on from the last.
  for (let second = 0.5; second <= 6; second += 0.5) {
    animator.advance(0.5);
    animator.pose();
    // Refreshes the beds, and also the camera's inverse matrix, which project reads.
    table.world.updateMatrixWorld(true);
    for (const finger of FINGERS) {
      const { x, y } = beds[finger]!.localToWorld(new Vector3(0, 0, -2)).project(camera);
      // Projection gives -1 to 1 with y upwards, the stage counts from its top left corner. A
      // point at (0.5, 0.5) comes to 540 across and 320 down.
      const [across, down] = [((1 + x) / 2) * STAGE.width, ((1 - y) / 2) * STAGE.height];
      if (across < 0 || across > STAGE.width || down < 0 || down > STAGE.result)
        hidden.push({ second, finger, across, down });
    }
  }
  expect(hidden).toEqual([]);
});

describe.each(SHAPES)('nails of the shape %s', (shape) => {
  it('are counted by twos, and wear each pixel where the tools paint it', () => {
    table = openTable();
    const nails = table.find(`NailAll_${shape}`, table.place(4));
    setActive(nails, true);
    for (const finger of FINGERS) {
      playToItsEnd(table.find('Hand'), `Show${finger}`);
      // Each finger has two children, its twinkle and then its nail, after one other child at 0.
      // For finger 3 they are at 5 and 6. The nails' places 2 to 10 are the numbers that a level's
      // DrawAt uses.
      const nail = nails.children[finger * 2] as Mesh;
      follow(nail);
      expect(nail.name).toBe(`nail${finger}`);
      expect(nails.children[finger * 2 - 1]!.name).toBe(`Twinkle${finger}`);
      const { position, uv } = nail.geometry.attributes;
      const point = new Vector3();
      let worst = 0;
      for (let at = 0; at < position!.count; at++) {
        point.fromBufferAttribute(position!, at).applyMatrix4(nail.matrixWorld);
        // Two ways to the same pixel must agree: the one that the tools work out from a place in
        // the world, and the one that the nail's uv shows there. Otherwise paint would appear
        // beside the brush.
        const [column, row] = pixelAt(point.x, point.z);
        worst = Math.max(worst, Math.hypot(column - uv!.getX(at) * PICTURE, row - uv!.getY(at) * PICTURE));
      }
      expect(worst).toBeLessThan(PIXELS_OFF);
    }
  });
});

it('lays old polish in twenty pieces, all within reach of the drill', () => {
  table = openTable();
  const step = table.place(1);
  const pieces = table.find('NailPart', step).children;
  expect(pieces).toHaveLength(20);
  expect(getScript(table.find('Polisher', step).children[0]!, Particles)).toBeTruthy();
  playToItsEnd(table.find('Hand'), 'idle');
  // The keys count from 0 and the heads from 1, so drill 0 is Polisher001.
  for (const drill of GameTables.ToolType[GameTables.State_Cut]!.keys()) {
    const polisher = table.find('Polisher', step);
    const head = table.find(`Polisher00${drill + 1}`, polisher);
    setActive(head, true);
    playToItsEnd(head, 'In');
    follow(step);
    const bit = getScript(table.find('zhuantou', head), Collider)!;
    // How far the working end lies from the polisher's node. STEERED limits the node, so this
    // offset is added to get the reach of the tip.
    const tip = bit.owner.localToWorld(new Vector3(...bit.at)).sub(polisher.getWorldPosition(new Vector3()));
    const [radius] = bit.size;
    const unreached = pieces.filter((piece) => {
      const room = new Box3().setFromObject(piece);
      // The piece's box must overlap the stretch that the tip can cover, widened by only half the
      // radius, so that a mere touch doesn't count. With a tip offset of 0 and a radius of 0.01, x
      // would reach from -0.075 to 0.025.
      const meets = (axis: 'x' | 'z') =>
        room.max[axis] > STEERED[axis][0] + tip[axis] - radius / 2 &&
        room.min[axis] < STEERED[axis][1] + tip[axis] + radius / 2;
      return !(getScript(piece, Collider)?.trigger && meets('x') && meets('z'));
    });
    expect(unreached.map(({ name }) => name)).toEqual([]);
    // Off again, so that only one head at a time is out while the next is measured.
    setActive(head, false);
  }
});

it('has what the game counts at its place', () => {
  table = openTable();
  const fingers = table.place(4);
  const filing = table.place(3);
  expect(table.find('Sticker', fingers).children).toHaveLength(5);
  // Names and order both count: Nail0 to Nail90, without a gap.
  expect(table.find('GameObject', table.place(2)).children.map(({ name }) => name)).toEqual(
    Array.from({ length: 91 }, (_, frame) => `Nail${frame}`),
  );
  for (const shape of SHAPES) {
    const knife = table.find('Knife001', table.find(`Nail_${shape}`, filing));
    for (const dust of [1, 2]) expect(getScript(knife.children[dust]!, Particles)).toBeTruthy();
  }
  const ornaments = makePrefab(ORNAMENT_FILE);
  expect(table.find('HandPoint', ornaments).children).toHaveLength(5);
  expect(table.find('zhuangshiAll', ornaments).children).toHaveLength(ORNAMENT_NAMES.length);
});

it('has ornaments that fit on a nail', () => {
  const { children } = table.find('zhuangshiAll', makePrefab(ORNAMENT_FILE));
  expect(oddOnes(Object.fromEntries(children.map((item) => [item.name, sizeOf(item)])), 2)).toEqual([]);
});

it('keeps the whole table within what phones draw', () => {
  table = openTable();
  let [triangles, meshes] = [0, 0];
  const count = (node: Object3D) => {
    // Leaves out everything below a hidden node too, as three.js does when it draws.
    if (!node.visible) return;
    if (node instanceof Mesh) {
      // What casts a shadow is drawn once more for the shadow map. A mesh with 300 indices counts
      // as 100 triangles, or 200 with a shadow.
      triangles += (node.geometry.index!.count / 3) * (node.castShadow ? 2 : 1);
      meshes += node.castShadow ? 2 : 1;
    }
    for (const child of node.children) count(child);
  };
  table.place(1);
  setActive(table.find('Polisher001'), true);
  setActive(table.find('zhucaidan'), false);
  count(table.world);
  expect(triangles).toBeLessThan(120_000);
  expect(meshes).toBeLessThanOrEqual(60);
});
