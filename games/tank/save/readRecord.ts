import { DEFAULTS, type SkinShopEntry, type UserData } from './defaults.ts';

/**
 * Reads a kept record. What is damaged in it counts as never set, so that the rest is saved; keys that
 * this version doesn't know are kept.
 */
export function readRecord(text: string): Partial<UserData> {
  const record = parse(text);
  const sound = Object.entries(record).filter(([key, value]) => fits(value, DEFAULTS[key as keyof UserData]));
  const data: Partial<UserData> = Object.fromEntries(sound);
  if (data.shopDatas) data.shopDatas = mendShop(data.shopDatas);
  return data;
}

function parse(text: string): object {
  try {
    const record: unknown = JSON.parse(text);
    return typeof record === 'object' && record !== null && !Array.isArray(record) ? record : {};
  } catch {
    return {};
  }
}

function fits(value: unknown, example: unknown): boolean {
  if (example === undefined) return true;
  return value !== null && typeof value === typeof example && Array.isArray(value) === Array.isArray(example);
}

/** Every tank stands in the shop once, and exactly one is equipped. */
function mendShop(kept: readonly unknown[]): SkinShopEntry[] {
  const known = kept.filter((entry): entry is SkinShopEntry => fits(entry, {}));
  const shop = DEFAULTS.shopDatas.map((fresh) => {
    const { goldValue, isTrue } = known.find(({ selfId }) => selfId === fresh.selfId) ?? fresh;
    return { ...fresh, isTrue, goldValue: typeof goldValue === 'number' ? goldValue : fresh.goldValue };
  });
  const equipped = shop.find(({ isTrue, goldValue }) => isTrue && goldValue === 0) ?? shop[0];
  return shop.map((entry) => ({ ...entry, isTrue: entry === equipped }));
}
