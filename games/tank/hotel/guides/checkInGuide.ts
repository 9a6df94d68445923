import { EMPLOY } from '../facilities/offers.ts';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { FIRST_GUEST_WAITS } from '../tables/gameEvents.ts';
import { rest } from './EventCamera.ts';
import type { GameGuides } from './GameGuides.ts';
import { FETCH_GOLD, type Guide, WAITS_FOR_RECEPTION } from './Guide.ts';

/** A guest comes, a waiter is hired for him, he sleeps, and his room is cleaned. */
export const checkInGuide: Guide = function* (guides, hotel) {
  const desk = roleOn(hotel.levelHotelReceptionNode, 'desk');
  if (!desk) return;
  // Whoever has seen that much and comes back later just runs about until a room is untidy.
  if (desk.selfWaiterCount === 0) yield* receiveFirstGuest(guides, hotel);
  while (!guides.isSleepOver) yield;

  guides.hold(true);
  roleOn(hotel.getHotelRoomNode('zone1room1'), 'room')?.addGuideArrow();
  guides.picture(null);
  yield* rest(30);
  yield* guides.fly(hotel.playerControl);
  guides.hold(false);
  guides.picture(3);
  while (!guides.isCleanerOver) yield;
};

function* receiveFirstGuest(guides: GameGuides, hotel: HotelDirector): Generator<void, void> {
  const desk = roleOn(hotel.levelHotelReceptionNode, 'desk')!;
  guides.hold(true);
  let guest = desk.getGuideLockCustomer();
  while (!guest) {
    yield* rest(2);
    guest = desk.getGuideLockCustomer();
  }
  while (!guides.isCustomerArrive) {
    guides.follow(guest);
    yield;
  }
  yield* guides.fly(hotel.playerControl);
  guides.hold(false);

  hotel.levelEventTrigger(FIRST_GUEST_WAITS);
  guides.gameGuideState = WAITS_FOR_RECEPTION;
  yield* leadToWaiter(guides, hotel);

  guides.hold(true);
  guides.mark(null);
  guides.trail.lockNode(null);
  guides.picture(2);
  yield* guides.fly(guest);
  while (!guides.isSleepOver) {
    guides.follow(guest, 1);
    yield;
  }
}

/** To the sign that hires the waiter; first to the gold for it, if the purse hasn't enough. */
function* leadToWaiter(guides: GameGuides, hotel: HotelDirector): Generator<void, void> {
  const desk = roleOn(hotel.levelHotelReceptionNode, 'desk')!;
  while (guides.gameGuideState === WAITS_FOR_RECEPTION) {
    const isOpen = desk.selfEmployState === 1;
    const isRich = hotel.purse.gold >= desk.priceOf(EMPLOY) || desk.getStoreMoney() === 0;
    const goal = isRich ? desk.getEmployCamera() : desk.getStoreTargetNode();
    if (isOpen) guides.picture(isRich ? 1 : FETCH_GOLD);
    guides.mark(isOpen ? goal : null);
    guides.trail.lockNode((isOpen && goal) || null);
    yield;
  }
}
