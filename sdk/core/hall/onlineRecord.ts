import { logInfo } from '../log.ts';
import { setOnlineData } from '../online/apply.ts';
import { isRecord, type OnlineRecord, parseRecord } from '../online/record.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { gameCustomEvents } from '../report/events.ts';
import { miss } from '../start/missing.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { within } from './within.ts';

/** What the phone knows of itself. */
interface HostHeader {
  /** The game's id for its online record. */
  umid?: string;
  uuid?: string;
  /** The kind of host, as the servers count them. */
  platform?: number | string;
}

const ANSWER_MS = 3000;

/** Asks the phone for the online record, and a few times more if it doesn't answer. */
export async function fetchRecordFromPhone(patience: { ReTrytimes: number }): Promise<void> {
  logInfo('h5-初始化在线数据');
  gameCustomEvents('open_ad');
  try {
    if (page.getHeader) takeHeader(await within(ANSWER_MS, page.getHeader()));
    await takeRecord();
  } catch (error) {
    logInfo('h5-获取在线参数失败: ', error);
    miss('an online record');
    if (patience.ReTrytimes === 0) return;
    patience.ReTrytimes--;
    setTimeout(() => {
      logInfo('重试 获取广告配置');
      void fetchRecordFromPhone(patience);
    }, profile.onlineRetryMs);
  }
}

function takeHeader(text: string | undefined): void {
  const header = parseRecord<HostHeader>(text);
  logInfo('h5-header: ', header ?? text);
  if (!header) return;
  page.oppoGetOnlineDataId = header.umid;
  if (header.uuid) SdkCache.setItem(SdkCache.OPENID_UUID, header.uuid);
  if (header.platform !== undefined) state.sdk.ptType = Number(header.platform);
}

async function takeRecord(): Promise<void> {
  let returned: unknown;
  const text = await within(
    ANSWER_MS,
    new Promise<string>((resolve, reject) => {
      if (!page.getLoginData) return reject(new Error('getLoginData'));
      // An answer that comes after the wait is taken all the same.
      returned = page.getLoginData((answer) => {
        logInfo('h5-获取在线参数: ', answer);
        try {
          if (answer) setOnlineData(recordIn(answer));
          resolve(answer);
        } catch (error) {
          reject(error);
        }
      });
    }),
  );
  if (!text || !recordIn(text)) throw new Error('获取在线参数失败');
  void Promise.resolve(returned).then(logInfo);
}

function recordIn(text: string): OnlineRecord | undefined {
  const data = parseRecord<{ data?: unknown }>(text)?.data;
  return isRecord(data) ? data : undefined;
}
