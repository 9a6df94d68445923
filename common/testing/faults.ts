import { vi } from 'vitest';

/** The SDK says so after a while in a page without a phone, whose scripts it has tried to load. */
const NO_PHONE = /^(The SDK started without the bridge|脚本加载失败)/;

/** From now on, what the page complains of in the console goes into the list. */
export function hearFaults(faults: string[], kinds: readonly ('error' | 'warn')[] = ['error', 'warn']): void {
  for (const kind of kinds)
    vi.spyOn(console, kind).mockImplementation((said) => NO_PHONE.test(said) || faults.push(String(said)));
}
