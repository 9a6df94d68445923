import type { Object3D } from 'three';
import { FREE_POLISHES } from '../tables/choices.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';

// What a new player has, and how a level begins.

/** The first tool of each kind. */
export const freshTools = (): Record<number, number[]> =>
  Object.fromEntries(
    Object.entries(GameTables.ToolType).map(([kind, { length }]) => [
      kind,
      Array.from({ length }, (_, at) => (at === 0 ? ToolState.inUse : ToolState.locked)),
    ]),
  );

/** For the steps that let choose: 1 for each choice that is free, which at first are some polishes. */
export const freshChoices = (): Record<number, number[]> =>
  Object.fromEntries(
    Object.entries(GameTables.choices).map(([step, length]) => {
      const free = Number(step) === GameTables.State_Swear ? FREE_POLISHES : 0;
      return [step, Array.from({ length }, (_, at) => (at < free ? 1 : 0))];
    }),
  );

/** How each level begins, whatever the one before has left. */
export const freshLevel = () => ({
  /** The first step of the level stands on the table. */
  bLoadEnd: false,
  bStart: false,
  bGameWin: false,
  /** The last nail is done: the level is won, and can't be given up any more. */
  isOver: false,
  /** The step that is played (`GameTables`), its number from 1, and how many there are. */
  nGameState: 1,
  nStateSteps: 1,
  nStateLen: 1,
  /** How far the step is, from 1 (`phases.ts`). */
  nSteps: 1,
  /** From 0. */
  sNailShape: 0,
  /** Fingers that are worked on, and which of them is now, from 1. */
  nDrawLen: 0,
  nCurFinger: 1,
  /** Points for what the customer wished. */
  taskScore: 0,
  /** Steps in which she got something else, by their numbers from 1. */
  missedSteps: [] as number[],
  /** What she got and was as happy with, by the numbers of such steps. */
  otherGifts: {} as Record<number, number>,
  /** She is still coming in: the level can't be given up yet. */
  bPlayerMove: true,
  bAdtoEnd: false,
  /** The level is played on trial. */
  bTryUse: false,
  /** A trial was accepted and has not begun yet. */
  bTry: false,

  // What has been chosen: in the list and as polish from 0, the others from 1.
  nLookSelect: 0,
  nSweared: 0,
  nSelectDraw: 1,
  nSelectPaper: 1,
  nSelectBeauty: 1,

  // The finger and the tool under it.
  bMouseMoving: false,
  curTool: undefined as Object3D | undefined,
  bParticling: false,
  bPlayingAni: false,
  /** The picture or sticker is done. */
  bDrawed: false,
  /** The hint to drag has been heeded. */
  bShowSlider: false,

  /** The kind of tools with which the shop opens. */
  nShopTab: 1,
});
