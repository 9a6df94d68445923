import { timers } from '../../../engine/time/Timers.ts';
import type { Expression } from '../look/expressions.ts';
import type { ClipName } from './clips.ts';
import type { Figure } from './Figure.ts';
import { PersonAniManager } from './PersonAniManager.ts';

/** A clip of hers in which she shows herself, and what her face says. */
interface Showing {
  clip: ClipName;
  mood: Expression;
}

const ASIDE: Showing = { clip: 'aside', mood: 'wink' };
const DAINTY: Showing = { clip: 'dainty', mood: 'glad' };
const SHOWINGS: readonly Showing[] = [
  { clip: 'charm', mood: 'joy' },
  { clip: 'tada', mood: 'glad' },
  { clip: 'amazed', mood: 'joy' },
  DAINTY,
  ASIDE,
];

/** Handbag, wings and wand would hide behind her in other poses. */
const BEST: Record<number, readonly Showing[]> = { 7: [ASIDE, DAINTY], 9: [ASIDE], 10: [ASIDE] };

/** So long does she show herself to somebody who taps her. */
const ANSWER_MS = 1500;

/** She shows herself: for her photo, and to whoever taps her. */
export class Poser {
  private last: Showing | undefined;
  private isAnswering = false;

  constructor(private readonly figure: Figure) {}

  /** Strikes a pose in which her jewellery is seen, and another one than last time where there is one. */
  strike(): void {
    const seen = BEST[this.figure.jewelryId] ?? SHOWINGS;
    const others = seen.filter((showing) => showing !== this.last);
    this.last = others[Math.floor(Math.random() * others.length)] ?? seen[0]!;
    PersonAniManager.getIns().playPerson(this.last.clip);
    this.figure.show(this.last.mood);
  }

  /** Somebody taps her while she waits. */
  answer(): void {
    if (this.isAnswering || PersonAniManager.getIns().playing) return;
    this.isAnswering = true;
    this.strike();
    timers.once(ANSWER_MS, this, this.waitOn);
  }

  /** Whatever comes next begins with her as she waits. */
  private waitOn(): void {
    this.isAnswering = false;
    this.figure.show('calm');
    PersonAniManager.getIns().stand();
  }
}
