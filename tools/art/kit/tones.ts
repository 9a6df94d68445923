/** Contour and text outline of each role, the darkest of its four tones. */
export const DEEP = {
  play: '#8A3F00',
  video: '#33128A',
  buy: '#0A5226',
  frame: '#123A94',
  quiet: '#123A94',
  stop: '#861414',
} as const;
export type Role = keyof typeof DEEP;

export const INK = '#1C2755';
export const SOFT = '#55608C';
export const PAPER = '#FFF8E8';
export const COVER = '#0F2F80';
