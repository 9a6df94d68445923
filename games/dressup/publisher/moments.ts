import { gSdk } from '../../../common/adapter/Platform.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { EventManager } from '../events/EventManager.ts';
import { UIManager } from '../screens/UIManager.ts';
import { ADConfig } from './config/ADConfig.ts';
import { DataModule } from './config/DataModule.ts';
import { openMoreGames } from './lists/openMoreGames.ts';
import { SceneManager } from './lists/SceneManager.ts';
import { NATIVE_CARD } from './nativeCard.ts';
import { openUnasked } from './openUnasked.ts';

/** Told on the stage when one of these screens closes: whoever opened it goes on. */
export const FULL_SCREEN_AD_CLOSE = 'FULL_SCREEN_AD_CLOSE';
export const QQ_ENERGY_CLOSE = 'QQ_ENERGY_CLOSE';

/** Opens a screen and waits until it has closed. One that doesn't come keeps nobody. */
async function visit(open: Promise<boolean>, closes: string): Promise<true> {
  let leave = () => {};
  const closed = new Promise<void>((done) => {
    leave = done;
  });
  stage.once(closes, leave);
  if (await open) await closed;
  else stage.off(closes, leave);
  return true;
}

const visitGames = (scene: string) => visit(SceneManager.inst.openScene(scene), FULL_SCREEN_AD_CLOSE);

/** Shows an ad on a card of the game's own, if the host has one; answers when it has closed. */
async function showCard(iswin: boolean): Promise<true> {
  if (!gSdk.sdk.getNativeData()) return true;
  await new Promise<void>((done) => {
    void openUnasked(NATIVE_CARD, { closeCallbackHandler: done, iswin }).then((isOpen) => isOpen || done());
  });
  return true;
}

const askForAd = () => EventManager.getIns().emit('EVENT_SHOW_NATIVE');

/** What may come at which moment. Each answers when it is over: whether the game goes on itself. */
export const moments = {
  /** A level begins. */
  async start(): Promise<boolean> {
    const mayCharge = gSdk.isQQ && DataModule.Ins.energyCanShow();
    return !mayCharge || visit(openUnasked(UIManager.Energy), QQ_ENERGY_CLOSE);
  },

  /** The photo has been seen, and the result comes next. */
  async photo(): Promise<boolean> {
    if (gSdk.isWX && ADConfig.isBeforeGameAccount()) return visitGames(UIManager.SCREENAD);
    // The chest leads to the result by itself.
    if ((gSdk.isQQ || gSdk.isTT) && DataModule.Ins.boxCanShow()) return !(await openUnasked(UIManager.BOXAD));
    return true;
  },

  /** The result has been paid. */
  async paid(isWon: boolean): Promise<boolean> {
    if (gSdk.isWX && ADConfig.isAfterGameAccount()) return visitGames(UIManager.FULLAD1);
    if (gSdk.isOP && DataModule.Ins.qx_click_award_num()) return showCard(isWon);
    if (gSdk.isVV && DataModule.Ins.qx_native_limit()) askForAd();
    return true;
  },

  /** The shop has been left. */
  async shop(): Promise<boolean> {
    if (gSdk.isVV) askForAd();
    return true;
  },
};
export type Moment = keyof typeof moments;

export const showMore = () => SceneManager.inst.openScene(UIManager.FULLAD1);

/** Shows other games in the way that each host has for them. Pledged. */
export function onClickMoreGame(): void {
  if (gSdk.isTT) openMoreGames(DataModule.Ins.getGameList(false));
  else if (gSdk.isQQ) gSdk.sdk.showAppBoxAd();
  else if (gSdk.isWX) void SceneManager.inst.openScene(UIManager.FLOATAD);
  else void UIManager.open(UIManager.MOREGAME);
}
