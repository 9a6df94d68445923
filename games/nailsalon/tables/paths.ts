import { GameTables } from './GameTables.ts';
import type { LevelRecord } from './LevelRecord.ts';

/** The screens by their files. */
export const ScenePaths = {
  LoadSceneView: 'gameUI/LoadSceneView.scene',
  GameStartView: 'gameUI/GameStartView.scene',
  ShopView: 'commonUI/ShopDialog.scene',
  TryUseView: 'commonUI/TryUseDialog.scene',
  ShowOffView: 'gameUI/ShowOffView.scene',
  UnlockView: 'commonUI/UnlockNewDialog.scene',
  ResultView: 'gameUI/ResultView.scene',
  MainLayer: 'gameUI/MainLayer.json',
  SettingView: 'gameUI/SettingView.scene',
  UISign: 'commonUI/UISign.scene',
} as const;

/** From where the main menu is opened. */
export const SceneFrom = {
  load_scene: 'load_scene',
  result_scene: 'result_scene',
  shop_scene: 'shop_scene',
} as const;

export const Scene3DPaths = { game: 'Unity/EngineScene_GameScene/Conventional/GameScene3.ls' } as const;

/** Pinyin: zhuangshi are ornaments. */
export const Prefab3DPaths = {
  zhuangshi: 'Unity/EngineScene_PlayerMode/EngineScene_ZhuangshiMode/Conventional/zhuangshi.lh',
} as const;

/** The picture of a choice, or of a level (step 1), as lists and bubbles show it. */
export const itemPicture = (step: number, item: number): string =>
  `res/image/item/${step}${step === 1 ? '-' : '_'}${item}.png`;

/** A choice as it comes onto the nails of this level: its stickers all have the same colours. */
export function choicePicture(
  step: number,
  item: number,
  { targetPng }: Pick<LevelRecord, 'targetPng'>,
): string {
  const colours = step === GameTables.State_Draw2 && /\d+(?=\.png$)/.exec(targetPng ?? '');
  return colours ? `res/image/item/${step}_${item}-${colours[0]}.png` : itemPicture(step, item);
}

/** Texts by their paths, all JSON. */
export const TEXT_PACK = 'lmatfile.json';
/** The length of an index in four bytes, the index as JSON, and after it the files. */
export const BINARY_PACK = 'lmlanifile.bin';

/** The salon's scene shows it. */
export const HAND = 'Unity/EngineScene_GameScene/Conventional/hand.lh';
export const CUSTOMERS = 'Unity/EngineScene_PlayerMode/Conventional/player.lh';

/** What a step puts on the table. Those for single fingers share one file. */
export const stepFile = (step: number): string =>
  `Unity/EngineScene_LevelMode/Conventional/LvNode${Math.min(step, 4)}.lh`;
export const STEP_FILES = [1, 2, 3, 4].map(stepFile);
