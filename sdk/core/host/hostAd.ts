import { Script } from '../../../engine/script/Script.ts';

const OPERATIONS = [
  ...(['load', 'show', 'hide', 'destroy', 'setParam'] as const),
  ...(['onLoad', 'onError', 'onHide', 'onClose'] as const),
  ...(['offLoad', 'offError', 'offHide', 'offClose'] as const),
];

/** An ad object of a host. */
export type HostAd = Record<(typeof OPERATIONS)[number], (...args: unknown[]) => unknown>;

/** Gives an ad object what its host has left out, so that callers needn't ask. */
export function initAd(ad: Partial<HostAd> | undefined): HostAd | undefined {
  if (ad) for (const operation of OPERATIONS) ad[operation] ??= () => {};
  return ad as HostAd | undefined;
}

/** Ties an ad of the host to a node: whoever adds it says in `onDisable` what is to go with the node. */
export class BindBtnCtrl extends Script {}
