import { getOpenIdUuid, getOpenid, getQGameId, getUserTag, getVersion } from '../identity.ts';
import { state } from '../state.ts';

type Headers = Record<string, string>;

/** Two hosts have another name on the servers. */
const CHANNELS: Record<string, string> = { ios: 'appstore', alipay: 'zhifubao' };

export function channel(): string {
  return CHANNELS[state.sdk.ptName] ?? state.sdk.ptName;
}

/** What the servers want to know of the phone. */
export function deviceRecord(extra: object = {}): Record<string, unknown> {
  const { platformVersionCode, system, model, networkType = '' } = state._sysInfo;
  return {
    sdkVersion: state.sdkVersion,
    platformVersion: platformVersionCode,
    androidVersion: system,
    model,
    networkType,
    ...extra,
  };
}

/** Headers of what goes through the host's adapter. `progress` is sent along with the device record. */
export function adapterHeaders(device = false, progress?: number): Headers {
  const headers: Headers = {
    'Cache-Control': 'no-cache',
    'Content-Type': 'application/json;charset=utf-8',
    channel: channel(),
    platform: String(state.sdk.ptType),
    versionCode: String(getVersion()),
    language: 'zh',
    country: 'cn',
    umid: getQGameId(),
    uuid: getOpenIdUuid(),
    userTag: getUserTag(),
    openid: getOpenid(),
  };
  if (device || progress) headers.device = JSON.stringify(deviceRecord(progress ? { progress } : {}));
  return headers;
}

/** Headers of the adapter's general request. */
export function requestHeaders(): Headers {
  return {
    'Cache-Control': 'no-cache',
    'Content-Type': 'application/json; charset=utf-8',
    channel: channel(),
    platform: String(state.sdk.ptType),
    umid: getQGameId(),
    uuid: getOpenIdUuid(),
    openid: getOpenid(),
    device: JSON.stringify(deviceRecord()),
    versionCode: String(getVersion()),
    language: 'zh',
    userTag: getUserTag(),
  };
}

/** Headers of the SDK's own messages to the log server. */
export function commonHeaders(extra: Headers = {}): Headers {
  return {
    'Content-type': 'application/json; charset=utf-8',
    channel: channel(),
    platform: String(state.sdk.ptType),
    umid: getQGameId(),
    uuid: getOpenIdUuid(),
    ...extra,
  };
}
