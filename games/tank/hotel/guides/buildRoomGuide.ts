/*
 * Shows the sign of the unbuilt second room by a camera flight there and back, between
 * `hold(true)` and `hold(false)`, then yields until `roomBuildOver` is set.
 */
import { facilityOn } from '../facilities/Facility.ts';
import { rest } from './EventCamera.ts';
import { type Guide, WAITS_FOR_BUILDING } from './Guide.ts';

/** The player has the second room built. He gets it even without gold. */
export const buildRoomGuide: Guide = function* (guides, hotel) {
  const node = hotel.getHotelRoomNode('zone1room2');
  const room = node && facilityOn(node);
  const sign = room?.getBuildCamera();
  // Leaves before anything is held, so no `hold(false)` is owed here.
  if (!sign || room!.selfLevel > 0) return;
  guides.hold(true);
  yield* rest(2);
  guides.trail.lockNode(sign);
  yield* guides.fly(sign);
  yield* rest(30);
  guides.mark(sign);
  guides.picture(7);
  yield* guides.fly(hotel.playerControl);
  guides.hold(false);
  guides.gameGuideState = WAITS_FOR_BUILDING;
  while (!guides.roomBuildOver) yield;
};
