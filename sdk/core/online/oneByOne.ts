/**
 * Applies the parts of an online record. What a server or a host has got wrong costs only the part that it
 * belongs to: the others hold all the same.
 */
export function oneByOne(parts: Record<string, () => unknown>): void {
  for (const [name, apply] of Object.entries(parts)) {
    try {
      apply();
    } catch (error) {
      console.error(`The online record does not tell ${name}:`, error);
    }
  }
}
