import { logInfo } from '../log.ts';
import { parseRecord } from '../online/record.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { state } from '../state.ts';
import type { AudioInfo } from '../TavoSdk.ts';
import { askDevice, callBridge } from './device.ts';
import { isYes } from './isYes.ts';
import { wait } from './within.ts';

const RETRY_MS = 500;
/** For so long, a bridge that is missing may still come. */
const PATIENCE_MS = 2000;

/** Leaves the game for the hall. */
export function h5back(): void {
  if (!state.isWebsub || !page.h5back) return;
  logInfo('h5-返回大厅');
  page.h5back = () => askDevice('h5back', []);
  page.h5back();
}

/** Passes the sound settings to the hall, as JSON text. */
export function updateStatusInfo(text: string): void {
  if (!state.isWebsub) return;
  logInfo('h5-更新大厅信息');
  if (!page.updateStatusInfo) return;
  logInfo('h5-更新大厅信息: ', text);
  callBridge('updateStatusInfo', [text]);
}

/**
 * What the hall says of its sound settings, or nothing if it can't tell. It may take its time: what the player has
 * switched off there must not play for the whole visit.
 */
export async function getStatusInfo(): Promise<Partial<AudioInfo> | undefined> {
  if (!state.isWebsub) return undefined;
  const until = Date.now() + PATIENCE_MS;
  const most = profile.statusTries;
  for (let tries = most; tries > 0 && (state.h5BridgeLoaded || Date.now() < until); ) {
    if (state.h5BridgeLoaded) {
      if (tries === most) logInfo(most > 1 ? `h5-获取大厅信息  0/${most - 1}` : 'h5-获取大厅信息');
      const status = await askOnce();
      if (status) return status;
      tries--;
    }
    if (tries > 0) await wait(RETRY_MS);
  }
  return undefined;
}

function askOnce(): Promise<Partial<AudioInfo> | undefined> {
  return new Promise((resolve) => {
    const take = (text: string) => {
      logInfo('h5-获取大厅信息结果: ', text);
      resolve(readStatus(text));
    };
    callBridge('getStatusInfo', [take], () => resolve(undefined));
  });
}

/** The switches that a status record holds. What it doesn't say stays as it was. */
function readStatus(text: string): Partial<AudioInfo> | undefined {
  const record = parseRecord<Record<string, unknown>>(text);
  if (!record) return undefined;
  const said = (['music', 'sound', 'vibrate'] as const).filter((name) => record[name] != null);
  return Object.fromEntries(said.map((name) => [name, isYes(record[name])]));
}
