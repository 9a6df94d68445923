/** Nodes and scripts that have ended. What is asked for them afterwards comes too late. */
const ended = new WeakSet<object>();

/** Says that a node or script has ended: no timer, tween or event reaches it any more. */
export function endOwner(owner: object): void {
  ended.add(owner);
}

export function hasEnded(owner: object): boolean {
  return ended.has(owner);
}
