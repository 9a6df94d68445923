// The scripts that the game's files name. Importing them makes them known.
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
