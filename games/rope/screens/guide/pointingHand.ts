import type { Frames } from '../../../../engine/flat/Frames.ts';
import { PlatformT } from '../../../../sdk/index.ts';

/** The SDK draws its hand for whole screens; here it points at single things. */
const SIZE = 0.62;

/** A hand that taps without end. Its fingertip stands at the node's place, and touches go through it. */
export async function pointingHand(): Promise<Frames> {
  const hand = await PlatformT.handAni();
  hand.scale.set(SIZE);
  hand.touch = 'none';
  return hand;
}
