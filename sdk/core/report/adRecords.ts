/*
 * Sends ad records to the events server, videos at once and other types through a queue kept in
 * SdkCache. A record takes the whole queue along if the gate is open or if it is the tenth; that
 * empties the queue and shuts the gate for 30 seconds. The timer only reopens the gate, so
 * gathered records leave with the next one.
 */
import { getVersion } from '../identity.ts';
import { SdkNetUtils } from '../net/SdkNetUtils.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { bundle } from './bundle.ts';

export type AdTrackAction = 'request' | 'show' | 'playEnd' | 'onclick';

const QUEUE = 'zvsdk_adTrackPustdata';
const FULL = 10;
/** After a batch, records are gathered for so long. */
const GATHER_MS = 30_000;

/** The next record may take the queue along. */
let open = true;
let reopening: ReturnType<typeof setTimeout> | undefined;

/** Sends word of an ad: videos one by one, all others in batches. */
export function reportAdTrackPust(
  action: AdTrackAction,
  type: string,
  advertId = '',
  eventCostTime: number | string = 0,
): void {
  const record = {
    action,
    clickLocation: '',
    location: '',
    advertId,
    type,
    eventCostTime,
    gameVersion: getVersion(),
    ...bundle(),
  };
  if (type === 'video') send('adRecord', record);
  else enqueue({ ...record, clientTime: Date.now() });
}

function enqueue(record: object): void {
  const queue = [...queued(), JSON.stringify(record)];
  const full = open || queue.length >= FULL;
  SdkCache.setItem(QUEUE, full ? '[]' : JSON.stringify(queue));
  if (!full) return;
  open = false;
  // A full queue can go out while the gate is still shut; the earlier timer would then open it too
  // soon.
  clearTimeout(reopening);
  reopening = setTimeout(() => {
    open = true;
  }, GATHER_MS);
  // The queue holds records already turned into text, so jsonData is an array of JSON strings, not
  // of objects.
  send('batchAdRecord', { jsonData: JSON.stringify(queue) });
}

function queued(): string[] {
  try {
    const queue: unknown = JSON.parse(SdkCache.getItem(QUEUE, '[]'));
    return Array.isArray(queue) ? queue.filter((record) => typeof record === 'string') : [];
  } catch {
    return [];
  }
}

function send(path: string, body: object): void {
  void SdkNetUtils.setDataForHttpPust(
    `${SdkNetUtils.getHttpUrl()}/mini/events/${path}`,
    JSON.stringify(body),
  );
}
