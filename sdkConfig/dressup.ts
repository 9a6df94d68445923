// The dress-up game on hosts that show it by themselves. Inside the app its ads come through the SDK, and nothing of
// this is read: it is pledged to them. Ids and addresses are placeholders of the right form.

export const bAdsUse = true;

const zeros = (length: number) => '0'.repeat(length);
const login = (host: string) => `https://login.example.com/api/login/${host}`;
const ids = (...lengths: number[]) => lengths.map(zeros);

/** What players share on hosts. */
export const ShareCfg = {
  name: '换装工坊',
  title: '快来帮我挑一套！',
  desc: '换装工坊：选衣服、染颜色、画花纹，晒出你的搭配',
  templateId: zeros(18),
  imageUrl: 'https://images.example.com/dressup.png',
  imageUrlId: zeros(24),
};

/** How ads are asked for. Intervals are seconds. */
const ads = { usePromise: false, destroyInstl: true, adIntervals: 60, error_count: 5 };
/** Where a banner stands. A width up to 1 is a share of the screen's. */
const style = { top: 0, isCenter: true, left: 100, mp: 1, width: 1, height: 100 };

export const wxCfg = {
  version: '1.6',
  appid: `wx${zeros(9)}`,
  serviceUrl: login('weixin'),
  bannerIds: [`adunit-${zeros(14)}`, `adunit-${zeros(15)}`],
  VideoId: [`adunit-${zeros(14)}`, `adunit-${zeros(15)}`],
  InterstitialId: [`adunit-${zeros(15)}`],
  GridId: [`adunit-${zeros(15)}`],
  ...ads,
  usePromise: true,
  adIntervals: 30,
  style: { ...style, width: 0.8 },
  gridStyle: { mp: 1, width: 1, height: 100, top: 0 },
};

export const qqCfg = {
  version: '1.8',
  appid: zeros(10),
  serviceUrl: login('qq'),
  bannerIds: ids(32),
  VideoId: ids(32),
  InterstitialId: ids(32),
  appBoxId: zeros(32),
  BlockId: zeros(32),
  ...ads,
  style: { ...style, width: 350, height: 84.5 },
};

export const ttCfg = {
  version: '2.0',
  appid: `tt${zeros(16)}`,
  serviceUrl: login('toutiao'),
  bannerIds: ids(16),
  VideoId: ids(16),
  InterstitialId: ids(16),
  ...ads,
  usePromise: true,
  style: { ...style, width: 0.8 },
};

export const oppoCfg = {
  version: '1.7',
  appid: zeros(8),
  serviceUrl: login('oppo'),
  bannerIds: ids(6),
  VideoId: ids(6),
  InterstitialId: [''],
  nativeIds: ids(6, 6),
  ...ads,
  style,
};

export const vivoCfg = {
  version: '1.5',
  appid: zeros(9),
  serviceUrl: login('vivo'),
  bannerIds: ids(32),
  VideoId: ids(32),
  InterstitialId: [''],
  nativeIds: ids(32, 32, 32),
  ...ads,
  style,
};

export const baiduCfg = {
  version: '1.0',
  appid: zeros(8),
  // Players of both hosts log in at the same place.
  serviceUrl: login('vivo'),
  isUseQX: false,
  bannerIds: ids(7),
  VideoId: ids(7),
  InterstitialId: [''],
  nativeIds: ids(7, 7, 7),
  ...ads,
  style,
};
