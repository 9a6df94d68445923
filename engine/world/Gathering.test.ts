import { AmbientLight, BoxGeometry, BufferAttribute, Mesh, PerspectiveCamera } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { addScript, endLife, setActive } from '../script/life.ts';
import { threeRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { startEngine } from '../stage/start.ts';
import { clock } from '../time/Clock.ts';
import { copyNode } from './copy.ts';
import { Gathering } from './Gathering.ts';
import { ownMaterials } from './graphics.ts';
import { SHADOWS } from './layers.ts';
import { ToyMaterial } from './toy.ts';
import { endWorld, showWorld, World } from './World.ts';

const paint = new ToyMaterial();

/** A block that fills one of the places from left to right. */
function makeBlock(place: number, red: number, green: number): Mesh {
  const shape = new BoxGeometry(1, 4, 1);
  const { count } = shape.attributes.position!;
  const colors = Uint8Array.from({ length: count * 4 }, (_, at) => [red, green, 0, 255][at % 4]!);
  shape.setAttribute('color', new BufferAttribute(colors, 4, true));
  const block = new Mesh(shape, paint);
  block.position.set(place - 1.5, 0, -4);
  return block;
}

beforeAll(() => startEngine({ width: 400, height: 400, background: '#0000ff' }));

it('draws many meshes in one go, as each of them would look alone', () => {
  const { info } = threeRenderer();
  const before = { ...info.memory };
  const world = new World();
  // As wide as four blocks, whose fronts are 3.5 away.
  const up = Math.atan(((2 / 3.5) * stage.height) / stage.width);
  world.camera = new PerspectiveCamera((up * 360) / Math.PI);
  const blocks = [makeBlock(0, 255, 0), makeBlock(1, 0, 255), makeBlock(2, 255, 255), makeBlock(3, 255, 0)];
  world.add(new AmbientLight('#ffffff', 3), ...blocks);
  showWorld(world);

  const gl = threeRenderer().getContext();
  /** Red and green at each place, and how many calls it took. */
  const look = () => {
    clock.draw();
    const seen = [0.13, 0.38, 0.62, 0.87].map((share) => {
      const pixel = new Uint8Array(4);
      const [x, y] = [gl.drawingBufferWidth * share, gl.drawingBufferHeight / 2];
      gl.readPixels(Math.floor(x), Math.floor(y), 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return (pixel[0]! > 100 ? 'r' : '') + (pixel[1]! > 100 ? 'g' : '') || '-';
    });
    return { seen: seen.join(' '), calls: info.render.calls };
  };
  expect(look()).toEqual({ seen: 'r g rg r', calls: 4 });
  addScript(world, Gathering);
  expect(look()).toEqual({ seen: 'r g rg r', calls: 1 });

  // They come, go and move like others.
  setActive(blocks[0]!, false);
  blocks[1]!.position.x -= 1;
  endLife(blocks[2]!);
  expect(look()).toEqual({ seen: 'g - - r', calls: 1 });
  const copy = copyNode(blocks[3]!);
  copy.position.x -= 2;
  world.add(copy);
  expect(look()).toEqual({ seen: 'g r - r', calls: 1 });

  // One with a material of its own is drawn by itself; what only throws a shadow isn't seen.
  ownMaterials(copy);
  blocks[3]!.layers.set(SHADOWS);
  expect(look()).toEqual({ seen: 'g r - -', calls: 2 });
  endWorld(world);
  expect(info.memory, 'what was left on the graphics card').toMatchObject(before);
});
