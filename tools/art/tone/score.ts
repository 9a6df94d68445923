import { belongs, type Chord, chord, type Key, key } from './pitch.ts';

/** Tones that sound together; times in beats from the beginning of the piece. */
export interface Note {
  at: number;
  length: number;
  keys: Key[];
  /** How strongly it is played; 1 is usual. */
  force: number;
}

export interface ChordNote extends Chord {
  at: number;
  length: number;
}

const BEATS = 4;

/** Splits a text into bars at `|` and each bar into equal parts; `-` makes the part before longer. */
function parts(text: string): { at: number; length: number; text: string }[] {
  return text.split('|').flatMap((bar, number) => {
    const words = bar.trim().split(/\s+/);
    const length = BEATS / words.length;
    return words.flatMap((word, part) => {
      if (word === '-') return [];
      let held = 1;
      while (words[part + held] === '-') held++;
      return { at: number * BEATS + part * length, length: held * length, text: word };
    });
  });
}

/** A tune: `E5 - G5! . | C4+E4+G4`. A point rests, `!` stresses, `+` joins tones. */
export function tune(text: string): Note[] {
  return parts(text)
    .filter((part) => part.text !== '.')
    .map(({ at, length, text }) => ({
      at,
      length,
      keys: text.replace('!', '').split('+').map(key),
      force: text.endsWith('!') ? 1.25 : 1,
    }));
}

/** The harmony under a tune: `C | Am | F G | C`. */
export function chords(text: string): ChordNote[] {
  return parts(text).map(({ at, length, text }) => ({ at, length, ...chord(text) }));
}

/**
 * Plays the tones of the chords in a pattern of one bar, again and again: `1 . 5 - 8 5 3 5`. The numbers
 * count as in a scale, 8 is the root an octave higher. The lowest root lies just above `low`.
 */
export function figure(harmony: ChordNote[], pattern: string, low: string): Note[] {
  const floor = key(low);
  return repeat(parts(pattern), harmony).map(({ at, length, text, chord }) => {
    const degree = Number.parseInt(text, 10);
    const [, third = 0, fifth = 0, seventh = 12] = chord.shape;
    const step = { 1: 0, 3: third, 5: fifth, 7: seventh }[((degree - 1) % 7) + 1];
    if (step === undefined) throw new Error(`"${text}" is no tone of a chord`);
    const base = degree === 1 ? chord.bass : chord.root;
    const root = floor + ((((base - floor) % 12) + 12) % 12);
    return {
      at,
      length,
      keys: [root + step + 12 * Math.floor((degree - 1) / 7)],
      force: text.endsWith('!') ? 1.25 : 1,
    };
  });
}

/** Whole chords in a pattern of one bar: `x . X x`, capitals stronger. Tones stay near `middle`, as a hand would. */
export function strum(harmony: ChordNote[], pattern: string, middle: string): Note[] {
  return repeat(parts(pattern), harmony).map(({ at, length, text, chord }) => ({
    at,
    length,
    keys: voicing(chord, key(middle)),
    force: text === text.toUpperCase() ? 1.15 : 0.8,
  }));
}

function repeat(pattern: ReturnType<typeof parts>, harmony: ChordNote[]) {
  const last = harmony.at(-1)!;
  const bars = Math.ceil((last.at + last.length) / BEATS);
  return Array.from({ length: bars }, (_, bar) =>
    pattern.map((part) => ({ ...part, at: part.at + bar * BEATS })),
  )
    .flat()
    .filter(({ text }) => text !== '.')
    .map((part) => ({ ...part, chord: chordAt(harmony, part.at) }));
}

function voicing({ root, shape }: Chord, middle: Key): Key[] {
  return shape
    .map((step) => middle - 6 + ((((root + step - (middle - 6)) % 12) + 12) % 12))
    .sort((one, other) => one - other);
}

/**
 * Beats of a drum, sixteen signs to a bar: `x` loud, `o` softer, `,` hardly heard. They are repeated for
 * as many bars as asked for.
 */
export function beats(pattern: string, bars?: number): Note[] {
  const forces: Record<string, number> = { x: 1, o: 0.6, ',': 0.3 };
  const signs = [...pattern.replace(/[\s|]/g, '')];
  const length = BEATS / 16;
  const whole = signs.length / 16;
  return Array.from({ length: bars ? bars / whole : 1 }, (_, round) =>
    signs.flatMap((sign, at) =>
      forces[sign] ? { at: round * whole * BEATS + at * length, length, keys: [0], force: forces[sign] } : [],
    ),
  ).flat();
}

/** Moves notes or chords to another bar. */
export function from<Timed extends { at: number }>(bar: number, notes: Timed[]): Timed[] {
  return notes.map((note) => ({ ...note, at: note.at + bar * BEATS }));
}

export function octave(notes: Note[], up: number): Note[] {
  return notes.map((note) => ({ ...note, keys: note.keys.map((tone) => tone + 12 * up) }));
}

/** The chord that sounds at a beat. */
export const chordAt = (harmony: ChordNote[], beat: number): ChordNote =>
  harmony.filter(({ at }) => at <= beat + 1e-6).at(-1)!;

/** A second voice under a tune: the nearest tone of the chord that lies at least a third below. */
export function below(notes: Note[], harmony: ChordNote[]): Note[] {
  return notes.map((note) => {
    const under = chordAt(harmony, note.at);
    let tone = note.keys[0]! - 3;
    while (!belongs(tone, under)) tone--;
    return { ...note, keys: [tone] };
  });
}
