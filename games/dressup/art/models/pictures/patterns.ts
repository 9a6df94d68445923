import { numbers } from '../../../../../engine/random.ts';
import { Pen } from '../../../../../tools/art/Pen.ts';
import { drawPicture } from '../../../../../tools/art/pictures.ts';
import { PATTERN_NAMES, type PatternName } from '../../../tables/choices.ts';

// Patterns, drawn on a 512 x 512 picture. White, cream and gold go with every garment colour.

const SIZE = 512;
/** The share of the cloth that a pattern covers at most: its colour has to be seen. */
const MOST = 0.7;

// Motifs are drawn about the origin, one unit = half a tile.
const fill = (pen: Pen, colour: string, draw: () => void) => {
  pen.fillStyle = colour;
  pen.beginPath();
  draw();
  pen.fill();
};
const disc = (pen: Pen, colour: string, x: number, y: number, r: number, ry = r) =>
  fill(pen, colour, () => pen.ellipse(x, y, r, ry, 0, 0, 7));

function heartShape(pen: Pen, colour: string, size: number) {
  fill(pen, colour, () => {
    pen.moveTo(0, 0.85 * size);
    pen.bezierCurveTo(-1.5 * size, -0.15 * size, -0.75 * size, -1.1 * size, 0, -0.4 * size);
    pen.bezierCurveTo(0.75 * size, -1.1 * size, 1.5 * size, -0.15 * size, 0, 0.85 * size);
  });
}

function starShape(pen: Pen, colour: string, size: number, points = 5, inner = 0.5) {
  fill(pen, colour, () => {
    for (let i = 0; i < points * 2; i++) {
      const a = (i / (points * 2)) * Math.PI * 2 - Math.PI / 2;
      const r = i % 2 ? inner * size : size;
      pen.lineTo(r * Math.cos(a), r * Math.sin(a));
    }
  });
}

const WHITE = '#ffffff';
const CREAM = '#fff4dc';
const GOLD = '#ffcf4d';

/** A new pattern is mostly one more motif here; one that draws the whole picture stands in `ALLOVER`. */
const MOTIFS = {
  Dots(pen, odd) {
    disc(pen, WHITE, 0, 0, odd ? 0.34 : 0.62);
  },
  Hearts(pen, odd) {
    if (odd) heartShape(pen, '#ff4f7b', 0.5);
    else heartShape(pen, WHITE, 0.72);
  },
  Daisies(pen, odd) {
    const size = odd ? 0.62 : 0.88;
    for (let i = 0; i < 6; i++) {
      pen.save();
      pen.rotate((i / 6) * Math.PI * 2);
      disc(pen, WHITE, 0, -0.56 * size, 0.3 * size, 0.42 * size);
      pen.restore();
    }
    disc(pen, GOLD, 0, 0, 0.34 * size);
  },
  Stars(pen, odd) {
    if (odd) starShape(pen, WHITE, 0.5, 4, 0.36);
    else starShape(pen, GOLD, 0.82);
  },
  Cherries(pen, odd) {
    if (odd) {
      for (let i = 0; i < 5; i++) {
        const a = (i / 5) * Math.PI * 2;
        disc(pen, WHITE, 0.26 * Math.cos(a), 0.26 * Math.sin(a), 0.22);
      }
      disc(pen, GOLD, 0, 0, 0.15);
      return;
    }
    pen.strokeStyle = '#3f9a4e';
    pen.lineWidth = 0.13;
    pen.beginPath();
    pen.moveTo(-0.42, 0.35);
    pen.quadraticCurveTo(-0.3, -0.4, 0.15, -0.75);
    pen.quadraticCurveTo(0.4, -0.2, 0.42, 0.2);
    pen.stroke();
    disc(pen, '#58bd62', 0.42, -0.72, 0.36, 0.18);
    for (const [x, y] of [
      [-0.42, 0.48],
      [0.44, 0.36],
    ]) {
      disc(pen, WHITE, x, y, 0.46);
      disc(pen, '#e8324f', x, y, 0.38);
      disc(pen, '#ffc2cc', x - 0.12, y - 0.14, 0.1);
    }
  },
  Lemons(pen, odd) {
    if (odd) {
      for (const turn of [0.5, 2.6, 4.7]) {
        pen.save();
        pen.rotate(turn);
        disc(pen, '#5cc27c', 0.4, 0, 0.36, 0.2);
        pen.restore();
      }
      disc(pen, WHITE, 0, 0, 0.24);
      return;
    }
    disc(pen, '#ffb42e', 0, 0, 0.82);
    disc(pen, WHITE, 0, 0, 0.69);
    for (let i = 0; i < 6; i++) {
      const a = (i / 6) * Math.PI * 2;
      fill(pen, '#ffd84a', () => {
        pen.moveTo(0.1 * Math.cos(a + 0.5), 0.1 * Math.sin(a + 0.5));
        pen.arc(0, 0, 0.6, a + 0.09, a + 0.96);
      });
    }
  },
} satisfies Partial<Record<PatternName, (pen: Pen, odd: boolean) => void>>;
type Motif = keyof typeof MOTIFS;
const isMotif = (name: PatternName): name is Motif => name in MOTIFS;

