import { Vector2, Vector3 } from 'three';

/** What the pool lends. */
export enum EGamePoolSign {
  v3 = 0,
  v2 = 1,
}

const makers = { [EGamePoolSign.v3]: () => new Vector3(), [EGamePoolSign.v2]: () => new Vector2() };
type Item<Sign extends EGamePoolSign> = ReturnType<(typeof makers)[Sign]>;

/**
 * Lends vectors to work that needs many for a moment, such as functions that call themselves. A function that
 * doesn't is better off with vectors of its own.
 */
export class GamePool {
  private static readonly poolList = new Map<EGamePoolSign, unknown[]>();

  /** One that is free, as it was given back, or a new one. */
  static getItem<Sign extends EGamePoolSign>(sign: Sign): Item<Sign> {
    return (GamePool.poolList.get(sign)?.pop() ?? makers[sign]()) as Item<Sign>;
  }

  /** Takes things back; one that is back already is not taken twice, or two would borrow the same. */
  static recycleItem<Sign extends EGamePoolSign>(sign: Sign, ...items: Item<Sign>[]): void {
    const free = GamePool.poolList.get(sign) ?? [];
    GamePool.poolList.set(sign, free);
    for (const item of items) if (!free.includes(item)) free.push(item);
  }

  static getV3(): Vector3 {
    return GamePool.getItem(EGamePoolSign.v3).set(0, 0, 0);
  }

  static recycleV3(...vectors: Vector3[]): void {
    GamePool.recycleItem(EGamePoolSign.v3, ...vectors);
  }

  /** Pledged. */
  static getV2(): Vector2 {
    return GamePool.getItem(EGamePoolSign.v2).set(0, 0);
  }

  /** Pledged. */
  static recycleV2(...vectors: Vector2[]): void {
    GamePool.recycleItem(EGamePoolSign.v2, ...vectors);
  }
}
