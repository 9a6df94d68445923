import { openChance } from '../../ads/videos/chanceVideo.ts';
import { type HostName, launchTime } from '../constants.ts';
import { bringReturnKey } from '../hall/ReturnButton.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { page } from '../page.ts';
import { profile, useProfile } from '../profile.ts';
import { state } from '../state.ts';
import type { StartOptions, TavoSdk } from '../TavoSdk.ts';
import { getActivateNum } from '../tools/visits.ts';
import { SdkUser } from '../user/SdkUser.ts';
import { initGe } from './analytics.ts';
import { initFirstYinSi } from './compliance.ts';
import { mountFolders } from './folders.ts';
import { connect } from './hostData.ts';
import { _parsePlatform, fetchAdapter, foreignHost } from './hosts.ts';
import { insist } from './insist.ts';
import { tellMissing } from './missing.ts';
import { initResUtil, initSdkRoot } from './panels.ts';
import { bringSettings, gameOf } from './settings.ts';
import { testMode } from './testMode.ts';

/** What is done, by its name, in this order. A step that fails is logged, and the next one runs. */
type Steps = Record<string, () => unknown>;

type Started = StartOptions & Required<Pick<StartOptions, 'game'>>;

/** Starts the SDK. The facade is there when the call returns; the rest goes on beside the game's loading. */
export async function init(given: StartOptions = {}): Promise<void> {
  if (state._inited) return console.error('SDK 已经初始化过了');
  state._inited = true;
  const options = { ...given, game: gameOf(given) };
  const begun = Date.now();
  const host = foreignHost();

  // Without files and network, so that the game goes on in the same frame.
  atOnce({
    'publish the facade': publish,
    'take the options': () => takeOptions(options, host, begun),
    'find its files': () => mountFolders(options),
    'connect to the host': () => connect(new (_parsePlatform(options))(), options),
    'help testers': () => state.isWeb && testMode(),
    'make room for panels': initSdkRoot,
    'remember the user': SdkUser.init,
    'let a level begin with a video again': openChance,
  });
  if (host) {
    state.connecting = inTurn({ 'connect to a foreign host': () => connectTo(host, options) });
    await state.connecting;
  }
  await inTurn({
    'ask for the way back to the hall': () => void bringReturnKey(),
    'log in': () => state.sdk.login(),
    'start the analytics kit': initGe,
    'load the tester panel': initResUtil,
    'fetch the online record': () => state.initOnlineData(),
  });
  state.costTime.sdkCost = Date.now() - begun;
  state.costTime.total = Date.now() - launchTime;
  tellMissing();
  await inTurn({
    'ask for consent': initFirstYinSi,
    'count the visit': () => getActivateNum(true),
  });
}

function atOnce(steps: Steps): void {
  for (const [name, step] of Object.entries(steps)) {
    try {
      step();
    } catch (error) {
      failed(name, error);
    }
  }
}

async function inTurn(steps: Steps): Promise<void> {
  // The game that has started the SDK goes on first.
  await undefined;
  for (const [name, step] of Object.entries(steps)) {
    try {
      await step();
    } catch (error) {
      failed(name, error);
    }
  }
}

function failed(step: string, error: unknown): void {
  console.error(`The SDK's start-up could not ${step}:`, error);
}

function publish(): void {
  // The facade is the state with the SDK's operations on it.
  page.tavoSdk = state as unknown as TavoSdk;
  page.tavoAd ??= {};
}

function takeOptions(options: Started, host: HostName | undefined, begun: number): void {
  useProfile(options.game);
  state.SDKVersionString = profile.version;
  state._launchTime = begun;
  state.costTime.sdkInit = begun - launchTime;
  // A shell of an unknown system shows no ads.
  state.isPure = options.isPure || (!host && SdkNativeUtils.isNative);
}

async function connectTo(host: HostName, options: Started): Promise<void> {
  const [Adapter, ads] = await Promise.all([
    insist(() => fetchAdapter(host)),
    insist(() => import('../../ads/hostAds/index.ts')),
    bringSettings(options.game, host),
  ]);
  Object.assign(state, ads);
  if (!Adapter) return;
  const wantsBanner = state.sdk.hasBanner;
  // It takes its ad units from the settings when it is made.
  connect(new Adapter(), options);
  if (wantsBanner) state.sdk.showBanner();
}
