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
import { registerLater } from '../../../engine/script/later.ts';

registerLater({
  'script/core/ResultView': async () => (await import('../screens/ResultView.ts')).ResultView,
});
