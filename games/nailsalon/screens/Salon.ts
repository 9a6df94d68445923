import type { PointData } from 'pixi.js';
import type { World } from '../../../engine/world/World.ts';
import type { Hud } from '../steps/Hud.ts';

/** A pen or a sticker that follows the finger, by units of the stage. */
interface Painter {
  onMouseMove2(dx: number, dy: number): void;
}

/** What the screens ask of the salon that they lie over. */
export interface Salon {
  /** The panel of the level that runs. */
  mainLayer: Hud | undefined;
  /** The painters of the nail that is worked on. */
  readonly drawColor: Painter | undefined;
  readonly drawPaper: Painter | undefined;

  /** Opens the loading screen. */
  initScene(): void;
  /** Everything is loaded: the salon comes onto the stage, and the menu opens. */
  onLoadedComplete(scene: World): void;
  /** Opens the panel and begins the level. */
  initMainLayer(): void;
  /** Takes the record of the level that is due; on trial it is `nTryuseScene`'s, otherwise the menu opens, too. */
  reStartGame(): void;
  /** Builds the step that is due anew. With `bTry` it then opens the panel itself. */
  loadGameState(): void;

  // A finger on the level's panel.
  onTouchDown(finger: PointData): void;
  /** Answers whether the tool has come to the finger: from there they go on together. */
  onTouchMove(finger: PointData): boolean;
  onMouseUp(): void;

  // What has been chosen comes onto the nail: polish, picture, sticker, ornament.
  changeSwearTexture(): void;
  changeDrawT(): void;
  changePaperT(): void;
  changeBeauty(): void;

  // The shop's turntable instead of the salon, what stands on it, and its next small turn.
  changeCam(isShop: boolean): void;
  changeShopTool(kind: number, tool: number): void;
  shopRotY(): void;

  /** Ends the panel and what the level has built. */
  GameFinish(): void;
  removeNode(): void;
  /** Goes on to the next customer, or to the same one again. */
  nextGame(isWon: boolean): void;
}

let behind: Salon | undefined;

/** Says which salon the screens lie over. */
export function setSalon(salon: Salon): void {
  behind = salon;
}

export function theSalon(): Salon {
  if (!behind) throw new Error('The screens have no salon behind them');
  return behind;
}
