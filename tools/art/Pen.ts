/** A gradient of a pen, by its stops. */
class Gradient {
  /**
   * Finished `stop` elements, in the order in which they were added.
   */
  private readonly stops: string[] = [];

  constructor(
    private readonly kind: string,
    private readonly place: string,
  ) {}

  addColorStop(at: number, color: string): void {
    this.stops.push(`<stop offset="${at}" stop-color="${color}"/>`);
  }

  /**
   * The id comes from the pen at the time of filling. `userSpaceOnUse` keeps the coordinates in
   * the units of the drawing instead of fractions of the shape's box.
   */
  written(id: string): string {
    return `<${this.kind} id="${id}" gradientUnits="userSpaceOnUse" ${this.place}>${this.stops.join('')}</${this.kind}>`;
  }
}

/**
 * What `save` puts aside. The current path isn't part of it and outlives a `restore`.
 */
interface State {
  turn: string[];
  clip?: string;
  fillStyle: string | Gradient;
  strokeStyle: string;
  lineWidth: number;
  lineCap: string;
}

/**
 * Keeps four decimals: a third becomes 0.3333, and a tiny remainder such as 1e-9 becomes 0 instead
 * of an exponent.
 */
const short = (value: number) => String(Math.round(value * 1e4) / 1e4);

/** The way of a line, for pens. */
export class Way {
  data = '';
  /**
   * The end of the last piece, undefined while the path is empty. It decides whether a line or arc
   * joins on or begins anew.
   */
  protected at: [number, number] | undefined;

  moveTo(x: number, y: number): void {
    this.add('M', x, y);
  }
  lineTo(x: number, y: number): void {
    // SVG path data must begin with a move, so a line without a point before it becomes one.
    this.add(this.at ? 'L' : 'M', x, y);
  }
  quadraticCurveTo(...way: [number, number, number, number]): void {
    this.add('Q', ...way);
  }
  bezierCurveTo(...way: [number, number, number, number, number, number]): void {
    this.add('C', ...way);
  }
  closePath(): void {
    this.data += 'Z';
  }
  rect(x: number, y: number, width: number, height: number): void {
    this.data += `M${short(x)} ${short(y)}h${short(width)}v${short(height)}h${short(-width)}Z`;
  }
  /** A part of an oval, or all of it when the angles are a full turn apart. */
  ellipse(x: number, y: number, rx: number, ry: number, turned = 0, from = 0, to = 2 * Math.PI): void {
    if (turned !== 0) throw new Error('Turn the pen instead');
    const whole = to - from >= 2 * Math.PI;
    // A full turn is drawn as two halves, because an SVG arc that ends where it starts draws
    // nothing.
    const end = whole ? from + Math.PI : to;
    const spot = (angle: number): [number, number] => [x + rx * Math.cos(angle), y + ry * Math.sin(angle)];
    const bend = (angle: number, large: boolean) =>
      `A${short(rx)} ${short(ry)} 0 ${large ? 1 : 0} 1 ${spot(angle).map(short).join(' ')}`;
    // A partial arc is joined to the last point by a straight line, as on a canvas. A full oval
    // starts a piece of its own.
    this.add(this.at && !whole ? 'L' : 'M', ...spot(from));
    // The large flag picks the longer way round: set for 0 to 1.5π, not for 0 to 0.5π. The sweep
    // flag in `bend` is fixed at 1, towards growing angles.
    this.data += bend(end, !whole && to - from > Math.PI);
    if (whole) this.data += `${bend(from + 2 * Math.PI, false)}Z`;
    this.at = spot(to);
  }
  arc(x: number, y: number, radius: number, from = 0, to = 2 * Math.PI): void {
    this.ellipse(x, y, radius, radius, 0, from, to);
  }

  /**
   * Takes the last two numbers as the new end point, so it suits only letters with absolute
   * coordinates that end in their target.
   */
  private add(letter: string, ...numbers: number[]): void {
    this.data += letter + numbers.map(short).join(' ');
    this.at = numbers.slice(-2) as [number, number];
  }
}

/** Draws as on a canvas, and answers the drawing as an SVG. What it moves over is its own way, until the next one. */
export class Pen extends Way {
  fillStyle: string | Gradient = '#000000';
  strokeStyle = '#000000';
  lineWidth = 1;
  lineCap = 'butt';

