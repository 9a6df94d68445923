import type { Object3D, Vector3 } from 'three';
import { LevelDirector } from '../LevelDirector.ts';
import { AutoMove, CameraGlide, type Pivots } from './CameraGlide.ts';
import { LevelFinish } from './LevelFinish.ts';

/**
 * Directs levels that do more than be shot empty: they come to an end by themselves, and camera and things are led
 * about. No battle needs it, so none fetches it: a game with such levels begins them with this director.
 */
export class FurtherDirector extends LevelDirector {
  /** Cameras that can glide have pivots. */
  pivots: Pivots | null = null;
  readonly finish = new LevelFinish(this);
  private glide: CameraGlide | null = null;
  private readonly moves = new Map<Object3D, AutoMove>();

  override onUpdate(): void {
    super.onUpdate();
    this.finish.update();
    this.glide?.cameraUpdate();
  }

  playerDead(): void {
    this.finish.playerDead();
  }
  levelFinishActive(): void {
    this.finish.levelFinishActive();
  }
  levelGameRelife(): void {
    this.finish.levelGameRelife();
  }

  /** Lets the camera glide to a node in so many frames. */
  cameraEnter(target: Object3D, frames: number): void {
    if (!this.pivots) return;
    this.glide ??= new CameraGlide(this.pivots);
    this.glide.cameraEnter(target, frames);
  }

  /** Has a node led from one place to another. Each `roleAutoMoveUpdate` is a frame of its way. */
  roleMoveAutoMoveEnter(node: Object3D, from: Vector3, to: Vector3, frames: number): void {
    this.moves.set(node, new AutoMove(node, from, to, frames));
  }
  roleAutoMoveUpdate(node: Object3D): void {
    if (this.moves.get(node)?.update()) this.roleAutoMoveEnd(node);
  }
  roleAutoMoveEnd(node: Object3D): void {
    this.moves.delete(node);
  }
}
