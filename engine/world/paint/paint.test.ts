/*
 * Checks painting from the pixels up to the screen. The sweeps are first run alone, with a counter
 * for each pixel in place of paint. Then a picture on a plane is drawn, changed in one spot and
 * drawn again, and the result is read back from the graphics card. The last test needs no drawing:
 * it meets a ball with a line before and after the ball is moved.
 */
import {
  HemisphereLight,
  Mesh,
  MeshBasicMaterial,
  PerspectiveCamera,
  PlaneGeometry,
  SphereGeometry,
  Vector3,
} from 'three';
import { beforeAll, expect, it } from 'vitest';
import { drawFrame, threeRenderer } from '../../stage/drawing.ts';
import { startEngine } from '../../stage/start.ts';
import { showWorld, World } from '../World.ts';
import { PaintedPicture, SIZE, WHOLE } from './PaintedPicture.ts';
import { sweepDisc, sweepSquare } from './sweep.ts';
import { touchSurface } from './touchSurface.ts';

beforeAll(() => startEngine({ width: 512, height: 512 }));

/** How often each pixel of a way was passed. */
function passes(
  sweep: typeof sweepDisc | typeof sweepSquare,
  from: [number, number],
  to: [number, number],
  reach: number,
) {
  const counts = new Uint8Array(SIZE * SIZE);
  const way = { from: { x: from[0], y: from[1] }, to: { x: to[0], y: to[1] } };
  sweep(way, reach, WHOLE, (pixel) => void counts[pixel]!++);
  return counts;
}

it.each([
  ['disc', sweepDisc],
  ['square', sweepSquare],
] as const)('a %s passes each pixel of its way once, without a gap, and stays in the picture', (_, sweep) => {
  const counts = passes(sweep, [20, 20], [480, 300], 12);
  expect(counts.some((count) => count > 1)).toBe(false);
  // Walks along the middle of the way: at share 0.5 that is column 250, row 160.
  for (let share = 0; share <= 1; share += 0.01)
    expect(counts[Math.round(20 + 280 * share) * SIZE + Math.round(20 + 460 * share)]).toBe(1);
  expect(counts[300 * SIZE + 100]).toBe(0);
  // Unclipped, a reach of 20 would span about 40 pixels each way; from 5 the picture's edge leaves
  // 25 at most.
  expect(passes(sweep, [5, 5], [5, 5], 20).filter(Boolean).length).toBeLessThan(25 * 25 + 1);
});

it('a changed part is seen in the next frame, where it was painted, and nothing else changes', () => {
  const world = new World();
  const camera = new PerspectiveCamera(90, 1, 0.1, 10);
  camera.position.z = 1;
  world.camera = camera;
  const picture = new PaintedPicture(new Uint8Array(SIZE * SIZE * 4).fill(255));
  // Row 0 is the top of the picture, v grows downwards as in all models.
  const geometry = new PlaneGeometry(2, 2);
  const uv = geometry.attributes.uv!;
  for (let at = 0; at < uv.count; at++) uv.setY(at, 1 - uv.getY(at));
  world.add(
    camera,
    new HemisphereLight(),
    new Mesh(geometry, new MeshBasicMaterial({ map: picture.texture })),
  );
  showWorld(world);
  // The first frame sends the whole picture. Without it, `send` would find no texture on the card
  // and the partial upload would go untested.
  drawFrame();
  const way = { from: { x: 256, y: 60 }, to: { x: 256, y: 60 } };
  // The sweep runs before `touch`, which takes the area it returns.
  picture.touch(sweepSquare(way, 20, WHOLE, (pixel) => picture.pixels.set([0, 0, 255, 255], pixel * 4)));
  drawFrame();
  const gl = threeRenderer().getContext();
  // The camera sees the whole height of the picture, and its middle.
  const seen = (y: number) => {
    const bytes = new Uint8Array(4);
    const [width, height] = [gl.drawingBufferWidth, gl.drawingBufferHeight];
    // `readPixels` counts rows from the bottom. Row 452 mirrors row 60, so paint put in upside
    // down would show there.
    gl.readPixels(width / 2, (1 - y / SIZE) * height, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, bytes);
    return [...bytes.subarray(0, 3)];
  };
  expect([seen(60), seen(452), seen(20), seen(100)]).toEqual([
    [0, 0, 255],
    [255, 255, 255],
    [255, 255, 255],
    [255, 255, 255],
  ]);
});

it('a mesh is met where it stands now, with the normal between its corners', () => {
  const ball = new Mesh(new SphereGeometry(1, 12, 8), new MeshBasicMaterial());
  const touch = () => touchSurface(ball, new Vector3(0.3, 0.1, 3), new Vector3(0.3, 0.1, 0))!.normal;
  const before = touch();
  expect(before.x).toBeCloseTo(0.3, 1);
  ball.rotation.y = 0.2;
  // A flat triangle's own normal would be off by up to 15 degrees.
  expect(touch().angleTo(before)).toBeLessThan(0.05);
  // The ball now spans x from 4 to 6, so a line at x = 0 meets it only if its old place is still
  // used.
  ball.position.x = 5;
  expect(touchSurface(ball, new Vector3(0, 0, 3), new Vector3())).toBeUndefined();
});
