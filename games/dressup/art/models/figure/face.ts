/*
 * Draws the face picture of one head: a sheet of cells, each with one expression, returned as a
 * string. drawFaces clips to a cell and sets a scale in head centimetres, so that drawFace and its
 * helpers share their measures with the head model. For each side drawFace moves the origin to the
 * eye and mirrors x, then paints an open or a closed eye and the brow in that local space; the
 * lips follow in a space of their own. All of them paint on one Pen, where later shapes cover
 * earlier ones, so changes of transform or clip stay between save and restore.
 */
import { Pen, Way } from '../../../../../tools/art/Pen.ts';
import { CELLS, type Expression, GRID } from '../../../look/expressions.ts';
import { SKIN } from './body.ts';
import { FACE } from './head.ts';

// Faces drawn on one picture: each expression in a cell of its own.

const INK = '#33203a';
const EYE = { x: 6.0, y: 145.9, size: 1.32 };

/** The colours of a face; two for irises and lips, dark and light. */
export interface FaceStyle {
  iris: [string, string];
  /**
   * Must be written as #rrggbb, because glow appends two hex digits of alpha to it.
   */
  shadow: string;
  brow: string;
  lips: [string, string];
}

/** Width and height of a cell, in pixels. */
const CELL = 256;

/** Draws a face in centimetres of the head: x to her left, y upwards. */
export function drawFaces(style: FaceStyle): string {
  const pen = new Pen(GRID[0] * CELL, GRID[1] * CELL);
  for (const { expression, x, y } of CELLS) {
    const [left, top] = [x * CELL, y * CELL];
    // FACE is 27.8 cm wide and 27.8 cm high, so one scale fills the square cell both ways: 256 /
    // 27.8 is about 9.2 pixels a centimetre.
    const scale = CELL / (FACE.right - FACE.left);
    pen.save();
    pen.beginPath();
    pen.rect(left, top, CELL, CELL);
    // The forehead glow reaches up to y 173 and 17 cm to each side, beyond FACE; without the clip
    // it would spill into neighbouring cells.
    pen.clip();
    pen.fillStyle = SKIN;
    pen.fill();
    // Brings x -13.9 to the cell's left edge and y 163 to its top edge; the negative scale after
    // it turns y upwards.
    pen.translate(left - FACE.left * scale, top + FACE.top * scale);
    pen.scale(scale, -scale);
    drawFace(pen, style, expression);
    pen.restore();
  }
  return pen.svg();
}

/** A soft spot of colour. */
function glow(pen: Pen, x: number, y: number, rx: number, ry: number, colour: string, alpha: number) {
  pen.save();
  pen.translate(x, y);
  // Stretches the unit circle and its gradient together into an ellipse. With alpha 0.5 the centre
  // gets round(127.5) = 128, hex 80, the ring at 0.55 gets 75, hex 4b, and the rim fades to
  // nothing.
  pen.scale(rx, ry);
  const light = pen.createRadialGradient(0, 0, 1);
  light.addColorStop(
    0,
    colour +
      Math.round(alpha * 255)
        .toString(16)
        .padStart(2, '0'),
  );
  light.addColorStop(
    0.55,
    colour +
      Math.round(alpha * 150)
        .toString(16)
        .padStart(2, '0'),
  );
  light.addColorStop(1, `${colour}00`);
  pen.fillStyle = light;
  pen.beginPath();
  // 7 radians is more than a full turn of about 6.28, so the outline closes; the ellipses below do
  // the same.
  pen.arc(0, 0, 1, 0, 7);
  pen.fill();
  pen.restore();
}

/**
 * Expressions with both eyes open. A wink is missing here because its eyes differ by side, which
 * drawFace decides.
 */
const OPEN: readonly Expression[] = ['calm', 'glad', 'sulk'];
const LAUGHING: readonly Expression[] = ['joy', 'glad', 'wink'];

function drawFace(pen: Pen, style: FaceStyle, expression: Expression) {
  pen.lineCap = 'round';
  // Her hair throws a soft shadow on her forehead.
  glow(pen, 0, 164.5, 17, 8.5, '#d9785c', 0.5);
  for (const side of [1, -1]) {
    glow(pen, side * 9.2, 141.8, 2.7, 1.8, '#ff6b74', 0.5);
    pen.save();
    pen.translate(side * EYE.x, EYE.y);
    // The negative x scale mirrors the eye and brow of her right side, so both sides share one set
    // of coordinates.
    pen.scale(side * EYE.size, EYE.size);
    // She winks with her left eye.
    if (OPEN.includes(expression) || (expression === 'wink' && side < 0)) openEye(pen, style, side);
    else closedEye(pen, style, expression !== 'blink');
    brow(pen, style, expression);
    pen.restore();
  }
  lips(pen, style, expression);
}

