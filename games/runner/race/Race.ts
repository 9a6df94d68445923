import { Dispatcher } from '../../../engine/Dispatcher.ts';
import { CLASSIC, DAILY, type LevelKind, LevelState } from './LevelState.ts';

/** What a race tells, in the order in which it happens. */
export interface RaceEvents {
  /** A course stands ready to rise out of the sea, with all six on it. */
  built: [];
  /** The player has tapped to start. */
  tapped: [];
  started: [];
  /** A tick of the player's runner, before the start and during the race. */
  moved: [];
  /** What the player does on the way. */
  boosted: [];
  jumped: [];
  landed: [];
  /** Into soft puffs, which take his boost. */
  sank: [];
  splashed: [];
  /** The player's place has changed. */
  place: [now: number, before: number];
  /** The player has crossed the line. */
  crossedLine: [];
  /** Confetti for the player, behind the line and after the result. */
  celebrated: [];
  /** A tick of the player's runner behind the line. */
  ranOut: [];
  /** The player has come in and stands. */
  cameIn: [];
  /** The race is over, and nothing was paid yet. */
  finished: [];
  /** Level, gold and prizes are the player's. */
  paid: [];
}

/**
 * The race that is on, as everybody sees it who takes part. It knows none of them: the runners, the
 * course and the referee change it and tell what happens; screens, sounds and reports listen.
 */
class Race extends Dispatcher<RaceEvents> {
  state = LevelState.Initing;
  kind: LevelKind = CLASSIC;
  /** The player's place, 1 to 6. */
  place = 1;
  /** How much of the course lies behind the player, from 0 to 1. */
  way = 0;
  /** What the last daily race has added to the percent of its challenge. */
  percentWon = 0;

  get isOn(): boolean {
    return this.state === LevelState.Playing;
  }

  get isDaily(): boolean {
    return this.kind === DAILY;
  }
}

export const race = new Race();
