import type { BridgeFunctions } from '../../../shell/contract.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';

// Whatever the phone does, the game goes on: nothing here throws.

/** The phone's actions behind the page functions that the SDK replaces with its own. */
const ACTIONS = { h5back: 'goBack', vibrate: 'vibrate' };

/** Asks the phone for something. Without the bridge, nothing is sent. */
export function askDevice(name: keyof typeof ACTIONS, args: unknown[], failed?: () => void): void {
  if (!state.h5BridgeLoaded) return;
  const refused = (error: unknown) => {
    logInfo(`h5-${name}-Error: `, error);
    failed?.();
  };
  const success = (answer: unknown) => logInfo(`h5-${name}-Success: `, answer);
  try {
    page.phoneBridge?.call?.('Device', ACTIONS[name], args, success, refused);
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
