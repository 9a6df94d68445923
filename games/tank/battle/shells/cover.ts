import type { Object3D } from 'three';

/** Blocks that the player hides behind. His own shells pass through. */
export function isOwnCover({ parent }: Object3D): boolean {
  if (parent?.name === 'Hero_Building') return true;
  return parent?.name === 'rock_a' && parent.parent?.name === 'Hero_Building';
}

/** Rocks of the level, which stop the shells of enemies. */
export function isRock({ parent }: Object3D): boolean {
  return parent?.name === 'rock_a' && parent.parent?.name === 'Rocks';
}
