import { Node2D } from '../../../engine/flat/Node2D.ts';
import { PlatformFlags } from '../constants.ts';
import { within } from '../hall/within.ts';
import { isPlatform } from '../identity.ts';
import { LangManager } from '../language/LangManager.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { state } from '../state.ts';
import { showToastDefault } from '../toast.ts';
import { makePrefab } from './prefabs.ts';

type Place = Node2D | { node?: Node2D };

const ANSWER_MS = 10_000;

/** Hosts that can put the game on the phone's desktop. */
const SHORTCUT_HOSTS =
  PlatformFlags.tt + PlatformFlags.oppo + PlatformFlags.vivo + PlatformFlags.huawei + PlatformFlags.kuaishou;

export function addShortcutCheck(): boolean {
  return Boolean(page.tavoSdk) && !state.isPure && !state.isWebsub && LangManager.Ins.isZH;
}

/** Whether a place for the key that a screen file has made is to be filled. */
export function mayFillPlace(): boolean {
  if (profile.hidesShortcut) return Boolean(page.tavoSdk) && isPlatform(SHORTCUT_HOSTS);
  return addShortcutCheck();
}

export async function hasShortcutInstalled(): Promise<boolean> {
  if (state.canShowShortcut) return state.sdk.hasShortcutInstalled();
  logInfo('能否显示添加桌面canShowShortcut: ', state.canShowShortcut);
  return true;
}

/** Asks the host to put the game on the desktop. Unforced, it does so only now and then. */
export async function installShortcut(force = false): Promise<boolean> {
  if (!force) {
    if (!state._canAutoShortcut) {
      logInfo('桌面图标为到间隔时间');
      return false;
    }
    state._canAutoShortcut = false;
    logInfo('桌面图标延迟', state.shortcutSpace);
    setTimeout(() => {
      logInfo('桌面图标可用');
      state._canAutoShortcut = true;
    }, state.shortcutSpace * 1000);
  }
  await state.sdk.installShortcut();
  return state.sdk.hasShortcutInstalled();
}

/** Adds a key that puts the game on the desktop. Tells whether there is one now. */
export async function addInstallShortcut(place: Place): Promise<boolean> {
  const parent = place instanceof Node2D ? place : place.node;
  // Elsewhere the key could only fail.
  if (!parent || !isPlatform(SHORTCUT_HOSTS + PlatformFlags.web)) return false;
  await state.connecting;
  if ((await hasShortcutInstalled()) && !state.isTestMode) return false;
  const key = await makePrefab('sdkPref/sdk/Shortcut.json');
  if (!key) return false;
  key.onTap(null, async () => {
    // One question to the player at a time. A host that says nothing is asked again with the next tap.
    key.touch = 'none';
    const installed = await within(ANSWER_MS, installShortcut(true));
    if (installed) key.destroy();
    else if (installed === false) showToastDefault('---添加失败,请稍后再试---');
    key.touch = 'solid';
  });
  parent.addChild(key);
  return true;
}

/** Fills a place on a game's screen with the key, and hides the place if there is none. Nobody waits for it. */
export async function fastAddShortcutBtn(place: Node2D): Promise<void> {
  if (profile.hidesShortcut) {
    const offered = Boolean(page.tavoSdk) && isPlatform(SHORTCUT_HOSTS + PlatformFlags.web);
    if (offered) void fillPlace(place);
    else place.visible = false;
  } else if (addShortcutCheck()) void fillPlace(place);
}

/** Puts the key into a place that is to have one, and hides the place if none comes. */
export async function fillPlace(place: Node2D): Promise<void> {
  let isFilled = await addInstallShortcut(place);
  if (profile.hidesShortcut) {
    console.log('numChildren', place.childCount);
    isFilled = place.childCount > 0;
  }
  if (!isFilled) place.visible = false;
}

/** Asks the host to put the game among the often used ones. */
export async function installCommonUse(_force = false): Promise<boolean> {
  await state.sdk.installCommonUse();
  return state.sdk.hasCommonUseInstalled();
}
