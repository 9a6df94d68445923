import { ClipName } from './ClipName.ts';

/** What somebody does, for how many seconds, and what follows. */
export interface State {
  state: ClipName;
  time: number;
  nextState?: ClipName;
}

/** Until something happens to him. */
const FOR_GOOD = 1_000_000;

export const STANDS: readonly State[] = [
  { state: ClipName.idle, time: 1.1, nextState: ClipName.turn },
  { state: ClipName.turn, time: 2, nextState: ClipName.idle },
  { state: ClipName.takeTheShot, time: FOR_GOOD },
];

/** A friend who walks to and fro. */
export const STROLLS: readonly State[] = [
  { state: ClipName.idle, time: FOR_GOOD },
  { state: ClipName.run, time: FOR_GOOD },
  { state: ClipName.takeTheShot, time: FOR_GOOD },
];

export const SHOOTS: readonly State[] = [
  { state: ClipName.qIdle, time: 1.1, nextState: ClipName.qTurn },
  { state: ClipName.qTurn, time: 4 },
  { state: ClipName.attack, time: 1.1 },
  { state: ClipName.takeTheShot, time: FOR_GOOD },
];

export const COMES: readonly State[] = [
  { state: ClipName.idle, time: 1000 },
  { state: ClipName.run, time: 1000 },
  { state: ClipName.attack, time: 1000 },
];
