/*
 * Assembles the forest as a Place that is not built yet. Sky and tree lines go into far, the
 * ground and whatever throws no shadow into town, near trees and mushrooms into street, which
 * throws shadows. Sunbeams and the invisible boxes that things collide with are added last. Ground
 * and woods draw on one source of random numbers, one after the other.
 */
import { numbers } from '../../../../../engine/random.ts';
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import { Place } from '../Place.ts';
import { drawSky } from '../sky.ts';
import { drawCampfire, drawMushroom, drawRock, drawTent, drawWaterTower } from './camp.ts';
import { drawGround } from './ground.ts';
import { makeSunbeams } from './sunbeams.ts';
import { drawBush, drawPine, drawTree, LEAVES } from './trees.ts';

// The villains' camp: a sunny path between large round trees. The axes are those of the street.

/** Rows of trees that get paler with the distance. */
function drawTreeLines(shape: Shape): void {
  // The lines have a source of their own, so a change here does not move the flowers or the woods.
  const random = numbers(3);
  for (const [z, y, ink, radius, count] of [
    [118, -4, '#a9dfcf', 17, 9],
    [92, -3, '#8fd3b6', 11, 11],
    [72, -1, '#7cc8a2', 6.5, 13],
  ] as const)
    for (let nth = 0; nth < count; nth++) {
      // A row spans 1.05 times its distance: at z = 72 it runs from -37.8 to 37.8, with 13 trees
      // 6.3 apart. Each count is odd, so one tree stands exactly at 0, and it alone is near enough
      // to the middle to be shrunk.
      const x = (nth / (count - 1) - 0.5) * z * 1.05;
      // The gap in the middle lets the path go on.
      const size = radius * random(0.8, 1.15) * (Math.abs(x) < z * 0.06 ? 0.55 : 1);
      ball(
        shape,
        [x, y, z + random(-2, 2)],
        [size * 0.9, size * 1.15, 3],
        (_, up) => mix('#e9f7c6', ink, smooth(0, 0.75, up)),
        { seg: 18, rings: 6 },
      );
    }
}

function drawWoods(shape: Shape, random: ReturnType<typeof numbers>): void {
  for (let nth = 0; nth < 26; nth++) {
    const side = nth % 2 ? 1 : -1;
    // Two trees share a z, one on each side, so 26 trees make 13 rows from 20 to 52.4. From 3.9 on
    // they stay clear of the path, whose edge is never further out than 2.49.
    const at: [number, number] = [side * random(3.9, 9.4), 20 + Math.floor(nth / 2) * 2.7];
    // Side and colour both follow nth: LEAVES[0] and LEAVES[2] stand at −x, LEAVES[1] and
    // LEAVES[3] at +x.
    if (nth % 3 === 1) drawPine(shape, at, random(1.3, 1.9), nth % 2 ? '#3aa88a' : '#2f9d78');
    else drawTree(shape, at, { size: random(1.1, 1.6), ink: LEAVES[nth % 4]!, detail: 'far' });
  }
}

export function makeForest(): Place {
  const place = new Place({
    sky: '#dcfff0',
    ground: '#ecdcae',
    soft: 1.95,
    sun: '#fff0b4',
    strength: 2.45,
    rim: '#e6ffd8',
    fog: '#bfeccb',
    clear: 13,
    dense: 74,
  });
  const { town, street, far } = place;
  // drawGround uses this source before drawWoods does. Another order, or one more number taken in
  // the ground, gives all the woods new places and sizes.
  const random = numbers(12);
  drawSky(far, { top: '#4cc3cf', middle: '#a6ebd6', horizon: '#f6f7bf' });
  drawTreeLines(far);
  drawGround(town, random);
  drawWoods(town, random);

  // Shadows fall on the path from what stands near it.
  drawTree(street, [4.1, 10.5], { size: 1.35, height: 3 });
  drawTree(street, [-4.2, 9], { size: 1.4, ink: LEAVES[3], height: 3.1 });
  drawTree(street, [-3.7, 15.5], { size: 1.15, ink: LEAVES[2] });
  drawTree(street, [4, 17.5], { size: 1.25, ink: LEAVES[1] });
  drawPine(town, [5.6, 14], 1.5);
  drawPine(town, [-5.6, 13], 1.6, '#3aa88a');
  drawWaterTower(town, [3.3, 21.5], 0.92);
  drawTent(town, [-3.3, 20], 24);
  drawCampfire(town, [-2.5, 17.6]);
  for (const [x, z, size, ink] of [
    [2.85, 8.6, 0.85, '#ff5f5a'],
    [3.35, 9.5, 0.55, '#ff9f3c'],
    [-2.9, 12.4, 0.95, '#ff8a3c'],
    [-3.3, 6.6, 0.6, '#ff5f5a'],
    [3, 19.5, 1.2, '#b07cf0'],
  ] as const)
    drawMushroom(street, [x, z], size, ink);
  for (const [x, z, size, ink] of [
    [3.3, 12.8, 1, LEAVES[1]],
    [-2.8, 8, 0.7, LEAVES[3]],
    [-3.4, 18.5, 1.2, LEAVES[1]],
    [3.2, 22, 1.2, LEAVES[3]],
  ] as const)
    drawBush(town, [x, z], size, ink);
  drawRock(town, [-2.7, 0.05, 10.4]);
  drawRock(town, [2.7, 0.05, 15.2], 1.2);
  drawRock(town, [2.5, 0.05, 6.4], 0.7);

  place.add(makeSunbeams());
  // The box is 1 high with its middle at -0.5, so its top is at 0, level with the path. It reaches
  // from z = -6 to 64.
  place.solid([24, 1, 70], [0, -0.5, 29]);
  // The inner faces of the walls are at 4.4 on both sides. Near trees, as the one at 4.1, stand
  // inside them without a box of their own.
  for (const side of [1, -1]) place.solid([1, 12, 70], [side * 4.9, 6, 29]);
  return place;
}
