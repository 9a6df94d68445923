import { MathUtils, type PerspectiveCamera, type Vector3 } from 'three';
import { tweens } from '../../../engine/time/Tweens.ts';
import { turn } from '../../../engine/world/turns.ts';
import type { View } from './views.ts';

/** The share of a way in which the camera gathers speed, and loses it again. */
const SOFT = 0.25;

/** Carries the camera from view to view, evenly but for a soft start and end. */
export class CameraMan {
  private readonly way = { done: 1 };

  constructor(
    private readonly camera: PerspectiveCamera,
    private view: View,
  ) {
    this.cutTo(view);
  }

  cutTo(view: View): void {
    tweens.stop(this.way);
    this.show(view);
  }

  moveTo(view: View, ms: number): void {
    tweens.stop(this.way);
    const from = this.view;
    this.way.done = 0;
    tweens.to(this.way, { done: 1 }, ms, {
      step: (time) => this.show(between(from, view, soften(time))),
    });
  }

  /** The share of the picture that lies above a point of the world. */
  shareAbove(point: Vector3): number {
    this.camera.updateWorldMatrix(true, false);
    return (1 - point.clone().project(this.camera).y) / 2;
  }

  private show(view: View): void {
    this.view = view;
    this.camera.position.set(view.x, view.y, view.z);
    turn(this.camera, view.pitch, view.yaw, 0);
  }
}

function between(from: View, to: View, share: number): View {
  const at = (name: keyof View) => MathUtils.lerp(from[name], to[name], share);
  return { x: at('x'), y: at('y'), z: at('z'), pitch: at('pitch'), yaw: at('yaw') };
}

/** Even speed in the middle, with no jerk at either end. */
function soften(time: number): number {
  if (time > 0.5) return 1 - soften(1 - time);
  const fullSpeed = 1 / (1 - SOFT);
  return fullSpeed * (time < SOFT ? time ** 2 / (2 * SOFT) : time - SOFT / 2);
}
