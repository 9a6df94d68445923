/*
 * Makes one node for each of the steps 4, 5 and 6, with everything for that step drawn into a
 * single mesh. The nodes share one place and start off. Each mesh is called 'things', so the one
 * clip from besideMoves can make any of them grow in.
 */
import type { AnimationClip, Object3D } from 'three';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { insetRectangle, star } from '../../../../../tools/art/shape/outlines.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, slab } from '../../../../../tools/art/shape/solids.ts';
import { CENTIMETRE, PLACE } from '../nail/place.ts';
import { dish } from '../things/dish.ts';
import { heartLine, ORNAMENTS } from '../things/ornaments.ts';
import { move, overshooting } from './clips.ts';

// What lies on the table beside a finger: paint for its picture, more sheets of stickers, a tray of ornaments.

/** Centimetres from the root of the nail at work: left of the customer's wish, and clear of the nail. */
const AT = { x: -0.3, z: -4.75 };

const PAINTS = ['#8b6bff', '#35b862', '#2f2740', '#ff9b3d', '#ffffff', '#ff5470'];

function drawPalette(shape: Shape): void {
  dish(shape, [0, 0, 0], 2, '#ffffff');
  // Six paints sit 60 degrees apart, with 1.05 between neighbouring centres. A seventh would leave
  // only 0.91.
  for (const [nth, paint] of PAINTS.entries()) {
    const angle = (nth / PAINTS.length) * Math.PI * 2;
    const at = [1.05 * Math.cos(angle), 0.22, 1.05 * Math.sin(angle)] as const;
    ball(shape, [...at], [0.38, 0.17, 0.38], paint, { seg: 16, rings: 8 });
  }
}

function drawSheets(shape: Shape): void {
  const motifs = [heartLine(0.3), star(5, 0.5).map(([x, y]) => [x * 0.34, y * 0.34] as [number, number])];
  for (const [nth, motif] of motifs.entries()) {
    const side = nth * 2 - 1;
    // The first sheet lies left and turned by 11 degrees, the second right and turned by −11. The
    // second is 0.06 higher, which is a sheet's thickness, so it rests on the first where their
    // corners cross.
    shape.at([side * 1.25, 0.04 + nth * 0.06, 0], [0, -side * 11, 0], 1, () => {
      slab(shape, insetRectangle(2.1, 3.3, 0.2, 3), [
        [0, 0, '#f3e6ee'],
        [0, 0.06, '#fffafc'],
      ]);
      // The motifs lie at 0.07, just above the sheet's top at 0.06, so that the two surfaces don't
      // flicker.
      for (const across of [-0.5, 0.5])
        for (const down of [-1, 0, 1])
          shape.at([across, 0.07, down], [0, 0, 0], 1, () =>
            slab(shape, motif, [[0, 0, nth ? '#c9b4ff' : '#ffa9c6']]),
          );
    });
  }
}

function drawTray(shape: Shape): void {
  shape.at([0, 0, 0], [0, 0, 0], [1.3, 1, 0.72], () => dish(shape, [0, 0, 0], 2, '#ffffff'));
  // Drawn outside the dish's uneven stretch, so that the ornaments keep their proportions. A name
  // that ORNAMENTS lacks throws here.
  for (const [nth, name] of ['bow', 'star', 'heart'].entries())
    shape.at([(nth - 1) * 1.45, 0.2, 0], [0, (1 - nth) * 12, 0], 1.45, () =>
      ORNAMENTS.find((ornament) => ornament.name === name)!.draw(shape),
    );
}

/** By the game's numbers for the steps. */
const DRAWN = { 4: drawPalette, 5: drawSheets, 6: drawTray };
const SIZE = 0.31;

export const makeBeside = (): Object3D[] =>
  Object.entries(DRAWN).map(([step, draw]) => {
    const shape = new Shape();
    draw(shape);
    const things = withExtras(meshOf('things', shape, 'toy:gloss'), { casts: true });
    const place = node(
      `Beside${step}`,
      [PLACE.x + AT.x * CENTIMETRE, 0, PLACE.z + AT.z * CENTIMETRE],
      things,
    );
    // Only the drawing shrinks: a length of 1 in it becomes 0.31 centimetres, while AT counts in
    // whole ones. The clip scales the mesh inside, so this scale stays untouched.
    place.scale.setScalar(SIZE * CENTIMETRE);
    return withExtras(place, {
      off: true,
      animator: {
        first: 'In',
        blend: 0,
        comesIn: true,
        states: { In: { clip: 'Beside In', loop: false } },
      },
    });
  });

/**
 * The size starts at 0, which is raised to 0.001 because a scale of zero can't be inverted. It
 * peaks near 1.1 at a share of 0.58, then settles at 1.
 */
export const besideMoves = (): AnimationClip[] => [
  move('Beside In', 'things', 0.45, (share) => ({ size: Math.max(overshooting(share), 0.001) })),
];
