import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { ScopeArrow } from '../roster/arrows.ts';

/** The display over a battle, as far as the battle sets or reads it. */
export interface BattleHud {
  /** What is seen round the lens while the scope is up; its children are placed in it. */
  readonly miaoRoot: Node2D;
  /** Ring of the scope. Its place is the middle of the lens. */
  readonly miaoZhunJing: Node2D;
  /** Crosshair. Its place on the stage is what a shot goes for. */
  readonly zhunXing: Node2D;
  /** The player's health, and the part of it that is filled. */
  readonly xtRoot: Node2D;
  readonly xtMask: Node2D;
  /** The third hand of the tutorial, which pulses. */
  readonly zhiyin3: Node2D;
  /** Set while the scope fades out; whoever clears it lets it fade anew. */
  songKaiTween: unknown;

  /** The battle was touched: the first times, that begins it. */
  gameStartAction(): void;
  /** The layer that asks the player to begin. */
  showReadyUI(on: boolean): void;
  /** Fire button and crosshair. */
  foreverUiShow(on: boolean): void;
  showLevelUI(on: boolean): void;
  /** The player's health. */
  xtShow(on: boolean): void;
  showGameGoldUI(on: boolean): void;
  /** Buttons that are there only before the level begins. */
  kaishiyouxiqian(on: boolean): void;
  zhiyinshou1(on: boolean): void;
  zhiyinshou2(on: boolean): void;
  /** Nothing hits the player while his scope is down. */
  showCoverHint(on: boolean): void;
  fireButUiShow(on: boolean): void;
  zhunXingUiShow(on: boolean): void;
  reloadRootShow(on: boolean): void;
  /** How much of the reload is done, from 0 to 1. */
  reloadRootValue(share: number): void;
  /** The gun has its shells again, and can be fired. */
  loaded(): void;
  /** Lets the fire button wiggle. */
  animBut(): void;
  uiUpdate(): void;

  /** An arrow at the rim of the lens, for an enemy outside it. */
  createArrow(): ScopeArrow;
  /** Enemies left, and how many there were. */
  npcNumUi(left: number, total: number): void;
  /** Shells left, on the scope. */
  addZidan(count: number): void;
  /** Flashes one of the four marks that say where a hit came from. */
  hitUi(index: number): void;
  /** The player's tank goes down. Nothing can be pressed until he has seen it. */
  seeDefeat(): void;
  /** The scope comes up. */
  miaoZhunAnXia(): void;
  /** The scope goes down. */
  miaoZhunLiKai(): void;
}
