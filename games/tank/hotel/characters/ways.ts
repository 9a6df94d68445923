import type { Object3D } from 'three';

/** A wing, as whoever walks through it must know it. */
interface Wing {
  getZoneInPathNodes(): Object3D[];
  getZoneOutPathNodes(): Object3D[];
}

/** How many wings lie on the way to a room: one stands behind the other. */
export function wingsTo(roomId: string): 1 | 2 | 3 {
  if (roomId.includes('zone3')) return 3;
  return roomId.includes('zone2') ? 2 : 1;
}

/** From the lobby through all those wings. */
export const wayIn = (wings: readonly Wing[]): Object3D[] =>
  wings.flatMap((wing) => wing.getZoneInPathNodes());

/** Back to the lobby, from the last wing to the first. */
export const wayOut = (wings: readonly Wing[]): Object3D[] =>
  [...wings].reverse().flatMap((wing) => [...wing.getZoneOutPathNodes()].reverse());
