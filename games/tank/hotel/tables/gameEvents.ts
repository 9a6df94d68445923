/** The events that the game fires itself. All others follow from what the player has paid for. */
export const FIRST_GUEST_WAITS = 'event14';
export const FIRST_ROOM_IS_CLEAN = 'event3';
export const STARS_FOR_WING_2 = 'event15';
export const STARS_FOR_WING_3 = 'event32';
