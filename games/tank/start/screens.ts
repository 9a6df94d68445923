// The scripts that the game's files name. Importing them makes them known.
import '../../../common/screens/GoldPill.ts';
import '../screens/hud/LensShade.ts';
import '../screens/PanelAddGold.ts';
import '../screens/PanelBaoXiang.ts';
import '../screens/PanelFail.ts';
import '../screens/PanelFirst.ts';
import '../screens/PanelGameRun.ts';
import '../screens/PanelPush.ts';
import '../screens/PanelShop.ts';
import '../screens/PanelSignIn.ts';
import '../screens/PanelWin.ts';
import '../screens/SettingUI.ts';
import '../world/index.ts';
