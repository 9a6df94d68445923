import type { StatisticsHost } from './host.ts';

/** What records say of the phone, by the host's names for it. */
const FIELDS = {
  br: 'brand',
  md: 'model',
  pr: 'pixelRatio',
  sw: 'screenWidth',
  sh: 'screenHeight',
  ww: 'windowWidth',
  wh: 'windowHeight',
  lang: 'language',
  wv: 'version',
  sv: 'system',
  wvv: 'platform',
  fs: 'fontSizeSetting',
  wsdk: 'SDKVersion',
  bh: 'benchmarkLevel',
  bt: 'battery',
  wf: 'wifiSignal',
};
const MAY_BE_EMPTY = new Set(['br', 'bh', 'bt', 'wf']);

/** The phone as its host describes it; nothing when that fails. */
export function deviceFields(host: StatisticsHost): Record<string, unknown> {
  try {
    const info = host.getSystemInfoSync?.() ?? {};
    return Object.fromEntries(
      Object.entries(FIELDS).map(([field, name]) => [
        field,
        info[name] ?? (MAY_BE_EMPTY.has(field) ? '' : undefined),
      ]),
    );
  } catch {
    return {};
  }
}
