import { Box3, type Camera, Object3D, PerspectiveCamera, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { getScripts } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { endWorld, showWorld, World } from '../../../engine/world/World.ts';
import { CameraMan } from '../room/CameraMan.ts';
import { fitLens } from '../room/lens.ts';
import { STAND } from '../room/views.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { ModelData } from '../tables/ModelData.ts';
import { openGame } from '../testing/game.ts';
import type { ToolName } from './rules.ts';
import { Workbench } from './Workbench.ts';
import '../../../engine/testing/longPlay.ts';

const LONGEST_SECONDS = 9;
const CAMISOLE = 1;
/** Where paint comes from, by the names in the tools' models. */
const TIPS: Record<ToolName, string> = { spray: 'paint', brush: 'shuazi 1' };

/** A hand rubs up and down over a garment's middle, and wanders a little to either side: millimetres, and ticks. */
interface Hand {
  aside: number;
  wanders: number;
  rubs: number;
  /** The part of the garment that it rubs, from its upper edge (0) to the lower one (1). */
  part?: [from: number, to: number];
}

/** A line takes so long, and the way back to its beginning. */
const LINE_TICKS = 30;
const RUB_TICKS = 90;
const LIFTED_TICKS = 8;
/** Lines lie beside each other: metres from the stand's axis. */
const LINES_AT = [-0.05, 0, 0.05];
/** How far the cloth is before the stand's axis, about. */
const IN_FRONT_OF_AXIS = 0.12;

const wave = (tick: number, period: number) => Math.sin((tick / period) * 2 * Math.PI);

beforeAll(openGame);

/** A garment at the stand, with a tool that is ready, as the player sees them. */
function begin(id: number, tool: ToolName) {
  const world = new World();
  world.camera = new PerspectiveCamera();
  new CameraMan(world.camera, STAND);
  fitLens(world.camera, stage.height);
  const hanger = new Object3D();
  world.add(hanger);
  showWorld(world);
  const bench = new Workbench({ world, hanger });
  const cloth = ModelManager.getIns().getRes(`yifu${id}`);
  hanger.add(cloth);
  bench.begin(cloth, id);
  bench.colorCloth(1);
  if (tool === 'brush') {
    void bench.onSPRAYComplete();
    clock.step(30);
    bench.brushCloth(1);
  }
  clock.step(15);
  return { world, bench };
}

/** Where a player sees a tool's tip on the cloth. */
function onCloth(tip: Object3D, { position: eye }: Camera): Vector3 {
  const at = tip.getWorldPosition(new Vector3());
  return eye.clone().lerp(at, (eye.z - IN_FRONT_OF_AXIS) / (eye.z - at.z));
}

/** Seconds until the garment is covered, or until the player is shown how far down it is bare. */
function rub(id: number, tool: ToolName, hand: Hand, shown?: (depth: number) => void): number {
  const { world, bench } = begin(id, tool);
  let isDone = false;
  bench.on('covered', bench, () => {
    isDone = true;
  });
  const { top, heigth } = ModelData[id - 1]!;
  if (shown)
    bench.on('bare', bench, (height) => {
      isDone = true;
      shown((top - height!) / heigth);
    });
  const [from, to] = hand.part ?? [0.1, 0.9];
  const tip = world.getObjectByName(TIPS[tool])!;
  const finger = { x: 0, y: 0 };
  bench.press(finger.x, finger.y);
  let tick = 0;
  for (; !isDone && tick < 1800; tick++) {
    const { x, y } = onCloth(tip, world.camera!);
    finger.x += hand.aside * wave(tick, hand.wanders) - x * 1000;
    finger.y += (y - top + heigth * ((from + to + (to - from) * wave(tick, hand.rubs)) / 2)) * 1000;
    bench.move(finger.x, finger.y, 1);
    bench.updateGame();
    clock.step();
  }
  endWorld(world);
  return tick / 60;
}

it.each<[ToolName, Hand]>([
  ['spray', { aside: 40, wanders: 70, rubs: 90 }],
  ['spray', { aside: 15, wanders: 23, rubs: 50 }],
  ['brush', { aside: 40, wanders: 70, rubs: 90 }],
  ['brush', { aside: 40, wanders: 70, rubs: 150 }],
])('with the %s, whoever rubs the middle of a garment sees all sides of it come by: %o', (tool, hand) => {
  const seconds = ModelData.map(({ id }) => rub(id, tool, hand));
  expect(Math.max(...seconds), seconds.map((one) => one.toFixed(1)).join(' ')).toBeLessThan(LONGEST_SECONDS);
});

it.each<ToolName>(['spray', 'brush'])(
  'with the %s, whoever leaves out the upper half is shown that it is bare',
  (tool) => {
    const rubbedFrom = 0.65;
    const hand: Hand = { aside: 40, wanders: 70, rubs: 60, part: [rubbedFrom, 0.95] };
    for (const { id } of ModelData) {
      const shown: number[] = [];
      expect(
        rub(id, tool, hand, (depth) => shown.push(depth)),
        `garment ${id}`,
      ).toBeLessThan(LONGEST_SECONDS);
      expect(shown[0], `garment ${id}`).toBeLessThan(rubbedFrom);
      // Its upper fifth is skin between straps, which nobody can paint.
      if (id === CAMISOLE) expect(shown[0]).toBeGreaterThan(0.2);
    }
  },
);

it.each<[ToolName, body: string]>([
  ['spray', 'pengqi 1'],
  ['brush', 'shuazi 1'],
])(
  'a finger takes the %s wherever it touches tool or cloth, and not on the wall beside them',
  (tool, body) => {
    for (const { id } of ModelData) {
      const { world, bench } = begin(id, tool);
      world.updateMatrixWorld(true);
      const { min, max } = new Box3().setFromObject(world.getObjectByName(body)!);
      const onTool = [0.1, 0.5, 0.9].map((share) => min.clone().lerp(max, share));
      const onCloth = bench.clothEnds.map((height) => new Vector3(0, height, IN_FRONT_OF_AXIS));
      const places = [...onTool, ...onCloth].map((point) => toStagePoint(world.camera!, point));
      const touched = places.map(({ x, y }) => bench.touched(x, y));
      // Hands that hold the phone rest on its edges.
      const onWall = places.flatMap(({ y }) => [40, 700].map((x) => bench.touched(x, y)));
      endWorld(world);
      expect(touched, `garment ${id}`).toEqual(Array(5).fill(true));
      expect(onWall, `beside garment ${id}`).toEqual(Array(10).fill(false));
    }
  },
);

it('the can sprays only while it is held, also when it comes to hand again', () => {
  const { world, bench } = begin(CAMISOLE, 'spray');
  const mist = world.getObjectByName('paint')!.children.flatMap((child) => getScripts(child, Particles));
  const sprays = () => mist.some(({ playing }) => playing);
  const seen = [sprays()];
  void bench.onSPRAYComplete();
  clock.step(30);
  bench.colorCloth(2);
  seen.push(sprays());
  bench.press(360, 600);
  bench.updateGame();
  seen.push(sprays());
  endWorld(world);
  expect(seen).toEqual([false, false, true]);
});

/**
 * Where a finger is on the stage in a tick, if it is down; the same place again while it rests there. It may heed where
 * the garment is shown to be bare.
 */
type Finger = (tick: number, bare: number | null) => { x: number; y: number } | null;

/** Seconds until a finger has covered the garment. */
function paint({ world, bench }: ReturnType<typeof begin>, finger: Finger): number {
  let isDone = false;
  let bare: number | null = null;
  bench.on('covered', bench, () => {
    isDone = true;
  });
  bench.on('bare', bench, (height) => {
    bare = height;
  });
  let tick = 0;
  for (let before: ReturnType<Finger> = null; !isDone && tick < 1800; tick++) {
    const at = finger(tick, bare);
    if (!at) bench.release();
    else if (!before) bench.press(at.x, at.y);
    else if (at !== before) bench.move(at.x, at.y, 1);
    before = at;
    bench.updateGame();
    clock.step();
  }
  endWorld(world);
  return tick / 60;
}

/** Draws line by line, each from one end of a garment to the other, or only to where it is shown to be still bare. */
function drawLines(id: number, tool: ToolName, from: number, to: number): number {
  const stand = begin(id, tool);
  const { top, heigth } = ModelData[id - 1]!;
  let end = to;
  return paint(stand, (tick, bare) => {
    const line = Math.floor(tick / (LINE_TICKS + LIFTED_TICKS));
    const done = (tick % (LINE_TICKS + LIFTED_TICKS)) / LINE_TICKS;
    if (done > 1) return null;
    if (done === 0) end = bare === null ? to : (top - bare) / heigth;
    const height = top - heigth * (from + (end - from) * done);
    return toStagePoint(stand.world.camera!, new Vector3(LINES_AT[line % 3], height, IN_FRONT_OF_AXIS));
  });
}

it.each<[ToolName, string, number, number]>([
  ['spray', 'down', 0.05, 0.95],
  ['spray', 'up', 0.95, 0.05],
  ['brush', 'down', 0.05, 0.95],
  ['brush', 'up', 0.95, 0.05],
])('with the %s, whoever draws line by line %s the garment is done with it', (tool, _way, from, to) => {
  const seconds = ModelData.map(({ id }) => drawLines(id, tool, from, to));
  expect(Math.max(...seconds), seconds.map((one) => one.toFixed(1)).join(' ')).toBeLessThan(15);
});

it.each<[ToolName, string, number]>([
  ['spray', 'dabs', 12],
  ['brush', 'holds still in one place after the other', 60],
])('with the %s, whoever %s is told when the garment is done', (tool, _way, ticks) => {
  const seconds = ModelData.map(({ id }) => {
    const stand = begin(id, tool);
    const [upper, lower] = stand.bench.clothEnds;
    const places = [0.5, 0.25, 0, 0.25, 0.5, 0.75, 1, 0.75].map((depth) =>
      toStagePoint(stand.world.camera!, new Vector3(0, upper + (lower - upper) * depth, IN_FRONT_OF_AXIS)),
    );
    return paint(stand, (tick) => {
      const touch = Math.floor(tick / (ticks + LIFTED_TICKS));
      return tick % (ticks + LIFTED_TICKS) < ticks ? places[touch % places.length]! : null;
    });
  });
  expect(Math.max(...seconds), seconds.map((one) => one.toFixed(1)).join(' ')).toBeLessThan(25);
});

it('whoever rubs far beyond both ends of a garment paints them, and sees its other sides, too', () => {
  // Up and down once, and the finger lifts.
  const rub: Finger = (tick) => {
    const at = tick % (RUB_TICKS + 2);
    if (at > RUB_TICKS) return null;
    return { x: 360 + 30 * wave(2 * at, RUB_TICKS), y: 640 - 340 * wave(at, RUB_TICKS) };
  };
  for (const colour of [1, 2, 3, 4]) {
    const seconds = ModelData.map(({ id }) => {
      const stand = begin(id, 'spray');
      stand.bench.colorCloth(colour);
      clock.step(15);
      return paint(stand, rub);
    });
    expect(Math.max(...seconds), seconds.map((one) => one.toFixed(1)).join(' ')).toBeLessThan(13);
  }
});

/** Where an ordinary hand is: from the garment's middle (-1 to 1), and down the cloth (0 to 1). */
type Rubbing = (tick: number, bare: number | null) => [aside: number, depth: number];

const upAndDown = (tick: number, period: number) => Math.abs(((tick / period) % 1) * 2 - 1);
let rubbed: [from: number, to: number] = [0, 1];
const HANDS: Record<string, Rubbing> = {
  'rubs quickly': (tick) => [0.5 * wave(tick, 69), upAndDown(tick, 36)],
  'takes her time': (tick) => [0.3 * wave(tick, 377), upAndDown(tick, 240)],
  'goes row by row': (tick) => [2 * upAndDown(tick, 30) - 1, upAndDown(tick, 300)],
  'rubs the middle, until she is shown what else is bare': (tick, bare) => {
    if (tick === 0) rubbed = [0.25, 0.75];
    const [from, to] = rubbed;
    if (bare !== null) rubbed = [Math.min(from, bare), Math.max(to, bare)];
    return [0.5 * wave(tick, 126), from + (to - from) * upAndDown(tick, 50)];
  },
};
/** Half of the way that a hand wanders aside, in metres. */
const WANDERS = 0.06;

/** How long the last tenth takes with the roller, as a part of the time before it. */
function lastTenth(id: number, hand: Rubbing): number {
  const stand = begin(id, 'brush');
  const { bench, world } = stand;
  const [upper, lower] = bench.clothEnds;
  const begun = clock.frame;
  let late = 0;
  bench.on('progress', stand, (share) => {
    if (share >= 0.9) late ||= clock.frame;
  });
  paint(stand, (tick, bare) => {
    const [aside, depth] = hand(tick, bare && (upper - bare) / (upper - lower));
    const height = upper + (lower - upper) * depth;
    return toStagePoint(world.camera!, new Vector3(aside * WANDERS, height, IN_FRONT_OF_AXIS));
  });
  return (clock.frame - late) / (late - begun);
}

it.each(Object.entries(HANDS))('the last tenth takes no longer than the others: who %s', (_who, hand) => {
  const shares = ModelData.map(({ id }) => lastTenth(id, hand));
  const table = shares.map((share, at) => `${at + 1}: ${Math.round(share * 100)} %`).join(', ');
  expect(Math.max(...shares), table).toBeLessThan(0.25);
});

it('whoever paints one spot only gets nothing for free', () => {
  // The pictures of these have the fewest rows.
  for (const id of [2, 6, 10]) {
    const seconds = rub(id, 'spray', { aside: 6, wanders: 56, rubs: 50, part: [0.45, 0.55] });
    expect(seconds, `garment ${id}`).toBeGreaterThan(2 * LONGEST_SECONDS);
  }
});
