import { state } from './state.ts';

/** The SDK's log: the console, and the tester's log panel while it is open. Silent before the start-up. */
export function logInfo(...values: unknown[]): void {
  if (!state._logDebug || values.length === 0) return;
  console.log('sdk---', ...values);
  const panel = state._sdkDebug;
  if (!panel?.owner) return;
  const line = ['sdk---', ...values].map(textOf).join(' ');
  state.sendMsg(line);
  panel.addTitle(line);
}

/** A value as it stands in a line of text. */
export function textOf(value: unknown): string {
  try {
    return typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);
  } catch {
    return String(value);
  }
}
