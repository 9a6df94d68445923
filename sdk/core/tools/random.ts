/** Draws that may not repeat `exclude` give up after so many tries: there may be no other value. */
const MOST_DRAWS = 100;

/** The bounds in order; a single one is the upper bound. */
export function _parseRandomParam(min: number, max?: number): { mi: number; ma: number } {
  if (max === undefined) return { mi: 0, ma: min };
  return min > max ? { mi: max, ma: min } : { mi: min, ma: max };
}

export function random(min: number, max?: number): number {
  const { mi, ma } = _parseRandomParam(min, max);
  return mi + Math.random() * (ma - mi);
}

/** A whole number below `max`. */
export function randomInt(min: number, max?: number, exclude?: number): number {
  return drawOther(() => Math.floor(random(min, max)), exclude);
}

/** A number with two decimals, `max` included. Pledged. */
export function randomFloat(min: number, max?: number, exclude?: number): number {
  return drawOther(() => Math.round(random(min, max) * 100) / 100, exclude);
}

/** Any element, or any but `item` when there is another. */
export function randomItem<Item>(list: readonly Item[] | undefined, item?: Item): Item | undefined {
  if (!list || list.length < 2) return list?.[0];
  const at = item === undefined ? -1 : list.indexOf(item);
  const others = at < 0 ? list : list.filter((_, index) => index !== at);
  return others[randomInt(others.length)];
}

/** Shuffles the list itself. */
export function radomSort<Item>(list: Item[]): Item[] {
  return list.sort(() => Math.random() - 0.5);
}

function drawOther(draw: () => number, exclude?: number): number {
  let value = draw();
  for (let draws = 1; value === exclude && draws < MOST_DRAWS; draws++) value = draw();
  return value;
}
