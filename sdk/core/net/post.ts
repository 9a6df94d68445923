import { servers } from '../../../sdkConfig/servers.ts';
import { logInfo } from '../log.ts';
import { commonHeaders, deviceRecord } from './headers.ts';
import { isGood, send } from './send.ts';

const TIMEOUT_MS = 5000;

/** The part of the log server that takes the SDK's own messages, also inside a native engine shell. */
export function getHttpUrl(): string {
  return `${servers.log}/mini`;
}

/** Sends a record to the log server after the current call. Nobody waits for the answer. */
export function post(path: string, data: object | string): void {
  setTimeout(async () => {
    const headers = commonHeaders({ device: JSON.stringify(deviceRecord()) });
    const body = typeof data === 'object' ? JSON.stringify(data) : data;
    const outcome = await send({
      method: 'POST',
      url: getHttpUrl() + path,
      headers,
      body,
      timeout: TIMEOUT_MS,
    });
    if (outcome.kind === 'timeout') logInfo('POST 超时', path);
    if (outcome.kind === 'broken') logInfo('POST 报错', path);
  });
}

/** Fetches a text from anywhere, without headers. The callback receives it, or nothing when the way there failed. */
export async function get2(url: string, answer?: (text?: string) => void): Promise<void> {
  const outcome = await send({ url, timeout: TIMEOUT_MS, anywhere: true });
  if (outcome.kind === 'timeout') logInfo('get2 超时', url);
  if (outcome.kind === 'broken') logInfo('GET 报错');
  if (outcome.kind !== 'answer') answer?.();
  else if (isGood(outcome.status)) answer?.(outcome.text);
}
