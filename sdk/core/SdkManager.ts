import * as ads from '../ads/facade.ts';
import { SdkRecommend } from '../ads/moreGames/SdkRecommend.ts';
import * as adRequests from './adRequests.ts';
import * as hall from './hall/link.ts';
import { showH5ReturnBtn } from './hall/ReturnButton.ts';
import * as shellValues from './host/shellValues.ts';
import { hostAdsOff } from './hostAdsOff.ts';
import * as identity from './identity.ts';
import { logInfo } from './log.ts';
import * as moreGames from './moreGames.ts';
import { setOnlineData, showLaunchVideo } from './online/apply.ts';
import { setOnlineDataGameConfig } from './online/gameConfig.ts';
import { showAge, showAgeCheck } from './panels/age.ts';
import {
  showUserAgreementCheck,
  showUserAgreementSp,
  showUserAgreementWithNode,
} from './panels/documentButtons.ts';
import { AddPricyView } from './panels/openDocument.ts';
import { showFastISBN } from './panels/RegistrationFooter.ts';
import { DotManager } from './report/DotManager.ts';
import * as reports from './report/facade.ts';
import * as hostServices from './services/host.ts';
import * as recording from './services/recording.ts';
import * as resources from './services/resources.ts';
import * as shortcut from './services/shortcut.ts';
import * as stageTools from './services/stageTools.ts';
import { getQueryGameCustom } from './spots/launchQuery.ts';
import { initGe } from './start/analytics.ts';
import * as compliance from './start/compliance.ts';
import { _initPlatformSdk, initPlatform } from './start/hostData.ts';
import { _parsePlatform } from './start/hosts.ts';
import { init } from './start/init.ts';
import * as testerPanels from './start/panels.ts';
import { testMode } from './start/testMode.ts';
import { state } from './state.ts';
import { SdkCache } from './store/SdkCache.ts';
import type { TavoSdk } from './TavoSdk.ts';
import { showToastDefault } from './toast.ts';
import { SdkEvent } from './tools/SdkEvent.ts';
import { getUserType } from './user/type.ts';
import * as widgets from './widgets.ts';

/**
 * The SDK's facade: all that it knows, and all that it can do. `init` publishes it as the page global
 * `tavoSdk`. Games use what `TavoSdk` lists; hosts' adapters and ads also use the rest.
 */
export const SdkManager = Object.assign(state, {
  init,
  _parsePlatform,
  _initPlatformSdk,
  initPlatform,
  initGe,
  testMode,
  logInfo,
  showToastDefault,
  SdkCache,
  DotManager,
  Event: SdkEvent,
  Recom: SdkRecommend,
  ...identity,
  getUserType,
  getQueryGameCustom,
  ...adRequests,
  ...ads,
  ...widgets,
  ...moreGames,
  ...reports,
  ...hall,
  showH5ReturnBtn,
  ...hostServices,
  ...shortcut,
  ...recording,
  ...resources,
  ...stageTools,
  ...testerPanels,
  ...compliance,
  showAge,
  showAgeCheck,
  showFastISBN,
  AddPricyView,
  showUserAgreementCheck,
  showUserAgreementSp,
  showUserAgreementWithNode,
  setOnlineData,
  setOnlineDataGameConfig,
  showLaunchVideo,
  ...shellValues,
  ...hostAdsOff,
}) satisfies TavoSdk;
