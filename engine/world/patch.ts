/**
 * Puts text of our own into a shader of the 3D library: each place that is named on the left becomes what stands
 * on the right. After an update of the library a place may be gone; then this throws, or the picture would
 * change in silence.
 */
export function patch(text: string, changes: Record<string, string>): string {
  return Object.entries(changes).reduce((whole, [from, to]) => {
    if (!whole.includes(from)) throw new Error(`The shader has no "${from}"`);
    return whole.replace(from, () => to);
  }, text);
}
