// The scripts that the game's files name. Importing them makes them known; the others come when they are needed.
import { registerViews } from '../../../common/screens/registerViews.ts';
import { registerLater } from '../../../engine/script/later.ts';
import '../publisher/laterScripts.ts';
import '../scene/MainScene.ts';
import '../screens/AdGetDiamond.ts';
import '../screens/GoldSp.ts';
import '../screens/MysteryDialog.ts';
import '../screens/PhotoDialog.ts';
import '../screens/ResultDialog.ts';
import '../screens/SettingDialog.ts';
import '../screens/Shake.ts';
import '../screens/ShopDialog.ts';
import '../screens/SignDialog.ts';
import '../screens/TryUseUI.ts';
import '../screens/UnlockDialog.ts';
import './LoadingScene.ts';
import { VIEWS } from './views.ts';

/** Makes known what only some hosts open, or nobody yet: each brings its script when it is needed. */
export function registerScreens(): void {
  registerViews(VIEWS);
  registerLater({
    'scene/GiftDialog': async () => (await import('../screens/GiftDialog.ts')).GiftDialog,
    'commonUI/TryUseDialog': async () => (await import('../screens/TryUseDialog.ts')).TryUseDialog,
    'commonUI/UnlockNewDialog': async () => (await import('../screens/UnlockNewDialog.ts')).UnlockNewDialog,
    'commonUI/prefab/AboutMove': async () => (await import('../screens/AboutMove.ts')).AboutMove,
  });
}
