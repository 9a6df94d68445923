import { MathUtils, Mesh, type Object3D } from 'three';
import { isActive } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { CLEAR } from '../look/blank.ts';
import { polish } from '../look/LacquerMaterial.ts';
import { type WetMaterial, wet } from '../look/WetMaterial.ts';

/** Share of the last frames in which the polish comes onto the other nails, too. */
const OTHERS = 0.4;

/**
 * Knows the frames of a nail being polished: children that are shown one after the other. They are one mesh;
 * each shows as much of the polish as its number says. What they wear, all nails of the hand get.
 */
export class PolishFrames extends Script<Object3D> {
  declare frames: Object3D;

  override onDestroy(): void {
    polish.picture.value = CLEAR;
    polish.worn.value = 0;
    polish.spread.value = 0;
  }

  override onUpdate(): void {
    const { children } = this.frames;
    const [first] = children;
    if (first instanceof Mesh) polish.picture.value = (first.material as WetMaterial).map ?? CLEAR;
    const shown = children.findIndex(isActive);
    if (shown < 0) return;
    wet.value = (shown + 1) / children.length;
    polish.worn.value = 1;
    polish.spread.value = MathUtils.clamp((wet.value - 1 + OTHERS) / OTHERS, 0, 1);
  }
}

registerScript('PolishFrames', PolishFrames);