  /**
   * Transforms in the order of the calls, so the first is the outermost, as on a canvas.
   */
  private turns: string[] = [];
  private clipped: string | undefined;
  private readonly saved: State[] = [];
  private readonly marks: string[] = [];
  private readonly defs: string[] = [];

  constructor(
    readonly width: number,
    readonly height = width,
  ) {
    super();
  }

  save(): void {
    const { fillStyle, strokeStyle, lineWidth, lineCap } = this;
    this.saved.push({ turn: this.turns, clip: this.clipped, fillStyle, strokeStyle, lineWidth, lineCap });
    // Later turns are pushed in place. Without the copy they would also change the list just
    // saved.
    this.turns = [...this.turns];
  }
  restore(): void {
    // Each call needs a `save` before it: with nothing saved, taking the result apart throws.
    const { turn, clip, ...style } = this.saved.pop()!;
    this.turns = turn;
    this.clipped = clip;
    Object.assign(this, style);
  }
  translate(x: number, y: number): void {
    this.turns.push(`translate(${short(x)} ${short(y)})`);
  }
  scale(x: number, y = x): void {
    this.turns.push(`scale(${short(x)} ${short(y)})`);
  }
  rotate(angle: number): void {
    this.turns.push(`rotate(${short((angle * 180) / Math.PI)})`);
  }

  createLinearGradient(x1: number, y1: number, x2: number, y2: number): Gradient {
    return new Gradient('linearGradient', `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`);
  }
  createRadialGradient(x: number, y: number, radius: number): Gradient {
    return new Gradient('radialGradient', `cx="${x}" cy="${y}" r="${radius}"`);
  }

  beginPath(): void {
    this.data = '';
    // Cleared along with the data, so that a first `lineTo` becomes a move.
    this.at = undefined;
  }
  fill(way: Way = this): void {
    const { fillStyle } = this;
    // Each fill writes the gradient into the definitions again, with the stops it has by now.
    // Stops added later don't reach shapes already filled.
    const ink =
      typeof fillStyle === 'string' ? fillStyle : `url(#${this.define((id) => fillStyle.written(id))})`;
    this.mark(way, `fill="${ink}"`);
  }
  stroke(way: Way = this): void {
    const { strokeStyle, lineWidth, lineCap } = this;
    const line = `stroke="${strokeStyle}" stroke-width="${lineWidth}"`;
    this.mark(way, `fill="none" ${line} stroke-linecap="${lineCap}" stroke-linejoin="round"`);
  }
  fillRect(x: number, y: number, width: number, height: number): void {
    // A way of its own leaves the pen's current path untouched.
    const way = new Way();
    way.rect(x, y, width, height);
    this.fill(way);
  }
  /** From here until `restore`, only what lies inside is seen. */
  clip(way: Way = this): void {
    // The clip in force is put on the new one, so nested clips leave only what lies inside both.
    const outer = this.clipped ? ` clip-path="url(#${this.clipped})"` : '';
    // The turns of this moment are written into the clip, so later ones don't move it.
    const place = this.turns.length > 0 ? ` transform="${this.turns.join(' ')}"` : '';
    this.clipped = this.define(
      (id) => `<clipPath id="${id}"${outer}><path d="${way.data}"${place}/></clipPath>`,
    );
  }

  svg(): string {
    const { width, height } = this;
    const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
    return `<svg xmlns="http://www.w3.org/2000/svg" ${size}><defs>${this.defs.join('')}</defs>${this.marks.join('')}</svg>`;
  }

  private mark(way: Way, look: string): void {
    const place = this.turns.length > 0 ? ` transform="${this.turns.join(' ')}"` : '';
    // The turns in force now apply to the whole path, including points added before they were set.
    const path = `<path d="${way.data}" ${look}${place}/>`;
    // The clip sits on a group around the path. On the path itself it would be moved by the path's
    // transform too, on top of its own.
    this.marks.push(this.clipped ? `<g clip-path="url(#${this.clipped})">${path}</g>` : path);
  }

  private define(write: (id: string) => string): string {
    // Numbered by what is defined already: `d0`, then `d1`. Definitions are never removed, so no
    // id comes twice within a drawing.
    const id = `d${this.defs.length}`;
    this.defs.push(write(id));
    return id;
  }
}
