import { gSdk } from '../../../../common/adapter/Platform.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../../engine/flat/names.ts';
import { display } from '../../screens/display.ts';
import { coverBanner } from './banner.ts';
import type { Dressed } from './index.ts';
import { tellHost, whenGone } from './parts.ts';

/** On short phones two hosts have their own keys in the upper corner: the box stands below them. */
const LOWER = 60;

export const dressShop = ({ owner }: Dressed) => dressBox(owner, 'bglayer');
export const dressSign = ({ owner }: Dressed) => dressBox(owner, 'box');

function dressBox(owner: Node2D, content: PartPath): void {
  putBlockAside(owner);
  if (display.largeScreen()) return;
  coverBanner(owner);
  const moved = owner.find(content);
  if (moved && (gSdk.isOP || gSdk.isTT)) moved.shiftY = LOWER;
}

/** One host has a block of ads at the edge, which gives way to boxes. */
export function putBlockAside(screen: Node2D): void {
  if (!gSdk.isQQ) return;
  tellHost(() => gSdk.sdk.hideBlockAd());
  whenGone(screen, () => gSdk.sdk.showBlockAd());
}
