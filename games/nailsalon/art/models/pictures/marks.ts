// Little marks of SVG that all pictures are drawn with. Angles are in radians.

const number = (value: number) => String(Math.round(value * 100) / 100);
/**
 * SVG turns by degrees: 0.5 becomes 28.65. As y points down, a positive angle turns clockwise.
 */
const degrees = (angle: number) => number((angle * 180) / Math.PI);

export const disc = (x: number, y: number, radius: number, ink: string): string =>
  `<circle cx="${number(x)}" cy="${number(y)}" r="${number(radius)}" fill="${ink}"/>`;

/**
 * The ellipse is drawn around zero, turned there and then moved, so it turns about its own middle.
 */
export const oval = (x: number, y: number, wide: number, high: number, ink: string, turned = 0): string =>
  `<ellipse rx="${number(wide)}" ry="${number(high)}" fill="${ink}" transform="translate(${number(x)} ${number(y)}) rotate(${degrees(turned)})"/>`;

export const path = (way: string, ink: string): string => `<path d="${way}" fill="${ink}"/>`;

export const line = (way: string, ink: string, width: number): string =>
  `<path d="${way}" fill="none" stroke="${ink}" stroke-width="${width}" stroke-linecap="round"/>`;

export function heart(x: number, y: number, size: number, ink: string, turned = 0): string {
  // The outline below is drawn for size 50, with its tip 46 under the middle; size 25 halves that.
  // The scale is rounded to hundredths, so sizes less than half a unit apart can come out alike.
  const place = `translate(${number(x)} ${number(y)}) rotate(${degrees(turned)}) scale(${number(size / 50)})`;
  const way = 'M0 46C-58 6-52-44-22-42C-10-41-3-33 0-24C3-33 10-41 22-42C52-44 58 6 0 46Z';
  return `<path transform="${place}" d="${way}" fill="${ink}"/>`;
}

export function star(x: number, y: number, size: number, ink: string, turned = 0): string {
  const corners = Array.from({ length: 10 }, (_, nth) => {
    // The first corner points straight up, and each next one is 36 degrees further on.
    const angle = (nth / 5) * Math.PI - Math.PI / 2 + turned;
    const far = nth % 2 ? size * 0.52 : size;
    return `${number(x + far * Math.cos(angle))} ${number(y + far * Math.sin(angle))}`;
  });
  // An outline in the same ink rounds the corners and adds 0.08 of the size all around.
  const round = `stroke="${ink}" stroke-width="${number(size * 0.16)}" stroke-linejoin="round"`;
  return `<path d="M${corners.join('L')}Z" fill="${ink}" ${round}/>`;
}

export function petals(
  x: number,
  y: number,
  size: number,
  count: number,
  ink: string,
  middle: string,
): string {
  const leaves = Array.from({ length: count }, (_, nth) => {
    const angle = (nth / count) * Math.PI * 2;
    // Petals sit 0.6 of the size out and reach 0.42 further, so the flower is barely wider than
    // its size. The disc comes last to cover their inner ends.
    const [aside, down] = [Math.cos(angle) * size * 0.6, Math.sin(angle) * size * 0.6];
    return oval(x + aside, y + down, size * 0.42, size * 0.27, ink, angle);
  });
  return leaves.join('') + disc(x, y, size * 0.3, middle);
}

/** A whole drawing; `ground` fills it. */
export function svg(width: number, height: number, marks: string[], ground?: string): string {
  // Without a ground the drawing stays transparent between its marks.
  const floor = ground ? `<rect width="100%" height="100%" fill="${ground}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${floor}${marks.join('')}</svg>`;
}

/** A part of a circle between two angles, as a way. */
export function arc(x: number, y: number, radius: number, from: number, to: number): string {
  const at = (angle: number) =>
    `${number(x + radius * Math.cos(angle))} ${number(y + radius * Math.sin(angle))}`;
  // The arc runs clockwise from the smaller angle to the larger. From 0.2 to 2.9 it passes the
  // lowest point, which makes a smile.
  const [large, round] = [to - from > Math.PI ? 1 : 0, 1];
  return `M${at(from)}A${number(radius)} ${number(radius)} 0 ${large} ${round} ${at(to)}`;
}
