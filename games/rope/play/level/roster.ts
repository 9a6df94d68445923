import type { Object3D } from 'three';
import type { Copter } from '../air/Copter.ts';
import type { NPC } from '../person/NPC.ts';
import type { Explosive } from '../prop/Explosive.ts';

export type Villain = NPC | Copter;

/** Who and what is in the level now, each list in the order of appearance. */
export const roster = {
  enemies: [] as Villain[],
  friends: [] as NPC[],
  barrels: [] as Explosive[],
  /** Waves that are still to come, the next one first. Nobody in them is there yet. */
  waves: [] as Object3D[],
};

/** Nobody is left, and nobody will come. */
export const isAllBeaten = () => roster.enemies.length + roster.waves.length === 0;

/** A friend was struck a moment ago: nobody is praised any more, whoever still goes. */
export const isFriendStruck = () =>
  roster.friends.some(({ flight, isDead, isDispose }) => (flight || isDead) && !isDispose);

/** Barrels that haven't gone off yet. */
export const barrelsLeft = () => roster.barrels.filter(({ isDispose }) => !isDispose);

export function clearRoster(): void {
  for (const list of Object.values(roster)) list.length = 0;
}

/** A hook comes back without a throw: whoever was bound to it is free again. */
export function freeBound(hook: Object3D): void {
  for (const villain of roster.enemies) if (villain.isHit && villain.hook === hook) villain.Free();
}
