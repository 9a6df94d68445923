/** What can be done with lists, in place. */
export class UtilArray {
  map<Item>(list: Item[] | undefined, act?: (item: Item, at: number) => void): void {
    if (act) for (const [at, item] of (list ?? []).entries()) act(item, at);
  }

  /** Shuffles a list. */
  randomArray<Item>(list: Item[]): void {
    for (let at = list.length - 1; at > 0; at--) {
      const other = Math.floor(Math.random() * (at + 1));
      [list[at], list[other]] = [list[other]!, list[at]!];
    }
  }

  /** Takes out what fits. */
  remove<Item>(list: Item[], fits: (item: Item) => boolean): void {
    list.splice(0, list.length, ...list.filter((item) => !fits(item)));
  }

  /** Leaves only the first of equal items. Pledged. */
  unique<Item>(list: Item[], isEqual = (one: Item, other: Item) => one === other): true {
    const kept: Item[] = [];
    for (const item of list) if (!kept.some((other) => isEqual(other, item))) kept.push(item);
    list.splice(0, list.length, ...kept);
    return true;
  }
}
