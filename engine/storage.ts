/** What could not be written, or was read before; the only copy when the browser keeps nothing. */
const memory = new Map<string, string | null>();

/**
 * Texts that outlast the visit. When the browser blocks or fills its storage they last until the page
 * closes; nothing here ever throws.
 */
export const storage = {
  get(key: string): string | null {
    const kept = memory.get(key);
    if (kept !== undefined) return kept;
    return attempt(() => localStorage.getItem(key)) ?? null;
  },

  set(key: string, text: string): void {
    const written = attempt(() => {
      localStorage.setItem(key, text);
      return true;
    });
    if (written) memory.delete(key);
    else memory.set(key, text);
  },

  remove(key: string): void {
    const removed = attempt(() => {
      localStorage.removeItem(key);
      return true;
    });
    if (removed) memory.delete(key);
    else memory.set(key, null);
  },

  keys(): string[] {
    const keys = new Set(attempt(() => Object.keys(localStorage)) ?? []);
    for (const [key, text] of memory) {
      if (text === null) keys.delete(key);
      else keys.add(key);
    }
    return [...keys];
  },
};

/** Reading `localStorage` itself throws where it is blocked. */
function attempt<Result>(act: () => Result): Result | undefined {
  try {
    return act();
  } catch {
    return undefined;
  }
}
