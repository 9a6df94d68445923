import { UserStore } from '../save/UserStore.ts';

// Where a game stands, for levels with a story. Battles only ask whether one is on. Pledged.

const PLOT = 20;
const READY = 30;
const RUN = 40;
const PAUSE = 50;

export function setGameState(state: number): void {
  UserStore.gameState = state;
}
export const gamePlotState = (): boolean => UserStore.gameState === PLOT;
export const gameReadyState = (): boolean => UserStore.gameState === READY;
export const gameRunState = (): boolean => UserStore.gameState === RUN;
export const gamePauseState = (): boolean => UserStore.gameState === PAUSE;
