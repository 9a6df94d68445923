import type { Texture } from 'pixi.js';
import type { PerspectiveCamera } from 'three';
import { stage } from '../../../engine/stage/stage.ts';
import type { ScreenTarget } from '../../../engine/world/ScreenTarget.ts';
import { takePhoto } from '../../../engine/world/takePhoto.ts';
import type { World } from '../../../engine/world/World.ts';
import { fitLens } from './lens.ts';

/** Above and below, the photo shows so much less than the stage, in its units. */
const BAND = 100;

/** Takes the photo of a finished look, and keeps it until its card has closed. */
export class ScreenshotManager {
  private static ins: ScreenshotManager | undefined;

  static getIns(): ScreenshotManager {
    ScreenshotManager.ins ??= new ScreenshotManager();
    return ScreenshotManager.ins;
  }

  private world: World | undefined;
  private renderTargetCamera: PerspectiveCamera | undefined;
  private photo: ScreenTarget | null = null;

  /** The camera stands where photos are taken from. */
  init(world: World, camera: PerspectiveCamera): void {
    this.world = world;
    this.renderTargetCamera = camera;
  }

  /** Takes a photo in the place of the last one. */
  screenshot(callback?: () => void): void {
    this.destroyPhoto();
    if (this.world && this.renderTargetCamera) {
      const height = stage.height - 2 * BAND;
      fitLens(this.renderTargetCamera, height);
      this.photo = takePhoto(this.world, this.renderTargetCamera, stage.width, height);
    }
    callback?.();
  }

  /** The last photo, if there is one. */
  getPhoto(): Texture | undefined {
    return this.photo?.texture;
  }

  /** Lets the photo go, once nothing shows it any more. */
  destroyPhoto(): void {
    this.photo?.dispose();
    this.photo = null;
  }
}
