import { type Object3D, Raycaster, SkinnedMesh, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { oddOnes, sizeOf } from '../../../../common/testing/oddOnes.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { lowestSole, makeClips, takePose } from '../../../../tools/art/figure/moves/clips.ts';
import { STANDS, STRIDE } from '../../../../tools/art/figure/moves/stride.ts';
import { makeBones } from '../../../../tools/art/figure/rig.ts';
import type { ClipName } from '../../runner/AnimType.ts';
import { modelFile, modelName, sprayFile } from '../../runner/files.ts';
import { crownOf, handsOf, newModel } from '../../runner/outfit.ts';
import { SPEED } from '../../runner/speeds.ts';
import { LOOKS } from '../runners/looks.ts';
import { MOVES } from '../runners/moves/moves.ts';
import * as showing from '../runners/moves/showing.ts';

const RUNNERS = Array.from({ length: LOOKS.length }, (_, at) => modelName(at + 1));
const SPRAYS = Object.keys(import.meta.glob('../screens/svg/spray/*.svg')).map((_, at) => sprayFile(at));
/** Lengths of the rig for a world unit. */
const RIG = 100;

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/runner/' }));
  const files = [...RUNNERS.map(modelFile), ...SPRAYS];
  if (!(await loader.load(files, { optional: true }))) throw new Error('Run `npm run art` first');
});

const bodyOf = (model: Object3D) => model.children[1]!.children[0] as SkinnedMesh;

it.each(RUNNERS)('%s has a crown that is off, both hands, and a picture on his back', (name) => {
  const model = newModel(name);
  const body = bodyOf(model);
  expect(isActive(crownOf(model)!)).toBe(false);
  expect(handsOf(model)).toHaveLength(2);
  expect(body).toBeInstanceOf(SkinnedMesh);
  const [skin, spray] = body.material as { name: string; visible: boolean }[];
  expect([skin!.name, spray!.name, spray!.visible]).toEqual(['toy:runner', 'toy:spray', false]);

  // From behind, nothing covers the middle of the picture once it is there.
  spray!.visible = true;
  model.updateMatrixWorld(true);
  const ray = new Raycaster(new Vector3(0, 0.192 * model.children[1]!.scale.y, -2), new Vector3(0, 0, 1));
  expect(ray.intersectObject(body, false)[0]?.face?.materialIndex).toBe(1);
});

it('has runners of about one size', () => {
  const sizes = RUNNERS.map((name) => [name, sizeOf(newModel(name))]);
  expect(oddOnes(Object.fromEntries(sizes), 1.5)).toEqual([]);
});

it('keeps a foot where it stands while the runner passes over it at his usual speed', () => {
  const bones = makeBones();
  const [steps, pace] = [24, SPEED.forward * 60 * RIG];
  const seconds = (STRIDE * STANDS) / steps;
  /** Heel and toes of the left foot. */
  const sole = (step: number) => {
    takePose(bones, MOVES.run, (step / steps) * STANDS);
    bones.root.updateMatrixWorld(true);
    return [-3.6, 6.4].map((z) => new Vector3(0, -3.3, z).applyMatrix4(bones.footL.matrixWorld));
  };
  for (let step = 1; step <= steps; step++) {
    const [before, now] = [sole(step - 1), sole(step)];
    const lowest = now[0]!.y < now[1]!.y ? 0 : 1;
    expect(Math.abs(now[lowest]!.y)).toBeLessThan(0.4);
    const slips = now[lowest]!.z - before[lowest]!.z + pace * seconds;
    expect(Math.abs(slips)).toBeLessThan(0.15);
  }
});

it('lets nobody sink into the floor or hover over it, and ends what goes round as it began', () => {
  const bones = makeBones();
  const { run, fallToRun, fallToLand } = MOVES;
  for (const [name, move] of Object.entries({ ...showing, run, fallToRun, fallToLand })) {
    const soles = Array.from({ length: 50 }, (_, step) => {
      takePose(bones, move, step / 50);
      return lowestSole(bones);
    });
    expect(Math.abs(Math.min(...soles)), name).toBeLessThan(0.3);
  }
  for (const { name, tracks } of makeClips(MOVES, 1)) {
    if (!MOVES[name as ClipName].loops) continue;
    for (const track of tracks) {
      const width = track.getValueSize();
      const [first, last] = [track.values.slice(0, width), track.values.slice(-width)];
      // A whole turn ends in the opposite numbers, which say the same.
      const sign = width === 4 && first.reduce((sum, part, at) => sum + part * last[at]!, 0) < 0 ? -1 : 1;
      const gap = Math.max(...first.map((part, at) => Math.abs(part - sign * last[at]!)));
      expect(gap, `${name}: ${track.name}`).toBeLessThan(0.06);
    }
  }
});
