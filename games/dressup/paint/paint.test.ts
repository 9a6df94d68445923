/*
 * Checks the painting from single pixels up to whole strokes. The pixel and sheet cases are pure
 * arithmetic on small inputs. The cases at the stand open a real bench and drive it by hand: a
 * colour is chosen, the clock steps until the tool has come near, the finger is pressed, and then
 * moves, bench updates and clock steps follow in turn. Results are read from the events of the
 * bench or from the painted texture.
 */
import { Vector3 } from 'three';
import { afterEach, describe, expect, it } from 'vitest';
import { clock } from '../../../engine/time/Clock.ts';
import { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { endWorld, type World } from '../../../engine/world/World.ts';
import { ModelData } from '../tables/ModelData.ts';
import { openBench } from '../testing/paintRoom.ts';
import { rollPixel, sprayPixel } from './mix.ts';
import { READY } from './rules.ts';
import { Sheet } from './Sheet.ts';
import '../../../engine/testing/longPlay.ts';

const grey = (value: number) => new Uint8Array([value, value, value, 255]);

/** What one tick makes of a grey pixel. */
function after(tool: typeof sprayPixel, now: number, aim: number, distance2 = 0): number {
  const pixels = grey(now);
  // The roller takes no distance, so it ignores the last argument. The coverage is new each time,
  // as a pixel marked EXACT would be left alone.
  tool({ pixels, goal: grey(aim), coverage: new Coverage() }, 0, distance2);
  return pixels[0]!;
}

describe('a pixel under the can', () => {
  // The loss is rounded up, so even at the rim, at 6399, a pixel still loses 1.
  it.each([
    [255, 100, 0, 239],
    [255, 100, 1600, 243],
    [255, 100, 3200, 247],
    [255, 100, 6399, 254],
    [255, 255, 0, 255],
    // No channel gets darker than 50.
    [60, 0, 0, 50],
  ])('of %i goes towards %i, at a squared distance of %i, by way of %i', (now, aim, distance2, next) => {
    expect(after(sprayPixel, now, aim, distance2)).toBe(next);
  });
});

describe('a pixel under the roller', () => {
  // The step is the difference divided by ten and rounded up: 105 to 100 gives 0.5, so 1 is taken
  // off, while 95 to 100 gives -0.5, which becomes 0 and leaves the pixel too dark.
  it.each([
    [200, 100, 190],
    [105, 100, 104],
    [95, 100, 95],
    [90, 100, 91],
    [100, 200, 110],
  ])('of %i goes towards %i by way of %i', (now, aim, next) => {
    expect(after(rollPixel, now, aim)).toBe(next);
  });
});

describe('places on a garment', () => {
  const [camisole, poncho] = [new Sheet(ModelData[0]!), new Sheet(ModelData[1]!)];

  it('lead to pixels by height and direction', () => {
    // Direction 0 lies a quarter round the sheet: (0 + 450) % 360 = 90, and 90 / 360 * 512 = 128.
    expect(camisole.stay(camisole.placeOf(1, 0)!)).toEqual([
      { from: { x: 128, y: 235 }, to: { x: 128, y: 235 } },
    ]);
    expect([camisole.placeOf(1.21, 0), camisole.placeOf(0.78, 0)]).toEqual([undefined, undefined]);
    // Straight at the seam, the front half ends; just behind it the back half begins.
    const [seam, behind] = [90, 90.001].map((angle) => poncho.stay(poncho.placeOf(1.23, angle)!)[0]!.to);
    expect([seam, behind]).toEqual([
      { x: 0, y: 20 },
      { x: 0, y: 270 },
    ]);
  });

  it('are joined the short way round, over the edge of the picture or into the other half', () => {
    // The short way is 32 pixels forward, not 480 back. It is cut at 512, after 12 of the 32, so
    // there it is 100 + 16 * 12 / 32 = 106 down.
    const over = camisole.way({ around: 500, down: 100 }, { around: 20, down: 116 });
    expect(over.map(({ from, to }) => [from.x, to.x])).toEqual([
      [500, 512],
      [0, 20],
    ]);
    expect(over[1]!.from.y).toBeCloseTo(106);
    const back = poncho.way({ around: 530, down: 100 }, { around: 500, down: 100 });
    expect(back.map(({ from, to }) => [from.x, from.y, to.x, to.y])).toEqual([
      [18, 350, 0, 350],
      [512, 100, 500, 100],
    ]);
  });
});

describe('at the stand', () => {
  let world: World | undefined;
  afterEach(() => world && endWorld(world));

  /** How far down a finger draws a tool from where it waits to a depth of the garment: 0 is its upper edge. */
  const downTo = (depth: number, id: number) =>
    ((depth - 0.5) * ModelData[id - 1]!.heigth - READY.below) * 1000;

  /** Strokes a garment up and down beside its axis until it is done; answers the seconds. */
  function strokeUntilDone(id: number, isBrush: boolean, strokes = true): number {
    const opened = openBench(id);
    world = opened.world;
    const { bench } = opened;
    let done = false;
    bench.on('covered', bench, () => {
      done = true;
    });
    bench.colorCloth(1);
    if (isBrush) {
      void bench.onSPRAYComplete();
      // The turn back must end before the brush is taken up, because its end hides whichever tool
      // is then in use.
      clock.step(30);
      bench.brushCloth(1);
    }
    clock.step(15);
    bench.press(0, 0);
    let tick = 0;
    for (; !done && tick < 900; tick++) {
      // Each stroke lasts 45 ticks, down and then up: tick 60 gives phase 1.33 and depth 0.67.
      const phase = (tick / 45) % 2;
      const depth = strokes ? (phase < 1 ? phase : 2 - phase) : 0.5;
      // 5 cm beside the axis.
      bench.move(-150, downTo(depth, id), 1);
      bench.updateGame();
      clock.step();
    }
    return tick / 60;
  }

  it.each(ModelData.map(({ id }) => id))('garment %i is covered in a few seconds with either tool', (id) => {
    for (const isBrush of [false, true]) {
      const seconds = strokeUntilDone(id, isBrush);
      expect(seconds).toBeGreaterThan(2.5);
      expect(seconds).toBeLessThan(8);
      endWorld(world!);
    }
  });

  it('who rubs one height alone is never done', () => {
    // 15 seconds are the 900 ticks after which the loop gives up.
    expect(strokeUntilDone(7, false, false)).toBe(15);
  });

  it('who leaves half of it out is shown where, until she paints there', () => {
    const opened = openBench(3);
    world = opened.world;
    const { bench } = opened;
    const shown: (number | null)[] = [];
    bench.on('bare', bench, (height) => shown.push(height));
    bench.colorCloth(1);
    clock.step(15);
    bench.press(0, 0);
    const rub = (depth: number) => {
      for (let tick = 0; tick < 420; tick++) {
        bench.move(-150, downTo(depth, 3), 1);
        bench.updateGame();
        clock.step();
      }
    };
    rub(0.8);
    const { top, heigth } = ModelData[2]!;
    const heights = new Set(shown.filter((height) => height !== null));
    // The garment is judged in five fields of height, and the middle of the uppermost is 0.5 / 5 =
    // 0.1 down.
    expect([...heights]).toEqual([expect.closeTo(top - 0.1 * heigth)]);
    rub(0.2);
    expect(shown.at(-1)).toBe(null);
  });

  it('a tool stays in sight, however often a finger draws it down', () => {
    const opened = openBench(7);
    world = opened.world;
    const { bench } = opened;
    bench.colorCloth(1);
    // Each stroke adds to where the last one left the tool, so without the clamp nine of them
    // would carry it far below.
    for (let stroke = 0; stroke < 9; stroke++) {
      bench.press(360, 300);
      bench.move(500, 900, 1);
      bench.release();
    }
    // The stand's view ends below this.
    expect(world.getObjectByName('pengqi')!.getWorldPosition(new Vector3()).y).toBeGreaterThan(0.1);
  });

  it('a swift finger leaves a line, not a row of dots', () => {
    const opened = openBench(7, '#3264c8');
    world = opened.world;
    const { bench, hanger } = opened;
    bench.colorCloth(1);
    clock.step(15);
    bench.press(0, 0);
    // Only two ticks touch the cloth, far apart, so the rows between them are painted only if the
    // bench joins both places.
    for (const depth of [0.1, 0.9]) {
      bench.move(-200, downTo(depth, 7), 1);
      bench.updateGame();
    }
    const { map } = (
      hanger.children[0]!.children[0] as unknown as { material: { map: { image: { data: Uint8Array } } } }
    ).material;
    // Takes the red of 200 rows in one column; a single row left at 255 fails the test.
    const column = Array.from({ length: 200 }, (_, at) => map.image.data[((160 + at) * 512 + 128) * 4]!);
    expect(Math.max(...column)).toBeLessThan(255);
  });
});
