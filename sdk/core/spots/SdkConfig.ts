import * as configs from './configs.ts';
import * as launchQuery from './launchQuery.ts';
import * as rule from './rule.ts';
import { SdkNativeConfig } from './SdkNativeConfig.ts';
import { spotSettings } from './settings.ts';

/** How often interstitials come: the settings, the rule, and what a launch query changes. Pledged. */
export const SdkConfig = Object.assign(spotSettings, rule, configs, launchQuery, {
  /** Puts the settings of native ads within reach. */
  init(): void {
    spotSettings.Native = SdkNativeConfig;
  },
});
