/*
 * Turns each board's ground and marks into one picture of 512 by 128 pixels. The two tables give a
 * ground and, if wished, a function that makes marks; BOARDS puts their entries in the order that
 * namesOf gives. drawBoardPicture then calls that function, lays the marks over the ground and has
 * the SVG drawn. There is no chance in any pattern, so a board looks the same each time it is
 * made.
 */
import { drawPicture, type Pixels } from '../../../../../tools/art/pictures.ts';
import { namesOf, TOOL_CLASSES } from '../../../tables/choices.ts';
import { disc, heart, line, oval, path, petals, star, svg } from './marks.ts';

// Pictures for the two flat tools: they lie on a board from its handle to its end.

const [WIDE, HIGH] = [512, 128];

/**
 * A ground of one string is a flat colour; a list is a gradient from left to right and needs at
 * least two colours.
 */
interface BoardPicture {
  ground: string | string[];
  draw?(): string[];
}

/** Puts a mark again and again, every second row a little to the side. */
function rows(
  across: number,
  down: number,
  put: (x: number, y: number, column: number, row: number) => string,
) {
  const marks: string[] = [];
  // The grid begins a column before the left edge and runs past the right and lower ones, so that
  // odd rows, moved by half a step, leave no bare strip. With 46 across, odd rows begin at -23.
  for (let row = 0; row * down < HIGH + 22; row++)
    for (let column = -1; column * across < WIDE + 28; column++)
      marks.push(put((column + (row & 1 ? 0.5 : 0)) * across, row * down, column, row));
  return marks;
}

const RAINBOW = ['#ff8fb0', '#ffc37d', '#ffe98a', '#8fe3a4', '#86cfff', '#bfa0ff'];

const CARDS: Record<keyof typeof TOOL_CLASSES.card, BoardPicture> = {
  // Everybody's first card. Without flowers it is but a white board beside each nail.
  plain: {
    ground: '#c3b4ff',
    draw: () => rows(104, 58, (x, y) => petals(x, y, 27, 5, '#ffffff', '#ffd45a')),
  },
  checks: {
    ground: '#ffe3ee',
    // Where a standing and a lying stripe cross, their 35% add up to about 58%, which makes the
    // darker squares of the cloth.
    draw: () => [
      ...Array.from(
        { length: 8 },
        (_, nth) => `<rect x="${nth * 64}" width="32" height="128" fill="#ff78aa" fill-opacity=".35"/>`,
      ),
      ...[0, 64].map((y) => `<rect y="${y}" width="512" height="32" fill="#ff78aa" fill-opacity=".35"/>`),
    ],
  },
  dots: { ground: '#62d8c4', draw: () => rows(46, 34, (x, y) => disc(x, y, 9, '#ffffff')) },
  lemons: {
    ground: '#ffe36b',
    draw: () =>
      rows(
        70,
        52,
        (x, y) => oval(x, y + 10, 17, 12, '#fff6bf', 0.5) + oval(x + 17, y, 8, 4, '#69c46d', -0.6),
      ),
  },
  marble: {
    ground: '#f6f2f4',
    // The veins run from y -10 to 140, so their round ends fall outside the picture.
    draw: () =>
      Array.from({ length: 7 }, (_, nth) => {
        const x = nth * 80;
        return line(`M${x - 30}-10C${x + 40} 30 ${x - 10} 70 ${x + 60} 140`, '#e2b65a', 3.5);
      }),
  },
  rainbow: { ground: RAINBOW, draw: () => rows(60, 44, (x, y, column) => star(x, y, 7, '#ffffff', column)) },
};

const FILES: Record<keyof typeof TOOL_CLASSES.file, BoardPicture> = {
  hearts: { ground: '#ff8fb4', draw: () => rows(44, 30, (x, y) => heart(x, y, 8, '#ffd3e2')) },
  zebra: {
    ground: '#ffffff',
    draw: () =>
      Array.from({ length: 14 }, (_, nth) => {
        const x = nth * 50 - 100;
        // The left edge, going down; the path then comes back up on the right, 20 wide at the foot
        // and 22 at the top.
        const left = `M${x} 0C${x + 30} 40 ${x - 10} 80 ${x + 24} 128`;
        return path(`${left}L${x + 44} 128C${x + 20} 80 ${x + 54} 40 ${x + 22} 0Z`, '#3e3a55');
      }),
  },
  melon: {
    ground: '#ff5f6d',
    // Rows of seeds begin at 0, 28 and 56. The next, at 84, would put its seeds on the rind at 96,
    // so from 80 on the mark is an empty string.
    draw: () => [
      path('M0 96H512V128H0Z', '#58c777'),
      path('M0 86H512V98H0Z', '#e8ffd9'),
      ...rows(52, 28, (x, y) => (y < 80 ? oval(x, y + 12, 4, 7, '#3a2a33', 0.3) : '')),
    ],
  },
  cookies: {
    ground: '#f4c77f',
    draw: () =>
      rows(46, 32, (x, y, column, row) => {
        const turned = column + row;
        return oval(x, y, 13, 10, '#8a5230', turned) + oval(x + 1, y + 1, 6.5, 4.5, '#dd9d55', turned);
      }),
  },
  galaxy: {
    ground: ['#2d2a6b', '#6a45c9', '#c45fd8'],
    draw: () =>
      rows(38, 26, (x, y, column, row) =>
        (column + row) % 3
          ? disc(x + 9 * Math.sin(column), y, 2.4, '#ffffff')
          : star(x, y, 8, '#ffe27a', column),
      ),
  },
  gold: {
    ground: ['#ffd45a', '#fff0b8', '#ffc23a', '#fff0b8', '#ffd45a'],
    // Steps that don't divide the size evenly scatter the specks: number 8 lands at x 570.4 % 512
    // = 58.4.
    draw: () =>
      Array.from({ length: 260 }, (_, nth) =>
        disc((nth * 71.3) % WIDE, (nth * 37.9) % HIGH, 1.5 + (nth % 3), nth % 2 ? '#ffffff' : '#f0a92a'),
      ),
  },
};

/** By the shop's tabs: 2 has the swatch cards, 3 the files. */
export const BOARDS = {
  2: namesOf(TOOL_CLASSES.card).map((name) => CARDS[name]),
  3: namesOf(TOOL_CLASSES.file).map((name) => FILES[name]),
} as const;

export function drawBoardPicture({ ground, draw }: BoardPicture): Promise<Pixels> {
  const marks = draw?.() ?? [];
  if (typeof ground === 'string') return drawPicture(svg(WIDE, HIGH, marks, ground), 1);
  // Stops are spread evenly: three colours sit at 0, 0.5 and 1.
  const stops = ground.map((ink, nth) => `<stop offset="${nth / (ground.length - 1)}" stop-color="${ink}"/>`);
  const run = `<linearGradient id="run">${stops.join('')}</linearGradient><rect width="100%" height="100%" fill="url(#run)"/>`;
  // The gradient goes in as the first mark, because later marks cover earlier ones.
  return drawPicture(svg(WIDE, HIGH, [run, ...marks]), 1);
}
