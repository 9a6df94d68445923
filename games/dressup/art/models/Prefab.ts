import type { AnimationClip, Object3D } from 'three';

/** A model before it is written: its tree, and the clips that move it. */
export interface Prefab {
  root: Object3D;
  clips: AnimationClip[];
}
