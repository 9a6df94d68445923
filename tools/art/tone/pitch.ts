const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Number of a tone on the keyboard: C4 is 60, each step a half tone. */
export type Key = number;

/** `A4`, `F#5`, `Bb3`. */
export function key(name: string): Key {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(-?\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`"${name}" is no tone`);
  return (Number(octave) + 1) * 12 + STEPS[letter]! + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
}

const NAMES = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

export function nameOf(tone: Key): string {
  return `${NAMES[tone % 12]}${Math.floor(tone / 12) - 1}`;
}

export function hertz(tone: Key): number {
  return 440 * 2 ** ((tone - 69) / 12);
}

/** Half tones above the root: third, fifth and so on. */
const SHAPES: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  '6': [0, 4, 7, 9],
  sus4: [0, 5, 7],
  dim: [0, 3, 6],
};

export interface Chord {
  /** Root below C4, from 48 on. */
  root: Key;
  shape: number[];
  bass: Key;
}

/** `Am`, `E7`, `G/B`. */
export function chord(name: string): Chord {
  const [, letter, shape = '', bass] = /^([A-G][#b]?)([^/]*)(?:\/(.+))?$/.exec(name) ?? [];
  if (!letter || !SHAPES[shape]) throw new Error(`"${name}" is no chord`);
  const root = key(`${letter}3`);
  return { root, shape: SHAPES[shape], bass: bass ? key(`${bass}3`) : root };
}

export function belongs(tone: Key, { root, shape }: Chord): boolean {
  return shape.includes((((tone - root) % 12) + 12) % 12);
}
