import { breathe } from '../../../common/testing/breathe.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { REVIVE, TANK_ON_TRIAL } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import type { PanelName } from '../screens/names.ts';
import { nextBattle } from '../screens/nextBattle.ts';
import { UiHub } from '../screens/UiHub.ts';
import { endVideos, level, levelStands, opens, pass } from './game.ts';

export const kept = () => JSON.parse(storage.get('userData') ?? '{}');
export const gold = () => UserStore.getUserData('gold');

/** Opens a screen, and waits for one of its parts. */
export async function open(name: PanelName, part: string): Promise<void> {
  UiHub.ShowUIPanel(name, false);
  await opens(part);
}

/** Shuts all screens, and leads a new player to his first battle. */
export async function newBattle(): Promise<void> {
  endVideos(VideoAdState.uncomplete);
  // What a hurried finger of the test before has asked for would come over this one's battle.
  await breathe();
  for (const name of ['Push', 'Box', 'Win', 'Fail', 'Shop', 'PanelAddGold', 'Sign', 'set'])
    stage.child(name)?.destroy();
  UserStore.userData = {};
  for (const offer of [TANK_ON_TRIAL, REVIVE]) offer.use();
  UserStore.isShowSignIn = false;
  const before = level();
  nextBattle();
  await levelStands(before);
}

/** The fight begins. Answers where the fire button stands. */
export function beginFight() {
  level().gameStart();
  pass(0.5);
  return seen('fireBut')!.toStage({ x: 100, y: 100 });
}
