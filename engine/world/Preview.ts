import type { Object3D, PerspectiveCamera } from 'three';
import { Picture } from '../flat/Picture.ts';

/** Shows a part of the 3D world as a picture inside a screen, live. */
export class Preview {
  readonly picture = new Picture();
  /** Off, it keeps its last picture. */
  active = true;

  /** Width and height are design units of the stage. */
  constructor(
    readonly camera: PerspectiveCamera,
    readonly world: Object3D,
    readonly width: number,
    readonly height: number,
  ) {}
}
