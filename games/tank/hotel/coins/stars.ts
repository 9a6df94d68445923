/*
 * Adds earned stars to the saved total, moves the hotel up a level or sets off a milestone event
 * when that total is high enough, then saves and shows the gain at the player's head.
 */
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { STARS_PER_LEVEL } from '../rules.ts';
import { STARS_FOR_WING_2, STARS_FOR_WING_3 } from '../tables/gameEvents.ts';

/** With so many stars something opens, and the next goal is set. */
const MILESTONES: Readonly<Record<number, { next: number; event: string }>> = {
  30: { next: 60, event: STARS_FOR_WING_2 },
  60: { next: 999, event: STARS_FOR_WING_3 },
};

/** Adds stars. At most one level and one milestone are reached at a time. */
export function addStar(hotel: HotelDirector, count: number): void {
  const stars = UserStore.getUserData('money') + count;
  UserStore.setUserData('money', stars);
  const level = UserStore.getUserData('hotelLevel');
  // Stars aren't used up by a level, so the bar rises with it: leaving level 3 takes three times
  // STARS_PER_LEVEL in all.
  if (stars >= STARS_PER_LEVEL * level) {
    UserStore.setUserData('hotelLevel', level + 1);
    SoundPlayer.playSound('hotel/level_up');
    hotel.zoulangxianshi();
  }
  const goal = UserStore.getUserData('starEvent');
  // The goal is also the key of its row: 31 stars against goal 30 find it, and 60 comes next. Goal
  // 999 has no row, so nothing follows it.
  const milestone = stars >= goal ? MILESTONES[goal] : undefined;
  if (milestone) {
    UserStore.setUserData('starEvent', milestone.next);
    hotel.levelEventTrigger(milestone.event);
  }
  SoundPlayer.playSound('hotel/HuoQuXingXing');
  UserStore.saveData();
  hotel.hud?.refreshStarUI();
  const screenPos = hotel.scenePosToScreenPos(placeOf(hotel.player.playerHeadNode));
  hotel.hud?.addMoneyEffectUI({ screenPos, moneyCount: count });
}
