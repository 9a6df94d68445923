/** What the testers' switches keep for the next visit. */
export const FAKE_ADS = 'sdk_debug_isFakeAd';
/** Review mode stays off, and the way to the menu open. */
export const SAVE_CONFIG = 'sdk_debug_saveConfig';
