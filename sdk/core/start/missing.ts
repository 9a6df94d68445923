const missing = new Set<string>();

/** Notes what the start-up had to do without. */
export function miss(what: string): void {
  missing.add(what);
}

/** Says in one line what was missing, for whoever looks after the app. */
export function tellMissing(): void {
  if (missing.size > 0) console.warn(`The SDK started without ${[...missing].join(' and ')}.`);
  missing.clear();
}
