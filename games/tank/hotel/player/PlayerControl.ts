import { Vector3 } from 'three';
import { placeOf } from '../../battle/space.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** Below this length the stick counts as at rest. */
const DEAD_ZONE = 0.1;

/** Walks the player where the stick points, as seen by the camera. */
export class PlayerControl {
  constructor(private readonly hotel: HotelDirector) {}

  levelPlayerControlUpdate(): void {
    const { camera, player, hud, scene } = this.hotel;
    if (camera.isPlayers) {
      const stick = hud?.joystickVector ?? { x: 0, y: 0 };
      const forward = placeOf(scene.cameraRoot).sub(placeOf(scene.mainCameraNodeEulerX)).setY(0).normalize();
      player.selfMove(joystickMove(new Vector3(stick.x, 0, stick.y), forward));
    } else player.selfMove(new Vector3());
    camera.update();
  }
}

/** The forward direction, turned as the stick is; however far it is pushed, he walks at the same pace. */
export function joystickMove(stick: Vector3, forward: Vector3): Vector3 {
  if (stick.length() < DEAD_ZONE) return new Vector3();
  const angle = Math.atan2(-stick.z, stick.x) - Math.PI / 2;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return new Vector3(forward.x * cos + forward.z * sin, 0, forward.z * cos - forward.x * sin);
}
