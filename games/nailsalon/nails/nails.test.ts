/*
 * Checks the nail scripts together on a table opened anew for each test: nodes are switched on or
 * ended, the clock is stepped, and the outcome is read from the nodes or from shared values. Those
 * values, beds and polish, belong to modules and outlive a table, so each world is ended after its
 * test.
 */
import type { Mesh, Object3D } from 'three';
import { Texture, Vector3 } from 'three';
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { endLife, isActive, setActive } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { endWorld } from '../../../engine/world/World.ts';
import { loadModels, openTable, type Table } from '../art/check/table.ts';
import { PLACE } from '../art/models/nail/place.ts';
import { polish } from '../look/LacquerMaterial.ts';
import type { WetMaterial } from '../look/WetMaterial.ts';
import { beds } from './beds.ts';

const FINGERS = [1, 2, 3, 4, 5];

let table: Table;
beforeAll(loadModels);
beforeEach(() => {
  table = openTable();
});
afterEach(() => endWorld(table.world));

/**
 * Reads the flag that NailBed sets on the first child of each bed.
 */
const ownNails = () => FINGERS.filter((finger) => beds[finger]!.children[0]!.visible);

it("hides the hand's own nails under those that are put on them", () => {
  expect(ownNails()).toEqual(FINGERS);
  const filing = table.find('Nail_jian', table.place(3));
  setActive(filing, true);
  expect(ownNails()).toEqual([]);
  // The finished nails go on before the filed ones come off, so each finger's set of covers is
  // never empty in between.
  const finished = table.find('NailAll_jian', table.place(4));
  setActive(finished, true);
  setActive(filing, false);
  expect(ownNails()).toEqual([]);
  endLife(finished);
  expect(ownNails()).toEqual(FINGERS);
});

it('gives all nails the polish that the frames wear, until the hand is clean again', () => {
  const step = table.place(2);
  const frames = table.find('GameObject', step);
  const picture = new Texture();
  // PolishFrames takes the picture from the first child alone, whichever frame is shown.
  (frames.children[0] as Mesh<never, WetMaterial>).material.map = picture;
  setActive(frames, true);
  const worn: number[][] = [];
  let last: Object3D | undefined;
  // Polish spreads to the other nails only once wet passes 0.6. With 91 frames, frame 45 gives
  // 46/91, about 0.51, which clamps to 0; frame 90 gives 91/91, so 1.
  for (const frame of [0, 45, 90]) {
    // The first active child counts as the shown frame, so an earlier one left on would hold the
    // polish back.
    if (last) setActive(last, false);
    last = frames.children[frame]!;
    setActive(last, true);
    clock.step(1);
    worn.push([polish.worn.value, polish.spread.value]);
  }
  expect(polish.picture.value).toBe(picture);
  expect(worn).toEqual([
    [1, 0],
    [1, 0],
    [1, 1],
  ]);
  endLife(step);
  expect([polish.worn.value, polish.spread.value]).toEqual([0, 0]);
});

it('keeps the brush on the nail while the polish grows, wherever the finger is', () => {
  const step = table.place(2);
  const frames = table.find('GameObject', step);
  const brush = table.find('Brush001', step);
  const led = brush.parent!;
  const moved = led.parent!;
  for (const node of [frames, moved]) setActive(node, true);
  const way: number[] = [];
  for (const frame of frames.children) {
    const nth = frames.children.indexOf(frame);
    if (nth > 0) setActive(frames.children[nth - 1]!, false);
    setActive(frame, true);
    // The finger goes to and fro between the ends of its table.
    moved.position.set(-0.025 + 0.045 * Math.sin(nth / 3), 0, 0.3 + 0.08 * Math.cos(nth / 5));
    clock.step(1);
    const { x, z } = brush.getWorldPosition(new Vector3());
    expect(Math.abs(x - PLACE.x) / PLACE.width, `across, frame ${nth}`).toBeLessThan(0.75);
    // Measured in nail widths from the nail's place, growing as z falls, the way LaysPolish moves
    // its goal along the nail.
    way.push((PLACE.z - z) / PLACE.width);
  }
  const [first, middle] = [way[6]!, way[28]!];
  expect([first < 1, middle > 1.6, Math.min(...way) > -0.5, Math.max(...way) < 2.8]).toEqual(
    Array(4).fill(true),
  );
});

it('cleans the other nails once the last old polish has gone', () => {
  const step = table.place(1);
  const others = [1, 2, 4, 5].map((finger) => table.find(`old${finger}`, step));
  const pieces = table.find('NailPart', step);
  clock.step(1);
  // One piece stays whole, and that alone must hold the other nails back.
  for (const piece of [...pieces.children].slice(1)) endLife(piece);
  clock.step(60);
  expect(others.every(isActive)).toBe(true);
  endLife(pieces.children[0]!);
  // One nail goes every 5 ticks, so four need 16 ticks; 60 leaves ample room.
  clock.step(60);
  expect(others.some(isActive)).toBe(false);
});
