import type { Node2D } from '../../../engine/flat/Node2D.ts';

/** What the salon asks of the panel that lies over it while a level runs. `MainLayer` is one. */
export interface Hud {
  readonly owner: Node2D;
  /** Fills the list with the choices of the step that begins. */
  RefreshList(): void;
  showList(isShown: boolean): void;
  /** The bubble with the customer's wish. */
  updateTask(isShown: boolean): void;
  /** Shows bar and steps, with the bar empty as long as a step is to come; or hides them. */
  updateLvPoint(isShown?: boolean): void;
  /** Both in the bar's own units: `FULL_BAR` is full. */
  updateProgress(more: number): void;
  setProgress(width: number): void;
  /** The hand that shows how to hold a tool. */
  handUIMove(): void;
  hideHandUI(): void;
  /** The hints to drag, and to hold. */
  handSlip(isShown: boolean): void;
  handSlip1(isShown: boolean): void;
  /** The arrow that gives the level up. */
  showRetButton(isShown: boolean): void;
  destroy(): void;
}

export const FULL_BAR = 344;
