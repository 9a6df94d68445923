/*
 * Checks what a game reports as earned or spent, then posts it to the events server without
 * waiting for the outcome. A report that fails the check is dropped after one line on the console,
 * and the caller isn't told. The bundle's id goes out twice, in the record and in the device
 * header, while pattern travels only in the header.
 */
import { getOpenid, getVersion } from '../identity.ts';
import { commonHeaders, deviceRecord } from '../net/headers.ts';
import { send } from '../net/send.ts';
import { rootOf } from '../net/servers.ts';
import { getActivateNum, getActivateNumDay } from '../tools/visits.ts';
import { bundle } from './bundle.ts';

/** What a player has earned or spent, and where. */
export interface AssetsOption {
  eventType: 'output' | 'cost' | 'transform';
  source: string;
  action: string;
  content: unknown;
  level?: number;
  rank?: number;
  pattern?: string;
}

const TIMEOUT_MS = 5000;

export function _assetsReport(option: AssetsOption): void {
  const { eventType, source, action, content, level = 1, rank = 1, pattern } = option;
  if (!isComplete(option)) return;
  const { bundleId } = bundle();
  const record = {
    eventCode: 10001,
    eventType,
    source,
    action,
    content: JSON.stringify(content),
    gameVersion: getVersion(),
    level,
    rank,
    startNumber: getActivateNum(),
    startDayNumber: getActivateNumDay(),
    bundleid: bundleId,
  };
  const device = JSON.stringify(deviceRecord({ pattern, bundleId }));
  void send({
    method: 'POST',
    url: `${rootOf('events')}/app/events/consumeOutputEvents`,
    headers: commonHeaders({ openid: getOpenid(), device }),
    body: JSON.stringify(record),
    timeout: TIMEOUT_MS,
  });
}

/** Games are not all written in types: what is wrong is told on the console. */
function isComplete({ eventType, source, action, content }: AssetsOption): boolean {
  // The first fault found is the only one told. Content counts as missing when it is falsy, so 0
  // and "" are refused, while {} and [] pass.
  if (!['output', 'cost', 'transform'].includes(eventType)) {
    console.error('[资产消耗产出上报]: eventType类型错误');
  } else if (!content) console.error('[资产消耗产出上报]: 资产为空 错误');
  else if (!source || !action) console.warn('[资产消耗产出上报]: source或action为空');
  else return true;
  return false;
}
