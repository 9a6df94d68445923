import type { TrailLook } from './trails.ts';

// The picture of a hand trail in the shop: a ball that flies up to the right and draws its stripes behind it.

const INK = '#1C2755';

/** The two edges of the tail: from the ball, round a bend, to its thin end. */
const OUTER = [113.7, 43.7, 77.9, 114.1, 12.2, 107] as const;
const INNER = [70.3, 28.3, 62.2, 81.9, 11.8, 93] as const;

/** The tail from a share of its width to the inner edge. */
function band(from: number): string {
  const [x, y, bendX, bendY, endX, endY] = OUTER.map((edge, at) =>
    (edge + (INNER[at]! - edge) * from).toFixed(1),
  );
  const [innerX, innerY, innerBendX, innerBendY, innerEndX, innerEndY] = INNER;
  return `M${x} ${y}Q${bendX} ${bendY} ${endX} ${endY}L${innerEndX} ${innerEndY}Q${innerBendX} ${innerBendY} ${innerX} ${innerY}Z`;
}

/** Little things beside the tail, drawn round the middle with a size of about 10. */
const SIGNS = {
  bubble: '<circle r="8"/>',
  drop: '<path d="M10 -10Q9 10 -3 8Q-12 -4 10 -10Z"/>',
  heart: '<path d="M0 10Q-14 0 -7 -7Q0 -10 0 -2Q0 -10 7 -7Q14 0 0 10Z"/>',
  star: '<path d="M0 -12.5L3.5 -4.9L11.9 -3.9L5.7 1.9L7.3 10.1L0 6L-7.3 10.1L-5.7 1.9L-11.9 -3.9L-3.5 -4.9Z"/>',
  block: '<rect x="-8" y="-8" width="16" height="16" rx="3" transform="rotate(20)"/>',
};
export type Sign = keyof typeof SIGNS;

/** Where they lie, and how large; the last has the second colour. */
const SIGN_PLACES = [
  { x: 36, y: 72, size: 1, stripe: 0 },
  { x: 66, y: 112, size: 0.9, stripe: 0 },
  { x: 26, y: 46, size: 0.7, stripe: 1 },
];

export function drawTrail({ stripes, sign }: TrailLook): string {
  const [first, second = first] = stripes;
  const bands = stripes.map((color, at) => `<path d="${band(at / stripes.length)}" fill="${color}"/>`);
  const signs = SIGN_PLACES.map(
    ({ x, y, size, stripe }) =>
      `<g transform="translate(${x} ${y}) scale(${size})" fill="${stripes[stripe] ?? first}">${sign ? SIGNS[sign] : ''}</g>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 128 128">
  <path d="${band(0)}" fill="${INK}" stroke="${INK}" stroke-width="11" stroke-linejoin="round"/>
  ${bands.join('')}
  <g stroke="${INK}" stroke-width="3" stroke-linejoin="round">${signs.join('')}</g>
  <circle cx="92" cy="36" r="29" fill="${INK}"/><circle cx="92" cy="36" r="23" fill="${second}"/><circle cx="92" cy="36" r="14" fill="${first}"/>
  <path d="M76 32A17 17 0 0 1 86 21" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
</svg>`;
}
