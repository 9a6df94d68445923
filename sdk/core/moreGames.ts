/*
 * Hands the wishes to show or hide other games to the adapter in `state.sdk`, which is looked up
 * at each call, so an adapter that is replaced later takes effect at once. Buttons and icons need
 * a node to sit on, which `nodeOf` finds first.
 */
import { Node2D } from '../../engine/flat/Node2D.ts';
import { state } from './state.ts';

type Place = Node2D | { node?: Node2D } | undefined;

function nodeOf(place: Place): Node2D | undefined {
  return place instanceof Node2D ? place : place?.node;
}

/** Shows other games of the house over the game. The host's adapter knows whether it has its own way. */
export function showMoreGameSpot(): Promise<boolean> {
  return state.sdk.showMoreGameSpot(false);
}

export function showMoreGameBtn(place?: Place): Promise<void> | undefined {
  const node = nodeOf(place);
  // Without a node the adapter isn't asked, and the caller gets `undefined` instead of a promise.
  // `then` drops the adapter's result, but a rejection still comes through.
  return node && state.sdk.showMoreGameBtn(node, false).then(() => {});
}

export function showMoreGameIcon(place?: Place): Promise<boolean> | undefined {
  const node = nodeOf(place);
  return node && state.sdk.showMoreGameIcon(node);
}

export function showMoreGameBanner(node?: Node2D): Promise<boolean> {
  return state.sdk.showMoreGameBanner(node);
}

export function hideMoreGameBanner(): Promise<void> {
  return state.sdk.hideMoreGameBanner();
}

export function showMoreGameSide(options?: unknown): Promise<boolean> {
  return state.sdk.showMoreGameSide(options);
}

export function hideMoreGameSide(): Promise<void> {
  return state.sdk.hideMoreGameSide();
}
