import type { Dressed } from './index.ts';

/** What a level was worth, and how to claim it so many times. */
export interface Award {
  isWon: boolean;
  gold: number;
  leave(rate: number): void;
}

export function dressResult(_screen: Dressed, _award: Award): void {}
