/**
 * Fills a fresh record from a stored one. What is missing there or of another kind keeps its first value,
 * so that a damaged record costs the player as little as can be. Nothing, when the text is no record at all.
 */
export function fillRecord<Data extends object>(fresh: Data, text: string): Data | undefined {
  let stored: unknown;
  try {
    stored = JSON.parse(text);
  } catch {
    return undefined;
  }
  if (kindOf(stored) !== 'record') return undefined;
  for (const [field, first] of Object.entries(fresh)) {
    const value = (stored as Record<string, unknown>)[field];
    if (fits(value, first)) Object.assign(fresh, { [field]: value });
  }
  return fresh;
}

/** A list must also hold what the first one holds, such as names only; numbers are counts in all records. */
function fits(value: unknown, first: unknown): boolean {
  if (kindOf(value) !== kindOf(first)) return false;
  if (typeof value === 'number') return Number.isSafeInteger(value) && value >= 0;
  if (!Array.isArray(value) || !Array.isArray(first) || first.length === 0) return true;
  return value.every((item) => kindOf(item) === kindOf(first[0]));
}

function kindOf(value: unknown): string {
  if (Array.isArray(value)) return 'list';
  if (value === null) return 'nothing';
  return typeof value === 'object' ? 'record' : typeof value;
}