// Local x grows towards the temple.
function openEye(pen: Pen, style: FaceStyle, side: number) {
  glow(pen, 0.4, 1.7, 3.6, 2.0, style.shadow, 0.55);
  const white = new Way();
  white.moveTo(-2.45, -0.75);
  white.bezierCurveTo(-2.1, 1.5, -0.9, 2.55, 0.35, 2.5);
  white.bezierCurveTo(1.7, 2.45, 2.55, 1.3, 2.85, 0.35);
  white.bezierCurveTo(2.5, -1.4, 1.2, -2.35, 0.0, -2.35);
  white.bezierCurveTo(-1.2, -2.35, -2.2, -1.7, -2.45, -0.75);
  pen.fillStyle = '#fffaf8';
  pen.fill(white);
  pen.save();
  // The shadow under the lid reaches up to y 4.2, far above the white, and is cut off here. It
  // comes before the iris, so it tints just the white.
  pen.clip(white);
  glow(pen, 0.2, 2.7, 3.4, 1.5, '#7a5a90', 0.5);
  const iris = pen.createLinearGradient(0, 2.4, 0, -2.4);
  iris.addColorStop(0, INK);
  iris.addColorStop(0.42, style.iris[0]);
  iris.addColorStop(1, style.iris[1]);
  pen.fillStyle = INK;
  pen.beginPath();
  pen.ellipse(0.1, 0.05, 2.08, 2.36, 0, 0, 7);
  pen.fill();
  pen.fillStyle = iris;
  pen.beginPath();
  pen.ellipse(0.1, 0.05, 1.82, 2.1, 0, 0, 7);
  pen.fill();
  pen.fillStyle = INK;
  pen.beginPath();
  pen.ellipse(0.1, 0.2, 0.98, 1.2, 0, 0, 7);
  pen.fill();
  pen.restore();
  pen.fillStyle = '#ffffff';
  pen.beginPath();
  // Multiplying by side undoes the mirroring: the big highlight is shifted towards her left in
  // both eyes, as from one lamp, and the small one the other way.
  pen.ellipse(0.1 + side * 0.72, 0.95, 0.66, 0.76, 0, 0, 7);
  pen.ellipse(0.1 - side * 0.75, -0.95, 0.32, 0.36, 0, 0, 7);
  pen.fill();
  // Upper lid: a thick tapering line that ends in a wing.
  const lid = new Way();
  lid.moveTo(-2.75, -0.95);
  lid.bezierCurveTo(-2.3, 1.6, -1.0, 2.95, 0.4, 2.95);
  lid.bezierCurveTo(1.9, 2.95, 2.9, 1.9, 3.9, 1.75);
  lid.bezierCurveTo(3.5, 1.15, 3.15, 0.6, 2.85, 0.2);
  lid.bezierCurveTo(2.5, 1.3, 1.6, 2.2, 0.35, 2.25);
  lid.bezierCurveTo(-0.9, 2.25, -2.0, 1.0, -2.75, -0.95);
  pen.fillStyle = INK;
  pen.fill(lid);
  pen.strokeStyle = INK;
  pen.lineWidth = 0.3;
  pen.beginPath();
  pen.moveTo(2.6, 1.5);
  pen.quadraticCurveTo(3.3, 2.0, 3.75, 2.75);
  pen.moveTo(1.8, 2.2);
  pen.quadraticCurveTo(2.3, 2.9, 2.55, 3.5);
  pen.stroke();
  pen.lineWidth = 0.16;
  pen.strokeStyle = '#b5606088';
  pen.beginPath();
  pen.moveTo(-1.9, 2.3);
  pen.bezierCurveTo(-0.8, 3.75, 1.4, 3.8, 2.6, 3.0);
  pen.stroke();
}

