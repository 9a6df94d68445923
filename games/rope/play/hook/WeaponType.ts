/** Hooks that can do more than others. */
export enum WeaponType {
  Fist = 'Fist',
  /** Draws all villains in, each once. */
  Magnet = 'Magnet',
}