// Patterns that are not single motifs draw the whole picture.
const ALLOVER: Record<Exclude<PatternName, Motif>, (pen: Pen) => void> = {
  Stripes(pen) {
    for (let i = 0; i < 16; i++) {
      pen.fillStyle = WHITE;
      pen.fillRect(i * 32, 0, 14, SIZE);
      pen.fillStyle = GOLD;
      pen.fillRect(i * 32 + 20, 0, 4, SIZE);
    }
  },
  Argyle(pen) {
    const [w, h] = [64, 74];
    for (let row = -1; row <= SIZE / h + 1; row++) {
      for (let i = -1; i <= 8; i++) {
        pen.save();
        pen.translate(i * w + w / 2, row * h + h / 2);
        fill(pen, (i + row) % 2 ? CREAM : '#ffffff', () => {
          pen.moveTo(0, -h * 0.47);
          pen.lineTo(w * 0.47, 0);
          pen.lineTo(0, h * 0.47);
          pen.lineTo(-w * 0.47, 0);
        });
        pen.strokeStyle = GOLD;
        pen.lineWidth = 2.4;
        pen.beginPath();
        pen.moveTo(-w / 2, -h / 2);
        pen.lineTo(w / 2, h / 2);
        pen.moveTo(w / 2, -h / 2);
        pen.lineTo(-w / 2, h / 2);
        pen.stroke();
        pen.restore();
      }
    }
  },
  Leopard(pen) {
    const next = numbers(7);
    const [columns, rows] = [13, 12];
    const blot = (x: number, y: number, draw: () => void) => {
      for (const shift of [0, SIZE, -SIZE]) {
        pen.save();
        pen.translate(x + shift, y);
        draw();
        pen.restore();
      }
    };
    for (let row = 0; row <= rows; row++) {
      for (let i = 0; i < columns; i++) {
        const x = ((i + (row % 2) / 2 + 0.3 * (next() - 0.5)) / columns) * SIZE;
        const y = ((row + 0.3 * (next() - 0.5)) / rows) * SIZE;
        const [size, turn, long] = [9 + 3 * next(), next() * 7, 1 + 0.35 * next()];
        blot(x, y, () => {
          pen.rotate(turn);
          pen.scale(long, 1.1);
          disc(pen, '#f0a95c', 0, 0, size * 0.8, size * 0.62);
          pen.strokeStyle = '#573343';
          pen.lineCap = 'round';
          for (const [from, to, width] of [
            [0.1, 1.5, 7],
            [2.0, 3.3, 5.5],
            [3.9, 5.6, 7.5],
          ]) {
            pen.lineWidth = width;
            pen.beginPath();
            pen.ellipse(0, 0, size, size * 0.8, 0, from, to);
            pen.stroke();
          }
        });
        blot(x + 20, y + 4, () => disc(pen, '#573343', 0, 0, 2.6 + 1.6 * next(), 3.4));
      }
    }
  },
  Scallops(pen) {
    const [w, h] = [51.2, 30];
    for (let row = -2; row <= SIZE / h + 1; row++) {
      for (let i = -1; i <= 10; i++) {
        const [x, y] = [(i + (row % 2 ? 0.5 : 0)) * w, row * h];
        pen.lineWidth = 4.6;
        pen.strokeStyle = WHITE;
        pen.beginPath();
        pen.ellipse(x, y, w / 2 - 1.6, h * 0.94, 0, 0, Math.PI);
        pen.stroke();
        disc(pen, GOLD, x, y + h * 0.34, 4.6, 5.2);
      }
    }
  },
};

/** The pixels of a pattern, from 1. Where nothing is drawn, the garment's colour shows through. */
export async function patternPixels(number: number): Promise<Uint8Array> {
  const pen = new Pen(SIZE);
  const name = PATTERN_NAMES[number - 1]!;
  if (isMotif(name)) repeat(pen, MOTIFS[name]);
  else ALLOVER[name](pen);
  const { data } = await drawPicture(pen.svg(), 1);
  // Hard edges: the game takes over any pixel that is seen at all.
  let drawn = 0;
  for (let at = 3; at < data.length; at += 4) {
    data[at] = data[at]! < 128 ? 0 : 255;
    if (data[at]) drawn++;
  }
  const share = drawn / SIZE ** 2;
  if (share === 0 || share > MOST)
    throw new Error(`${name} covers ${Math.round(share * 100)} % of the cloth`);
  return data;
}

// Big and small motifs take turns, on tiles a little taller than wide since garments stretch them sideways.
function repeat(pen: Pen, motif: (pen: Pen, odd: boolean) => void) {
  const [columns, rows] = [12, 10];
  const [w, h] = [SIZE / columns, SIZE / rows];
  for (let row = -1; row <= rows; row++) {
    for (let i = -1; i <= columns; i++) {
      const odd = (i + row) % 2 !== 0;
      pen.save();
      pen.translate((i + 0.5) * w, (row + 0.5) * h);
      pen.scale(w / 2, h / 2);
      motif(pen, odd);
      pen.restore();
    }
  }
}
