/** What the promise gives, or nothing if it takes longer. The phone may never answer. */
export function within<Value>(ms: number, promise: Value | Promise<Value>): Promise<Value | undefined> {
  return Promise.race([promise, wait(ms)]) as Promise<Value | undefined>;
}

export function wait(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}