function closedEye(pen: Pen, style: FaceStyle, joy: boolean) {
  glow(pen, 0.4, 0.9, 3.6, 2.2, style.shadow, 0.6);
  pen.strokeStyle = INK;
  pen.lineWidth = 0.62;
  pen.beginPath();
  // A quadratic curve goes half way to its control point, hence middle * 2 below. The arch of a
  // laughing eye peaks near -0.8 + 2.3 = 1.5, the lid of a blink sinks to about 0.35 - 1.9 =
  // -1.55.
  const [ends, middle] = joy ? [-0.8, 2.3] : [0.35, -1.9];
  pen.moveTo(-2.5, ends);
  pen.quadraticCurveTo(0.1, ends + middle * 2, 2.9, ends + 0.1);
  pen.stroke();
  pen.lineWidth = 0.32;
  pen.beginPath();
  const tip = joy ? [0.5, 1.15] : [-0.3, -1.1];
  pen.moveTo(2.7, ends + 0.15);
  pen.lineTo(3.7, ends + 0.15 + tip[0] * 0.6);
  pen.moveTo(1.9, ends + (joy ? 0.9 : -0.75));
  pen.lineTo(2.8, ends + (joy ? 0.9 : -0.75) + tip[1] * 0.75);
  pen.stroke();
}

function brow(pen: Pen, style: FaceStyle, expression: Expression) {
  // Every expression needs an entry, since undefined would turn the coordinates into NaN.
  const lift = { calm: 0, blink: 0, glad: 0.5, joy: 0.6, sulk: -0.35, wink: 0.3 }[expression];
  // Lowers the end next to the nose. In a sulk it starts at 4.75 - 0.35 - 0.9 = 3.5 while the
  // temple end stays at 4.2, which makes the brows slant inwards.
  const inner = expression === 'sulk' ? -0.9 : 0;
  const shape = new Way();
  shape.moveTo(-2.3, 4.75 + lift + inner);
  shape.bezierCurveTo(-0.9, 5.75 + lift + inner * 0.4, 1.6, 6.0 + lift, 3.3, 4.55 + lift);
  shape.bezierCurveTo(1.6, 5.35 + lift, -0.4, 5.0 + lift + inner * 0.4, -2.15, 4.05 + lift + inner);
  shape.closePath();
  pen.fillStyle = style.brow;
  pen.fill(shape);
}

function lips(pen: Pen, style: FaceStyle, expression: Expression) {
  pen.save();
  pen.translate(0, 138.9);
  pen.scale(1.08, 1.08);
  const [dark, light] = style.lips;
  if (LAUGHING.includes(expression)) {
    const mouth = new Way();
    mouth.moveTo(-2.7, 0.8);
    mouth.quadraticCurveTo(0, 0.1, 2.7, 0.8);
    mouth.bezierCurveTo(2.3, -1.7, 1.1, -2.4, 0, -2.4);
    mouth.bezierCurveTo(-1.1, -2.4, -2.3, -1.7, -2.7, 0.8);
    pen.fillStyle = '#8a2440';
    pen.fill(mouth);
    pen.save();
    // Keeps teeth and tongue inside the mouth; the outline is stroked after the restore, so that
    // its full width shows.
    pen.clip(mouth);
    pen.fillStyle = '#ffffff';
    pen.fillRect(-2.2, -0.35, 4.4, 1.2);
    pen.fillStyle = '#ff7f8c';
    pen.beginPath();
    pen.ellipse(0, -2.5, 1.5, 1.0, 0, 0, 7);
    pen.fill();
    pen.restore();
    pen.strokeStyle = dark;
    pen.lineWidth = 0.5;
    pen.stroke(mouth);
  } else {
    const frown = expression === 'sulk';
    // Height of the corners against the middle of the lips near 0: raised for calm and blink,
    // drooping for a sulk.
    const corner = frown ? -0.75 : 0.95;
    const upper = new Way();
    upper.moveTo(-2.7, corner);
    upper.quadraticCurveTo(-1.3, 0.5, -0.55, 0.74);
    upper.quadraticCurveTo(0, 0.42, 0.55, 0.74);
    upper.quadraticCurveTo(1.3, 0.5, 2.7, corner);
    upper.quadraticCurveTo(0, frown ? 0.1 : -1.15, -2.7, corner);
    const lower = new Way();
    lower.moveTo(-2.3, corner - 0.15);
    lower.quadraticCurveTo(0, frown ? 0.15 : -1.05, 2.3, corner - 0.15);
    lower.bezierCurveTo(1.5, -1.25, 0.8, -1.6, 0, -1.6);
    lower.bezierCurveTo(-0.8, -1.6, -1.5, -1.25, -2.3, corner - 0.15);
    pen.fillStyle = light;
    pen.fill(lower);
    pen.fillStyle = dark;
    pen.fill(upper);
    pen.fillStyle = '#ffffff99';
    pen.beginPath();
    pen.ellipse(0.35, -0.95, 0.6, 0.2, 0, 0, 7);
    pen.fill();
  }
  pen.restore();
}
