import { DEFAULTS, type SkinShopEntry, type UserData } from './defaults.ts';
import { DAY_GOLD } from './pay.ts';

/**
 * Reads a kept record. What is damaged in it counts as never set, so that the rest is saved; keys that
 * this version doesn't know are kept.
 */
export function readRecord(text: string): Partial<UserData> {
  const record = parse(text);
  const data: Partial<UserData> = Object.fromEntries(Object.entries(record).filter(isSound));
  if (data.shopDatas) data.shopDatas = mendShop(data.shopDatas);
  return data.due ? claimed(data, data.due) : data;
}

/** Whoever left before he had claimed a won battle's gold has it now. */
const claimed = (data: Partial<UserData>, due: number): Partial<UserData> => ({
  ...data,
  gold: (data.gold ?? DEFAULTS.gold) + due,
  activeLevel: (data.activeLevel ?? DEFAULTS.activeLevel) + 1,
  due: 0,
});

/** Numbers that only mean something within limits; all of them are counts. */
const LIMITS: Readonly<Record<string, (value: number) => boolean>> = {
  activeLevel: (level) => level > 0,
  signCount: (days) => days < DAY_GOLD.length,
  // Whoever has signed in tomorrow could never do it again.
  rewardDate: (midnight) => midnight <= Date.now(),
};

function isSound([key, value]: [string, unknown]): boolean {
  const example = DEFAULTS[key as keyof UserData];
  if (!fits(value, example)) return false;
  if (typeof example === 'number') return isCount(value) && (LIMITS[key]?.(value) ?? true);
  // The shop is mended entry by entry.
  if (!Array.isArray(value) || !Array.isArray(example) || key === 'shopDatas') return true;
  return value.every((entry) => fits(entry, example[0] ?? {}));
}

const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) >= 0;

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
    return { ...fresh, isTrue, goldValue: goldValue === 0 ? 0 : fresh.goldValue };
  });
  const equipped = shop.find(({ isTrue, goldValue }) => isTrue && goldValue === 0) ?? shop[0];
  return shop.map((entry) => ({ ...entry, isTrue: entry === equipped }));
}
