/*
 * Ties each screen name to its class, once as a value and once as a type. The check on `SCREENS`
 * keeps every key a known name and every class buildable without arguments, while `Screens` is
 * derived from that object, so a class added there gets its type by itself.
 */
import { Panel_MainMenu } from './menu/Panel_MainMenu.ts';
import { Panel_SpeedUpView } from './menu/Panel_SpeedUpView.ts';
import type { PUiPanel_Name } from './names.ts';
import { Panel_Juhe, Panel_Kaiping, Panel_sdk, Panel_WXchaping } from './older/moreGames.ts';
import { Panel_Countdown, Panel_Gameplay, Panel_Settlement } from './older/race.ts';
import type { Panel_ParentClass } from './Panel_ParentClass.ts';
import { Panel_set } from './Panel_set.ts';
import { Panel_End_mode1 } from './result/Panel_End_mode1.ts';
import { Panel_End_mode2 } from './result/Panel_End_mode2.ts';
import { Panel_Store } from './shop/Panel_Store.ts';

/** The class of each screen. Three names have none. */
export const SCREENS = {
  Panel_MainMenu,
  Panel_SpeedUpView,
  Panel_set,
  Panel_Store,
  Panel_End_mode1,
  Panel_End_mode2,
  Panel_Countdown,
  Panel_Gameplay,
  Panel_Settlement,
  Panel_Juhe,
  Panel_sdk,
  Panel_Kaiping,
  Panel_WXchaping,
} satisfies Partial<Record<PUiPanel_Name, new () => Panel_ParentClass>>;

type Made = typeof SCREENS;

/** What each name opens. */
export type Screens = {
  /**
   * The template turns an enum member into the plain string it holds, which is how `SCREENS` is
   * keyed. A name without a class becomes `never`.
   */
  [Name in PUiPanel_Name]: `${Name}` extends keyof Made ? InstanceType<Made[`${Name}`]> : never;
};
