import { chance } from '../../../engine/random.ts';

/** What lists can't do by themselves. Pledged. */
export class ArrayUtils {
  /** Each item once, where it first stood. */
  static Unique<Item>(list: readonly Item[]): Item[] {
    return list.filter((_, at) => isFirst(list, at));
  }

  /** Each item once, where it last stood. The list itself is reversed by it. */
  static ReverseReserveUnique<Item>(list: Item[]): Item[] {
    return ArrayUtils.Unique(list.reverse()).reverse();
  }

  /** Takes out of the list whatever has the same key as an earlier item. */
  static ObjUnique<Item>(list: Item[], key: (item: Item) => unknown): Item[] {
    const keys = list.map(key);
    const first = list.filter((_, at) => isFirst(keys, at));
    list.splice(0, list.length, ...first);
    return list;
  }

  static Replace<Item>(list: Item[], old: Item, fresh: Item): boolean {
    const at = list.indexOf(old);
    if (at >= 0) list[at] = fresh;
    return at >= 0;
  }

  static RemoveItem<Item>(list: Item[], item: Item): boolean {
    const at = list.indexOf(item);
    return at >= 0 && ArrayUtils.RemoveAt(list, at);
  }

  static RemoveAt(list: unknown[], index: number): boolean {
    if (index < 0 || index >= list.length) return false;
    list.splice(index, 1);
    return true;
  }

  static Contains<Item>(list: readonly Item[], item: Item): boolean {
    return list.indexOf(item) >= 0;
  }

  static Copy<Item>(list: readonly Item[]): Item[] {
    return [...list];
  }

  /** Shuffles the list itself. */
  static upsetArray<Item>(list: Item[]): Item[] {
    for (let at = list.length - 1; at > 0; at--) {
      const other = Math.floor(chance.next() * (at + 1));
      [list[at], list[other]] = [list[other]!, list[at]!];
    }
    return list;
  }

  /** Up to `count` different items; the greater its weight, the likelier an item is drawn early. */
  static RandomGet<Item>(list: readonly Item[], count = 1, weights?: readonly number[]): Item[] | undefined {
    if (list.length === 0) return undefined;
    const lightest = Math.min(...(weights ?? [1]));
    let tickets = list.flatMap((_, at) => {
      const weight = weights ? (weights[at] ?? 0) : 1;
      return new Array<number>(Math.floor(weight * (1 / lightest))).fill(at);
    });
    const drawn: Item[] = [];
    while (drawn.length < Math.min(count, list.length) && tickets.length > 0) {
      const winner = tickets[Math.floor(chance.next() * tickets.length)]!;
      drawn.push(list[winner]!);
      tickets = tickets.filter((ticket) => ticket !== winner);
    }
    return drawn;
  }
}

/** No equal item stands before it. What is not a number equals nothing, not even itself. */
function isFirst(list: readonly unknown[], at: number): boolean {
  const first = list.indexOf(list[at]);
  return first < 0 || first === at;
}
