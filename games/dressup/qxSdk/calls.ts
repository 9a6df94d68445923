/** Whoever asks may leave out what is to be called, or pass something else. */
export const isFun = (value: unknown): value is (...data: unknown[]) => void => typeof value === 'function';

/** Calls what was given, if it can be called. */
export function call(given: unknown, ...data: unknown[]): void {
  if (isFun(given)) given(...data);
}

/** Tells whoever asked how it went, and then that it is over. */
export function settle(ok: boolean, success: unknown, fail: unknown, complete: unknown): void {
  call(ok ? success : fail);
  call(complete);
}
