/** Whoever asks may leave out what is to be called, or pass something else. */
export const isFun = (value: unknown): value is (...data: unknown[]) => void => typeof value === 'function';

/** Calls what was given, if it can be called. */
export function call(given: unknown, ...data: unknown[]): void {
  if (isFun(given)) given(...data);
}
