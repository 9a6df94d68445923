import { Line3, type Object3D, Vector3 } from 'three';

/** Height of a runner's middle, and how near he may come to the line of sight. */
const MIDDLE = 0.35;
const ROOM = 0.65;

const sight = new Line3();
const nearest = new Vector3();
const middle = new Vector3();

/** Doesn't draw those who stand between the camera and the player. */
export function clearView(camera: Vector3, player: Vector3, others: readonly Object3D[]): void {
  sight.start.copy(camera);
  sight.end.copy(player).setY(player.y + MIDDLE);
  for (const other of others) {
    middle.copy(other.position).setY(other.position.y + MIDDLE);
    const share = sight.closestPointToPointParameter(middle, false);
    sight.at(share, nearest);
    other.visible = share > 1 || share < 0 || nearest.distanceTo(middle) > ROOM;
  }
}
