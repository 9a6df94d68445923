// The nail salon on hosts that show it by themselves. Inside the app its ads come through the SDK, and nothing of this
// is read: it is pledged to them. Ids and addresses are placeholders of the right form.
import * as dressup from './dressup.ts';

const zeros = (length: number) => '0'.repeat(length);

/** Where players log in when the first place doesn't answer. */
const spare = { serviceBackupUrl: 'https://login-spare.example.com/api/login' };

/** Places for the host's own cards, in shares of the screen. */
const customAdStyle = [0, 0.1, 0.2, 0.3, 0.5, 0.6, 0.7, 0.8].map((top) => ({ left: 0, top }));

export const wxCfg = {
  ...dressup.wxCfg,
  ...spare,
  customIds: [`adunit-${zeros(15)}`],
  CustomAdId: [`adunit-${zeros(15)}`],
  GamePortalId: zeros(16),
  customAdStyle,
};

export const qqCfg = { ...dressup.qqCfg, ...spare };
export const ttCfg = { ...dressup.ttCfg, ...spare };
export const oppoCfg = { ...dressup.oppoCfg, ...spare };
export const vivoCfg = {
  ...dressup.vivoCfg,
  ...spare,
  boxBanner: zeros(32),
  boxPortal: zeros(32),
  portalImage: 'https://images.example.com/more-games.png',
};
export const baiduCfg = { ...dressup.baiduCfg, ...spare };

const { style, usePromise, destroyInstl, adIntervals, error_count } = dressup.oppoCfg;
const host = { version: '1.0', usePromise, destroyInstl, adIntervals, error_count, style, ...spare };

export const ksCfg = {
  ...host,
  appid: zeros(18),
  serviceUrl: 'https://login.example.com/api/login/kuaishou',
  bannerIds: [],
  VideoId: [zeros(16)],
  InterstitialId: [zeros(16)],
};

export const hwCfg = {
  ...host,
  appid: zeros(9),
  serviceUrl: 'https://login.example.com/api/login/huawei',
  bannerIds: [zeros(10)],
  VideoId: [zeros(10)],
  InterstitialId: [zeros(10)],
};
