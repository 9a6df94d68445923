import { PlatformFlags } from '../constants.ts';
import { within } from '../hall/within.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { nativeIsOpenString } from '../host/shellValues.ts';
import { isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import { SdkNetUtils } from '../net/SdkNetUtils.ts';
import { testMode } from '../start/testMode.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { setOnlineData } from './apply.ts';
import { isRecord, type OnlineRecord, parseRecord } from './record.ts';

/** The server's answer: the record, and for how many seconds it needs no other. */
interface Answer {
  sp?: number;
  data?: OnlineRecord;
}

const RETRY_MS = 10_000;
const ANSWER_MS = 5000;
const GLOBAL_CHANNELS = ['googleplay', 'huawei_int'];

/** Fetches the online record for a game on a foreign host, and puts it or the last known one into force. */
export async function fetchRecordFromServer(): Promise<void> {
  const now = state.second;
  const last = SdkCache.getItem(SdkCache.ONLINE_TIME, 0);
  const spacing = SdkCache.getItem(SdkCache.ONLINE_SP, 0);
  if (now > last && now - last < spacing) {
    const stored = storedRecord();
    if (stored) setOnlineData(stored);
    logInfo('登陆失败', now, last, spacing);
    return again();
  }
  logInfo('登陆中');
  if (!isPlatform(PlatformFlags.android) && !isPlatform(PlatformFlags.web)) {
    take(await askServer(), now);
  }
  if (!state.onlineData) setOnlineData();
  adjustToShell();
}

function again(): void {
  setTimeout(() => {
    logInfo('重试 获取广告配置');
    void fetchRecordFromServer();
  }, RETRY_MS);
}

/** The answer as text; none when the server refuses or keeps silent. */
function askServer(): Promise<string | undefined> {
  const answer = new Promise<string>((resolve) => {
    SdkNetUtils.setDataForHttpGet(SdkNetUtils.getLoginUrl(), resolve);
  });
  return within(ANSWER_MS, answer);
}

function take(text: string | undefined, now: number): void {
  const answer = parseRecord<Answer>(text);
  if (!answer) {
    if (text) logInfo('error initOnlineData', text);
    again();
    return;
  }
  if (answer.sp) SdkCache.setItem(SdkCache.ONLINE_SP, answer.sp);
  if (isRecord(answer.data)) setOnlineData(choose(answer.data));
  SdkCache.setItem(SdkCache.ONLINE_TIME, now);
}

/** A record without a version of its own keeps the stored one in force. */
function choose(record: OnlineRecord): OnlineRecord {
  if (record.gameDataVersion) {
    SdkCache.setItem(SdkCache.ONLINE_DATA, JSON.stringify(record));
    SdkCache.setItem(SdkCache.ONLINE_VERSION, record.gameDataVersion);
    return record;
  }
  const stored = storedRecord();
  if (stored) logInfo('========使用本地存档数据, ', JSON.stringify(stored));
  return stored ?? record;
}

/** The last record of the server that had a version of its own. */
function storedRecord(): OnlineRecord | undefined {
  return parseRecord(SdkCache.getItem(SdkCache.ONLINE_DATA, ''));
}

/** In a native engine shell, the shell has the last word on compliance. */
function adjustToShell(): void {
  if (state.isPure) {
    Object.assign(state, { protocol_display: false, isProtocol: 1, isVerified: false, ageAppropriate: 0 });
  }
  if (isPlatform(PlatformFlags.android)) adjustToAndroid();
  if (isPlatform(PlatformFlags.ios)) {
    Object.assign(state, { protocol_display: true, isProtocol: 0, isVerified: true });
  }
  SdkCache.setItem(undefined, state.isVerified, 'morvik_isVerified');
}

function adjustToAndroid(): void {
  const channel = String(nativeIsOpenString('channel'));
  Object.assign(state, {
    isProtocol: 1,
    isVerified: false,
    protocol_display: !GLOBAL_CHANNELS.includes(channel),
  });
  if (channel === 'android_test') testMode();
  const text = SdkNativeUtils.callStaticMethod('com/util/JniUtil', 'getLoginData');
  if (!text) return;
  const record = parseRecord<Answer>(String(text))?.data;
  if (record) setOnlineData(record);
  else SdkNativeUtils.JSLog('dataJs parce error');
}
