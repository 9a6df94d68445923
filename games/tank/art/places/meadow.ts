/*
 * Gives the land its daytime sky, fog, light and road colours, and fills it when decorate is
 * called. That method first lays coloured patches on the ground, then stands trees, bushes,
 * flowers and a fence in the near shape, and last builds hills in the far shape. The two nearest
 * hills are constants because they are used twice: once to be drawn, and again to find how high
 * the mill and the small trees on them must stand.
 */
import { cone } from '../../../../tools/art/shape/solids.ts';
import { drawPatch } from '../land/ground.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawBush, drawFlower, drawLeaves, drawTree } from '../things/plants.ts';
import { drawFence, drawHill, type Hill, heightOn } from '../things/yard.ts';

/**
 * The picks below lean on this order and length: trees take turns with the first three, fruit
 * trees with the first two, round trees use the last, and bushes go through the whole list. A
 * shorter list would hand undefined to the drawing functions, and the ! would hide that from the
 * type checker.
 */
const GREENS = ['#58b947', '#6cc94f', '#49a844', '#8fd653'];
const LEFT_HILL: Hill = [44, 92, 42, 14];
const RIGHT_HILL: Hill = [-46, 98, 44, 18];

/** A fresh morning on the play mat. */
export const meadow: Place = {
  sky: { top: '#4fb0f7', high: '#6fc6ff', low: '#bfe8ff', horizon: '#cdeffa' },
  fog: [45, 230],
  clouds: { seed: 21 },
  light: { sky: '#dcefff', floor: '#f0c7a6', soft: 2.15, sun: '#fff0d0', strength: 2.1 },
  shadow: { ink: '#4d7fa8' },
  floor: ['#7fd05a', '#92dc66'],
  road: { ink: '#f3dca6', rim: '#fff3cf', dash: '#fffaf0' },
  decorate(land) {
    const { ground, things, far } = land;
    drawPatch(ground, [9, 14], [6, 5], '#9be36e');
    drawPatch(ground, [-9, 20], [6, 8], '#74c653');
    drawPatch(ground, [10, 40], [8, 9], '#74c653');
    drawPatch(ground, [-13, 46], [8, 8], '#9be36e');
    drawPatch(ground, [2, 62], [12, 6], '#9be36e');
    drawPatch(ground, [10.5, 23], [3.4, 2.6], '#6fd3f7', { edge: '#fff3cf' });

    const trees: Standing[] = [
      [-10.6, 25.5, 1.2],
      [12.8, 39, 1.3],
      [-6.8, 53, 1.1],
      [8.6, 53, 1.2],
      [-14, 66, 1.4],
      [16, 72, 1.4],
      [19, 47, 1.4],
    ];
    const fruitTrees: Standing[] = [
      [9.6, 17.5, 1.25],
      [-12.6, 32, 1.35],
      [-9, 61, 1.2],
    ];
    const roundTrees: Standing[] = [
      [13.6, 28, 1.1],
      [-14, 43, 1.2],
      [12, 61, 1.3],
      [-19, 52, 1.4],
    ];
    land.stand(trees, (nth) => drawTree(things, GREENS[nth % 3]!));
    land.stand(fruitTrees, (nth) => drawTree(things, GREENS[nth % 2]!, { fruit: '#ff9f3c' }));
    land.stand(roundTrees, () => drawTree(things, GREENS[3]!, { balls: 1 }));
    const bushes: Standing[] = [
      [6.6, 17],
      [-7.6, 18],
      [11.8, 31, 1.1],
      [-5.2, 40, 0.9],
      [6.8, 9.6, 0.9],
      [-6.6, 9, 0.85],
    ];
    const blossoms = ['#ffffff', '#ffd23f', '#ff8fc0'];
    // Greens repeat after four and blossoms after three, so a pair of both comes back after twelve
    // bushes; these six all differ.
    land.stand(bushes, (nth) => drawBush(things, GREENS[nth % 4]!, blossoms[nth % 3]));
    // Each flower is stood by its own call with a single place, so the colour must come from the
    // number that strew counts, not from one counted by the inner call.
    land.strew(22, { seed: 13, from: 12 }, (x, z, nth) =>
      land.stand([[x, z, 1.25]], () =>
        drawFlower(things, ['#ffffff', '#ff8fc0', '#ffd23f', '#ff7a5a'][nth % 4]!),
      ),
    );
    drawFence(things, [4.4, 27.5], [10.5, 26]);

    for (const hill of [LEFT_HILL, RIGHT_HILL]) drawHill(far, hill, '#8bd472');
    drawHill(far, [2, 128, 60, 17], '#a4e0b4');
    drawHill(far, [-88, 120, 50, 26], '#a4e0b4');
    drawHill(far, [86, 124, 50, 28], '#a4e0b4');
    // The height is read at the same x and z as the mill stands on, so both pairs must change
    // together. Taking off 1.2 sinks its foot into the slope, where level ground would not need
    // it.
    land.mills.push({ at: [19, heightOn(LEFT_HILL, 19, 83) - 1.2, 83], turned: 10, size: 1.5 });
    const onHills: [x: number, z: number, hill: Hill][] = [
      [12, 84, LEFT_HILL],
      [26, 80, LEFT_HILL],
      [31, 84, LEFT_HILL],
      [-14, 86, RIGHT_HILL],
      [-19, 84, RIGHT_HILL],
      [-27, 88, RIGHT_HILL],
      [-23, 82, RIGHT_HILL],
    ];
    // The hill in each row must be the one that the tree stands on, since its height is worked out
    // from that hill alone. The 0.2 sets the trunk slightly into the ground.
    for (const [x, z, hill] of onHills)
      far.at([x, heightOn(hill, x, z) - 0.2, z], [0, 0, 0], 1.9, () => {
        // Few segments and rings keep these distant trees cheap to draw.
        drawLeaves(far, [0, 1.7, 0], 1.1, '#5cb85a', { seg: 8, rings: 6 });
        cone(far, [0, 0, 0], [0, 1, 0], 0.16, 0.16, '#b9773f', { seg: 5, capRings: 1 });
      });
  },
};
