import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';

/** Asks the phone for something. Without the bridge, nothing is sent. */
export function askDevice(action: string, args: unknown[], failed?: () => void): void {
  if (!state.h5BridgeLoaded) return;
  page.phoneBridge?.call?.(
    'Device',
    action,
    args,
    (answer) => logInfo(`h5-${action}-Success: `, answer),
    (error) => {
      logInfo(`h5-${action}-Error: `, error);
      failed?.();
    },
  );
}
