import { belongs, nameOf } from './pitch.ts';
import { type ChordNote, chordAt, type Note, tune } from './score.ts';

/**
 * A tune over its harmony. It throws when a tone would sound wrong: when it doesn't belong to the chord
 * under it and is held for longer than a beat and a half, or doesn't lead on by a step.
 */
export function melody(harmony: ChordNote[], text: string): Note[] {
  const notes = tune(text);
  const last = harmony.at(-1)!;
  if (text.split('|').length * 4 !== last.at + last.length)
    throw new Error('Tune and harmony differ in length');
  for (const [number, { at, length, keys }] of notes.entries()) {
    const [tone] = keys;
    const under = chordAt(harmony, at);
    const step = Math.abs(notes[(number + 1) % notes.length]!.keys[0]! - tone!);
    if (belongs(tone!, under) || (length <= 1.5 && (step === 1 || step === 2))) continue;
    throw new Error(`${nameOf(tone!)} in bar ${Math.floor(at / 4) + 1}, beat ${(at % 4) + 1}, sounds wrong`);
  }
  return notes;
}
