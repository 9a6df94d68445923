import type { Object3D } from 'three';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { FIRST_GOLD } from '../tables/prices.ts';
import { rest } from './EventCamera.ts';
import { facilityNamed } from './facilityNamed.ts';
import type { GameGuides } from './GameGuides.ts';
import { FETCH_GOLD, type Guide, WAITS_FOR_PILE } from './Guide.ts';

/** The player fetches the gold at the desk, and has the first post for cleaners built. */
export const employGuide: Guide = function* (guides, hotel) {
  const desk = roleOn(hotel.levelHotelReceptionNode, 'desk');
  const post = hotel.getHotelCleanSiteById('zone1cleaner1');
  const pile = desk?.getStoreTargetNode();
  const site = post && facilityNamed(hotel, post.name);
  if (!desk || !pile || !site) return;
  const isBuilt = () => guides.firstCleanerEmployOver || roleOn(post, 'post')!.selfLevel > 0;
  if (isBuilt()) return;
  // Whoever is sent to the pile finds something there.
  if (desk.getStoreMoney() < FIRST_GOLD.least) desk.forceAddMoney(FIRST_GOLD.gift);
  yield* showPile(guides, hotel, pile);
  guides.gameGuideState = WAITS_FOR_PILE;
  while (guides.gameGuideState === WAITS_FOR_PILE && !isBuilt()) yield;

  const sign = site.getBuildCamera?.() ?? null;
  guides.picture(4);
  guides.trail.lockNode(sign);
  guides.mark(sign);
  while (!isBuilt()) yield;
};

/** The camera flies to the pile and back. */
function* showPile(guides: GameGuides, hotel: HotelDirector, pile: Object3D): Generator<void, void> {
  guides.hold(true);
  yield* rest(2);
  guides.picture(FETCH_GOLD);
  guides.trail.lockNode(pile);
  yield* guides.fly(pile);
  guides.mark(pile);
  yield* rest(30);
  yield* guides.fly(hotel.playerControl);
  guides.hold(false);
}
