import type { AdUnits } from '../../../sdkConfig/HostAds.ts';
import { logInfo } from '../../core/log.ts';
import { type AdEvents, type AdUnit, destroy, hear } from './AdUnit.ts';

/** Ads by the ids of their units. */
export type Units<Unit extends AdUnit = AdUnit> = Map<string, Unit>;

/** The ids that a game's settings name for one kind of ad. An empty text stands for none. */
export function idsOf(ads: AdUnits, kind: keyof AdUnits): string[] {
  const ids = ads[kind];
  return Array.isArray(ids) ? ids.filter((id) => typeof id === 'string' && id !== '') : [];
}

/** Has the host make an ad, and hears of it. A host that can't makes none; the log then says which one. */
export function makeUnit<Unit extends AdUnit>(
  name: string,
  make: () => Unit | undefined,
  events?: (ad: Unit) => AdEvents,
  ...which: unknown[]
): Unit | undefined {
  try {
    const ad = make();
    if (ad) hear(ad, name, events?.(ad));
    else logInfo(`创建${name}失败`, ...which);
    return ad ?? undefined;
  } catch (error) {
    logInfo(`创建${name}失败`, ...which, error);
    return undefined;
  }
}

/** Has the host make an ad for each id. */
export function makeUnits<Unit extends AdUnit>(
  name: string,
  ids: string[],
  make: (adUnitId: string) => Unit | undefined,
  events?: (ad: Unit, id: string) => AdEvents,
): Units<Unit> {
  const units: Units<Unit> = new Map();
  for (const [place, id] of ids.entries()) {
    const ad = makeUnit(
      name,
      () => make(id),
      (made) => events?.(made, id) ?? {},
      place,
    );
    if (ad) units.set(id, ad);
  }
  return units;
}

export function destroyUnits(units: Units | undefined): void {
  for (const ad of units?.values() ?? []) destroy(ad);
}
