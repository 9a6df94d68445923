/*
 * Posts an event of type `isprotocol`, with the game's version and bundle, to the events server.
 * Unless `reportFlag` is 1 it stops after the log line, and the caller isn't told how the post
 * went.
 */
import { getVersion } from '../identity.ts';
import { logInfo } from '../log.ts';
import { rootOf } from '../net/servers.ts';
import { state } from '../state.ts';
import { bundle } from './bundle.ts';

/** Sends an event about the documents, if the online record asks for such events. */
export function reportProtocolEvent(eventCode: string | number): void {
  logInfo('===setCustomEvent reportFlag:', state.reportFlag);
  if (state.reportFlag !== 1) return;
  const { bundleId, bundleName } = bundle();
  const event = {
    gameVersion: getVersion(),
    dataVersion: getVersion(),
    type: 'isprotocol',
    action: eventCode,
    eventCode,
    bundleName,
    bundleId,
  };
  const url = `${rootOf('events')}/app/events/customEventsPro`;
  void state.sdk.setDataForHttpPust(url, JSON.stringify(event));
}
