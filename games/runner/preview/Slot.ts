import type { Object3D } from 'three';
import type { Holder } from '../../../engine/flat/Holder.ts';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { PreviewSlot } from '../../../engine/world/PreviewSlot.ts';
import type { World } from '../../../engine/world/World.ts';
import { crownOf, fetchModel } from '../runner/outfit.ts';

/** Frames a runner who stands half a unit before the camera. */
const VIEW = { eye: { y: 0.25, z: 0.47 }, fov: 60 };

export interface Pose {
  z: number;
  scale: number;
  showsBack?: boolean;
}

/** A camera of its own with one runner before it, shown inside a screen. */
export class Slot extends PreviewSlot {
  constructor(ID: number, world: World, holder: Holder, pose: Pose) {
    super(ID, world, holder, VIEW, async (name) => {
      const model = await fetchModel(name);
      return model && place(model, pose);
    });
  }

  get animator(): Animator | undefined {
    return this.model && getScript(this.model, Animator);
  }
}

function place(model: Object3D, { z, scale, showsBack }: Pose): Object3D {
  model.position.set(0, 0, z);
  model.rotation.y = showsBack ? Math.PI : 0;
  model.scale.setScalar(scale);
  const crown = crownOf(model);
  if (crown) setActive(crown, false);
  return model;
}
