import { LevelState } from '../race/LevelState.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { PUiPanel_Name } from './names.ts';
import { SCREENS } from './screens.ts';
import { UiManager } from './UiManager.ts';

const { Panel_MainMenu, Panel_Store, Panel_End_mode1, Panel_End_mode2 } = PUiPanel_Name;

/** Lets the screens follow the race. */
export function showRace(): void {
  const screens = UiManager.instance();
  screens.classes = SCREENS;
  race.on('built', screens, () => {
    screens.OpenUi(Panel_MainMenu);
    screens.GetPanel(Panel_MainMenu)?.SetLevelId(Global.level + 1);
  });
  race.on('tapped', screens, () => screens.GetPanel(Panel_MainMenu)?.startPlay());
  race.on('started', screens, () => screens.GetPanel(Panel_MainMenu)?.Closestudy());
  race.on('moved', screens, () => {
    screens.GetPanel(Panel_MainMenu)?.updataUi(Global.player.owner.position);
    if (race.state === LevelState.Shopint) screens.GetPanel(Panel_Store)?.updataUi();
  });
  race.on('ranOut', screens, () => screens.GetPanel(Panel_End_mode2)?.updataUi());
  race.on('finished', screens, () => {
    if (!race.isDaily) screens.CloseUi(Panel_MainMenu);
    screens.OpenUi(race.isDaily ? Panel_End_mode2 : Panel_End_mode1);
  });
  race.on('paid', screens, () => race.isDaily && screens.CloseUi(Panel_MainMenu));
}
