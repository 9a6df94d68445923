// The scripts that the game's files name. Importing them makes them known.
import '../screens/Breathe.ts';
import '../screens/GameStartView.ts';
import '../screens/GoldSp.ts';
import '../screens/MainLayer.ts';
import '../screens/SettingView.ts';
import '../screens/ShopDialog.ts';
import '../screens/ShowOffView.ts';
import '../screens/TryUseDialog.ts';
import '../screens/UISign.ts';
import '../screens/UnlockNewDialog.ts';
import './LoadSceneView.ts';
import { registerViews } from '../../../common/screens/registerViews.ts';
import { registerLater } from '../../../engine/script/later.ts';
import { ScenePaths } from '../tables/paths.ts';

/**
 * Makes known what is fetched only when a layout names it: the older result, and each screen as a part of another
 * one, under names such as "ui.commonUI.ShopDialogUI".
 */
export function registerScreens(): void {
  registerLater({
    'script/core/ResultView': async () => (await import('../screens/ResultView.ts')).ResultView,
  });
  const nameOf = (file: string) => file.replace('/', '.').replace(/\.\w+$/, 'UI');
  registerViews(Object.fromEntries(Object.values(ScenePaths).map((file) => [nameOf(file), file])));
}
