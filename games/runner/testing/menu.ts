import { vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { storage } from '../../../engine/storage.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { GameController } from '../race/GameController.ts';
import { LevelState } from '../race/LevelState.ts';
import { onLoadShiyong } from '../save/chooseTryOut.ts';
import { Global } from '../save/Global.ts';
import { PUiPanel_Name } from '../screens/names.ts';
import { UiManager } from '../screens/UiManager.ts';
import { endVideos, pass } from './game.ts';

export const menus = UiManager.instance();

/** Goes to the menu over a new course, with that much gold; no video was watched for anything yet. */
export async function toMenu(gold = 0, level = 5): Promise<void> {
  for (const key of storage.keys()) if (/^(VideoNum|paid\.)/.test(key)) storage.remove(key);
  // The course is hidden behind the shop until somebody leaves it.
  menus.GetPanel(PUiPanel_Name.Panel_Store)?.MyClose();
  GameController.instance.GameOver();
  for (const name of Object.values(PUiPanel_Name)) menus.CloseUi(name);
  endVideos(VideoAdState.uncomplete);
  Global.clearSpeedUpProp();
  Object.assign(Global, { Gold: gold, level, mianfei: 0, paidRun: 0 });
  Global.saveScore();
  menus.OpenUi(PUiPanel_Name.Panel_MainMenu);
  menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!.btn_jingdianReal();
  onLoadShiyong();
  // Where a tap leads next may still be on its way: this course, today's daily one, or whoever is offered.
  await breathe();
  await vi.waitUntil(() => {
    pass(0.5);
    return GameController.levelState === LevelState.WaitPlay;
  });
  pass(1);
}

/** The race begins by itself, as soon as all who run have come. */
export const raceBegins = () =>
  vi.waitUntil(() => {
    pass(0.1);
    return GameController.levelState === LevelState.Playing;
  });
