import { expect, test } from 'vitest';
import { fitPage } from './frame.ts';

const design = { width: 750, height: 1334 };

test.each([
  // page in its own pixels, density of the screen → frame, height of the stage, pixels for a design unit
  ['the phone that the design was made for', [375, 667, 2], [0, 375, 1334, 1]],
  ['a taller phone, whose third density would cost more than it shows', [390, 844, 3], [0, 390, 1623, 1.04]],
  ['a wide window', [1280, 720, 1], [437.6, 404.8, 1334, 1]],
  ['a phone lying on its side', [844, 390, 3], [312.4, 219.3, 1334, 1]],
])(
  'the stage fits into %s',
  (_, [innerWidth, innerHeight, devicePixelRatio], [left, width, height, density]) => {
    const fit = fitPage(design, { innerWidth, innerHeight, devicePixelRatio } as Window);
    expect(fit.box.left).toBeCloseTo(left!, 1);
    expect(fit.box.width).toBeCloseTo(width!, 1);
    expect([fit.box.height, fit.height, fit.density]).toEqual([innerHeight, height, density]);
  },
);
