import type { Object3D } from 'three';
import { BUILD } from '../facilities/offers.ts';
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
  const isPoor = () => hotel.purse.gold < roleOn(post, 'post')!.priceOf(BUILD);
  // Whoever has fetched it and opens the page again isn't given it anew.
  if (isPoor() && desk.getStoreMoney() < FIRST_GOLD.least) desk.forceAddMoney(FIRST_GOLD.gift);
  if (desk.getStoreMoney() > 0) {
    yield* showPile(guides, hotel, pile);
    guides.gameGuideState = WAITS_FOR_PILE;
    while (guides.gameGuideState === WAITS_FOR_PILE && !isBuilt()) yield;
  }

  while (!isBuilt()) {
    // Whoever has spent it elsewhere finds more on the pile.
    const isShort = isPoor() && desk.getStoreMoney() > 0;
    const goal = isShort ? pile : site.getBuildCamera?.();
    guides.picture(isShort ? FETCH_GOLD : 4);
    guides.trail.lockNode(goal ?? null);
    guides.mark(goal);
    yield;
  }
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
