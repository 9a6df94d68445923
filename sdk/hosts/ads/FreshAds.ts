import { type AdEvents, type AdUnit, destroy, type Ready } from './AdUnit.ts';
import { showAd } from './showAd.ts';
import { makeUnit } from './units.ts';

interface Kind<Unit extends AdUnit> {
  /** What the reports call it. */
  kind: string;
  /** What the log calls it. */
  name: string;
  make: (id: string) => Unit | undefined;
  ready?: Ready;
  events?: (ad: Unit) => AdEvents;
}

/** Ads of one kind that are made anew for each request. Only the last one stays. */
export class FreshAds<Unit extends AdUnit = AdUnit> {
  private last: Unit | undefined;

  constructor(private readonly ways: Kind<Unit>) {}

  /** Tells whether the ad has come. */
  async show(id: string): Promise<boolean> {
    const { kind, name, make, ready, events } = this.ways;
    this.hide();
    if (!id) return false;
    this.last = makeUnit(name, () => make(id), events, id);
    return showAd(kind, id, this.last, ready);
  }

  hide(): void {
    if (this.last) destroy(this.last);
    this.last = undefined;
  }
}
