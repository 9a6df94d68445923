import type { NativeCalls, PhoneBridge } from './contract.ts';

/** The page with what phone and game put there. Before they do, each is missing. */
export const page = window as unknown as Window & Partial<NativeCalls> & { phoneBridge?: PhoneBridge };

/** Makes functions callable for the phone and for scripts that don't belong to the app. */
export function publish(functions: object): void {
  Object.assign(page, functions);
}
