import type { PerspectiveCamera } from 'three';
import { stageRenderer, threeRenderer } from '../stage/drawing.ts';
import { ScreenTarget } from './ScreenTarget.ts';
import type { World } from './World.ts';

/** Drawn once, and once more when the phone has taken the graphics card away for a while and all on it is lost. */
class Photo extends ScreenTarget {
  private readonly canvas = threeRenderer().domElement;

  constructor(private readonly take: (photo: ScreenTarget) => void) {
    super();
    this.again();
    this.canvas.addEventListener('webglcontextrestored', this.again);
  }

  override dispose(): void {
    this.canvas.removeEventListener('webglcontextrestored', this.again);
    super.dispose();
  }

  private readonly again = () => this.take(this);
}

/**
 * Takes a picture of a world as it stands (a screenshot), so many units of the stage wide and high. It is
 * kept until its owner disposes of it.
 */
export function takePhoto(
  world: World,
  camera: PerspectiveCamera,
  width: number,
  height: number,
): ScreenTarget {
  return new Photo((photo) => {
    const renderer = threeRenderer();
    renderer.resetState();
    world.place();
    photo.draw(renderer, world, camera, width, height);
    stageRenderer().resetState();
  });
}
