import type { BridgeFunctions } from '../../../shell/contract.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';

// Whatever the phone does, the game goes on: nothing here throws.

/** Asks the phone for something. Without the bridge, nothing is sent. */
export function askDevice(action: string, args: unknown[], failed?: () => void): void {
  if (!state.h5BridgeLoaded) return;
  const refused = (error: unknown) => {
    logInfo(`h5-${action}-Error: `, error);
    failed?.();
  };
  const success = (answer: unknown) => logInfo(`h5-${action}-Success: `, answer);
  try {
    page.phoneBridge?.call?.('Device', action, args, success, refused);
  } catch (error) {
    refused(error);
  }
}

/**
 * Calls one of the bridge's functions on the page. One that is missing or throws answers nothing, and
 * `failed` hears of it.
 */
export function callBridge<Name extends keyof BridgeFunctions>(
  name: Name,
  args: Parameters<BridgeFunctions[Name]>,
  failed?: () => void,
): ReturnType<BridgeFunctions[Name]> | undefined {
  const call = page[name] as ((...args: unknown[]) => ReturnType<BridgeFunctions[Name]>) | undefined;
  if (!call) {
    failed?.();
    return undefined;
  }
  try {
    return call.apply(page, args);
  } catch (error) {
    logInfo(`h5-${name}-Error: `, error);
    failed?.();
    return undefined;
  }
}
