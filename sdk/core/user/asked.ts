import { state } from '../state.ts';

/** Waits until the player has been asked for consent, or needn't be. */
export async function whenAsked(): Promise<void> {
  const { waitForConsent } = state;
  if (waitForConsent) await new Promise<void>((goOn) => waitForConsent.push(goOn));
}

/** Whoever has waited for that goes on. */
export function endAsking(): void {
  const waiting = state.waitForConsent ?? [];
  state.waitForConsent = undefined;
  for (const goOn of waiting) goOn();
}
