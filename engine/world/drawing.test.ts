/*
 * Starts the engine once, draws real frames with `clock.draw` and checks the outcome: pixels read
 * back from the canvas, the size of ribbon geometry, the matrices of nodes or the programs on the
 * card. Pixel tests build a two-coloured wall with `makeWall` and sample it with `colorAt`, so
 * that a picture upside down or in wrong tones shows at once. Stage and renderer are shared by the
 * tests, so what one puts on the stage it also takes off again.
 */
import {
  AmbientLight,
  Mesh,
  MeshBasicMaterial,
  Object3D,
  PerspectiveCamera,
  PlaneGeometry,
  Vector3,
} from 'three';
import { beforeAll, expect, it, vi } from 'vitest';
import { Label } from '../flat/Label.ts';
import { Picture } from '../flat/Picture.ts';
import { Shape } from '../flat/Shape.ts';
import { addScript, endLife, setActive } from '../script/life.ts';
import { threeRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { startEngine } from '../stage/start.ts';
import { clock } from '../time/Clock.ts';
import { copyNode } from './copy.ts';
import { Particles } from './Particles.ts';
import { Preview } from './Preview.ts';
import { Sun } from './Sun.ts';
import { Trail } from './Trail.ts';
import { takePhoto } from './takePhoto.ts';
import { lookAt } from './turns.ts';
import { stageRay, toStagePoint } from './view.ts';
import { endWorld, showWorld, World } from './World.ts';

beforeAll(() => startEngine({ width: 750, height: 1334, background: '#00ff00' }));

/** A wall before a camera: its upper half has one colour, its lower half another. */
function makeWall(upper: string, lower: string): World {
  const world = new World();
  world.add(new AmbientLight());
  for (const [color, y] of [
    [upper, 5],
    [lower, -5],
  ] as const) {
    // The basic material ignores lights, so the colour on the canvas is the one given. The halves
    // meet at the height of a camera at the origin; one with 90 degrees sees 10 up and 10 down at
    // this distance, just the whole wall.
    const half = new Mesh(new PlaneGeometry(40, 10), new MeshBasicMaterial({ color }));
    half.position.set(0, y, -10);
    world.add(half);
  }
  return world;
}

/** The colour on the canvas at a point of the stage. */
function colorAt(x: number, y: number): string {
  const gl = threeRenderer().getContext();
  const pixel = new Uint8Array(4);
  // The canvas may have more or fewer pixels than the stage has units.
  const scale = gl.drawingBufferWidth / stage.width;
  // WebGL counts rows from the bottom, the stage from the top: on a canvas 1334 high at scale 1, y
  // 200 is row 1134. Read right after drawing, as the browser may empty the buffer once it has
  // shown it.
  const row = Math.floor(gl.drawingBufferHeight - y * scale);
  gl.readPixels(Math.floor(x * scale), row, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return `#${[...pixel.subarray(0, 3)].map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}

it('draws worlds in their order, and previews the right way up in their true colours', () => {
  const [behind, world] = [makeWall('#404040', '#404040'), makeWall('#c08040', '#204060')];
  behind.camera = new PerspectiveCamera(60);
  showWorld(behind);
  showWorld(world);
  // `world` has no camera of its own, so it is seen in the preview alone. That covers x 100 to 300
  // and y 100 to 500 with the seam at y 300; the point at x 500 lies beside it and shows the world
  // behind.
  const preview = new Preview(new PerspectiveCamera(90), world, 200, 400);
  preview.picture.x = 100;
  preview.picture.y = 100;
  stage.addChild(preview.picture);
  clock.draw();
  expect([colorAt(200, 200), colorAt(200, 400), colorAt(500, 200)]).toEqual([
    '#c08040',
    '#204060',
    '#404040',
  ]);

  // Off, it keeps its last picture.
  preview.active = false;
  setActive(world, false);
  clock.draw();
  expect(colorAt(200, 200)).toBe('#c08040');
  // What the wall doesn't cover lets the stage through.
  setActive(world, true);
  preview.active = true;
  // Goes through a copy of the list, since ending a node may change `children` during the loop.
  for (const half of [...world.children]) if (half instanceof Mesh && half.position.y > 0) endLife(half);
  clock.draw();
  expect([colorAt(200, 200), colorAt(200, 400)]).toEqual(['#404040', '#204060']);
  endLife(preview.picture);
  endWorld(world);
  endWorld(behind);
  // With both worlds and the preview gone, only the background of the stage is left.
  clock.draw();
  expect(colorAt(200, 200)).toBe('#00ff00');
});

it('forgets a preview that ends before it was shown', () => {
  const preview = new Preview(new PerspectiveCamera(), new World(), 100, 100);
  const drawn = vi.spyOn(preview, 'draw');
  endLife(preview.picture);
  clock.draw();
  expect(drawn).not.toHaveBeenCalled();
});

it('finds points of the world on the stage, and back', () => {
  const camera = new PerspectiveCamera(60, stage.width / stage.height, 0.1, 100);
  camera.position.set(3, 5, -2);
  lookAt(camera, new Vector3(3, 1, 6));
  const middle = toStagePoint(camera, new Vector3(3, 1, 6));
  expect([middle.x, middle.y, middle.behind]).toEqual([
    expect.closeTo(stage.width / 2, 3),
    expect.closeTo(stage.height / 2, 3),
    false,
  ]);
  const point = new Vector3(4, 2, 9);
  const { x, y } = toStagePoint(camera, point);
  // The camera looks along +z: what has a larger x is further left, what is higher has a smaller y.
  expect(x).toBeLessThan(stage.width / 2);
  expect(toStagePoint(camera, new Vector3(4, 3, 9)).y).toBeLessThan(y);
  // There and back: the ray through the stage point of `point` has to pass through `point` again.
  expect(stageRay(camera, x, y).distanceToPoint(point)).toBeLessThan(1e-4);
  expect(toStagePoint(camera, new Vector3(3, 5, -20)).behind).toBe(true);
});

it('keeps a copied sun to its own place', () => {
  const sun = new Sun();
  sun.castShadows({ follow: sun, width: 10, depth: 10 });
  const copy = copyNode(sun);
  copy.position.x = 100;
  copy.updateMatrixWorld();
  // If the copy were still tied to the first sun, moving it by 100 would not carry its target
  // along.
  expect(new Vector3().setFromMatrixPosition(copy.target.matrixWorld).x).toBeCloseTo(100, 0);
});

it('shines the same way when something hangs on the sun', () => {
  const world = new World();
  const sun = new Sun('#ffffff', 1, new Vector3(1, 0, 0));
  sun.position.set(3, 4, 5);
  world.add(sun);
  const way = () => {
    world.place();
    const [from, to] = [sun, sun.target].map((node) => new Vector3().setFromMatrixPosition(node.matrixWorld));
    return from!
      .sub(to!)
      .normalize()
      .toArray()
      .map((part) => +part.toFixed(5));
  };
  expect(way()).toEqual([1, 0, 0]);
  // A node with children is placed in another way than one without, unless it is a light. The same
  // direction before and after shows that the sun keeps the way meant for lights.
  sun.add(new Mesh());
  expect(way()).toEqual([1, 0, 0]);
});

it('moves everything in a world that is moved', () => {
  const world = new World();
  const node = new Mesh();
  node.position.x = 1;
  world.add(node);
  world.position.y = 5;
  expect(node.getWorldPosition(new Vector3()).toArray()).toEqual([1, 5, 0]);
  world.position.y = 6;
  // `getWorldPosition` brings matrices up to date by itself. From here on `matrixWorld` is read as
  // it is, so the new height can only come from `place`.
  world.place();
  expect(new Vector3().setFromMatrixPosition(node.matrixWorld).toArray()).toEqual([1, 6, 0]);
});

it('keeps the programs of particles on the card, or every burst would wait for them', () => {
  const world = new World();
  world.camera = new PerspectiveCamera(60);
  showWorld(world);
  const spark = new Mesh();
  world.add(spark);
  const [life, speed, size, alpha] = Array(4).fill([1, 1]);
  const settings = { rate: 0, burst: 3, life, speed, size, alpha, spread: 0, colors: ['#ffffff'] };
  addScript(spark, Particles, { settings: { ...settings, towards: [0, 1, 0], look: 'strip' } });
  const show = () => {
    clock.step();
    clock.draw();
    // three.js changes this list in place, so a copy is needed to compare it with a later state.
    return [...threeRenderer().info.programs!];
  };
  const programs = show();
  expect(programs).not.toEqual([]);
  // three.js drops a program when the last material that uses it is disposed of. Switching the
  // particles off must not lead to that.
  setActive(spark, false);
  expect(show()).toEqual(programs);
  endWorld(world);
});

it('knows what a camera sees before it has drawn anything', () => {
  const camera = new PerspectiveCamera(60);
  // The right edge of the view at distance 1: half its height is tan 30° = 0.577, times 750 / 1334
  // gives 0.325. A new camera has an aspect of 1, and if it kept that, the point would come out
  // near x 586 instead of 750.
  const edge = new Vector3((Math.tan(Math.PI / 6) * stage.width) / stage.height, 0, -1);
  expect(toStagePoint(camera, edge).x).toBeCloseTo(stage.width, 3);
  // A second new camera, because the call before may already have fitted the first.
  expect(
    stageRay(new PerspectiveCamera(60), stage.width, stage.height / 2).distanceToPoint(edge),
  ).toBeLessThan(1e-4);
});

it('draws on after the phone has taken the graphics card away for a while', async () => {
  const world = makeWall('#c08040', '#204060');
  world.camera = new PerspectiveCamera(60);
  showWorld(world);
  const preview = new Preview(new PerspectiveCamera(90), world, 200, 400);
  stage.addChild(preview.picture);
  const shape = new Shape();
  Object.assign(shape, { color: '#ff0000', x: 500 });
  shape.resize(100, 100);
  stage.addChild(shape);
  const label = new Label('国', { fontSize: 100, color: '#0000ff' });
  label.x = 600;
  stage.addChild(label);
  const colors = () => {
    clock.draw();
    return [
      colorAt(100, 100),
      colorAt(100, 300),
      colorAt(550, 50),
      colorAt(400, 200),
      colorAt(650, 50),
      colorAt(25, 625),
    ];
  };
  const other = makeWall('#20a0a0', '#a020a0');
  const photo = takePhoto(other, new PerspectiveCamera(90), 50, 100);
  const picture = Object.assign(new Picture(), { texture: photo.texture, y: 600 });
  stage.addChild(picture);
  // Points in order: upper and lower half of the preview, the shape, the world behind, the label,
  // the photo. They are compared with themselves after the loss, so no colour of the label has to
  // be known.
  const before = colors();
  const gl = threeRenderer().getContext();
  const card = gl.getExtension('WEBGL_lose_context')!;
  // Has to listen before the context is lost or restored, or the event could pass unheard.
  const heard = (type: string) =>
    new Promise((resolve) => gl.canvas.addEventListener(type, resolve, { once: true }));
  const lost = heard('webglcontextlost');
  card.loseContext();
  await lost;
  // Ticks and frames go on while there is no card, and must not throw.
  clock.step(10);
  clock.draw();
  await new Promise((resolve) => setTimeout(resolve, 100));
  const restored = heard('webglcontextrestored');
  card.restoreContext();
  await restored;
  expect(colors()).toEqual(before);
  for (const end of [preview.picture, shape, label, picture]) endLife(end);
  photo.dispose();
  endWorld(other);
  endWorld(world);
});

it('keeps ribbons short by their time, and long ones from growing without end', () => {
  const world = new World();
  showWorld(world);
  const hand = new Mesh();
  world.add(hand);
  const trail = addScript(hand, Trail, { time: 0.5 });
  // Enabling the trail has just added its ribbon to the world, as the last child.
  const ribbon = world.children.at(-1) as Mesh;
  const run = (frames: number) => {
    for (let frame = 0; frame < frames; frame++) {
      hand.position.z += 0.05;
      clock.step();
      clock.draw();
    }
    // Each piece between two neighbouring places takes two triangles, so six indices.
    return ribbon.geometry.drawRange.count / 6;
  };
  const usual = run(100);
  // The hand moves 0.05 per tick, more than the spacing of 0.06 × 0.35 = 0.021, so each tick
  // leaves a point, and half a second holds about 30.
  expect(usual).toBeGreaterThan(20);
  expect(run(100)).toBeCloseTo(usual, -1);
  // Now no point gets old enough to go; only thinning out keeps the ribbon within its limit.
  trail.time = 100_000;
  expect(run(600)).toBeLessThanOrEqual(96);
  // A slow screen shows several ticks at once; the hand is no faster for that.
  trail.clear();
  for (let frame = 0; frame < 5; frame++) {
    // 4 in one frame is a leap for a single tick (1.5), but not for four (6). So all five points
    // stay, with four pieces between them.
    hand.position.z += 4;
    clock.step(4);
    clock.draw();
  }
  // Each piece of the way bends in its middle.
  expect(ribbon.geometry.drawRange.count).toBe(4 * 2 * 6);
  // No tick has passed since the last drawing, which counts as one: 100 is a leap, the ribbon is
  // cleared, and the single new point draws nothing.
  hand.position.z += 100;
  clock.draw();
  expect(ribbon.geometry.drawRange.count).toBe(0);
  endWorld(world);
});

it('lays the colours of a striped ribbon side by side', () => {
  const world = new World();
  world.camera = new PerspectiveCamera(60);
  world.camera.position.z = 5;
  showWorld(world);
  const hand = new Object3D();
  world.add(world.camera, hand);
  const trail = addScript(hand, Trail);
  trail.furnish({ time: 9, width: 2, colors: ['#ff0000', '#0000ff'], striped: true, fades: 0 });
  // The number of stripes is fixed when the ribbon is made, on enabling. Off and on again makes
  // one with two stripes.
  setActive(hand, false);
  setActive(hand, true);
  hand.position.y = -2;
  for (let frame = 0; frame < 20; frame++) {
    hand.position.y += 0.2;
    clock.step();
    clock.draw();
  }
  const [middle, aside] = [stage.width / 2, 60];
  // The ribbon is 2 wide, about 230 units of the stage to each side of the middle, so both points
  // lie well within it. Sorted, because either colour may be on the left.
  const seen = [-aside, aside].map((x) => colorAt(middle + x, stage.height / 2 + 60));
  expect(seen.sort()).toEqual(['#0000ff', '#ff0000']);
  endWorld(world);
});

it('keeps a photo of a world, the right way up, when the world has changed and is gone', () => {
  const world = makeWall('#c08040', '#204060');
  showWorld(world);
  const photo = takePhoto(world, new PerspectiveCamera(90), 200, 400);
  // The world is gone before the photo is first drawn on the stage, so its colours can only come
  // from the photo's own texture.
  endWorld(world);
  const picture = new Picture();
  picture.texture = photo.texture;
  stage.addChild(picture);
  clock.draw();
  expect([picture.width, picture.height]).toEqual([200, 400]);
  expect([colorAt(100, 100), colorAt(100, 300), colorAt(300, 100)]).toEqual([
    '#c08040',
    '#204060',
    '#00ff00',
  ]);
  picture.destroy();
  photo.dispose();
});
