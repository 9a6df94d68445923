import { showKeys } from '../../../engine/testing/keys.ts';

/** A key for each view, which opens the page anew with it. Where an address names one, nothing lies over it. */
export function offerViews(views: readonly string[]): void {
  const address = new URL(location.href);
  if (address.searchParams.has('see')) return;
  const open = (view: string) => () => {
    address.searchParams.set('see', view);
    location.assign(address);
  };
  showKeys(Object.fromEntries(views.map((view) => [view, open(view)])));
}
