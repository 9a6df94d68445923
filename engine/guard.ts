/**
 * Runs a callback of a game. If it throws, the error is reported as an uncaught one would be, and
 * the frame goes on: one broken script must not stop the others.
 */
export function guarded<Result>(call: () => Result): Result | undefined {
  try {
    return call();
  } catch (error) {
    reportError(error);
    return undefined;
  }
}
