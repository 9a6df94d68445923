import { Line3, MathUtils, type Object3D, Vector3 } from 'three';
import { seenAt } from '../runner/makeRoom.ts';

/** Height of a runner's middle, and how near he may come to the line of sight: before the lens, and at the player. */
const MIDDLE = 0.35;
const ROOM = { lens: 0.65, player: 0.25 };

const sight = new Line3();
const nearest = new Vector3();
const middle = new Vector3();

/** Doesn't draw those who stand between the camera and the player. */
export function clearView(camera: Vector3, player: Vector3, others: readonly Object3D[]): void {
  sight.start.copy(camera);
  sight.end.copy(player).setY(player.y + MIDDLE);
  for (const other of others) {
    middle.copy(seenAt(other));
    middle.y += MIDDLE;
    const share = sight.closestPointToPointParameter(middle, false);
    sight.at(share, nearest);
    const room = MathUtils.lerp(ROOM.lens, ROOM.player, share);
    other.visible = share > 1 || share < 0 || nearest.distanceTo(middle) > room;
  }
}
