import type { SliderBarConfig } from '../../core/TavoSdk.ts';

/** What the side-bar page needs to know of the game. A game says it before it asks for the key. */
export const sideBar: { sliderBarConfig?: SliderBarConfig } = {};

/** Told over the SDK's events when the player has taken the reward. */
export const EVENT_RECEIVE = 'SliderBar_EVENT_RECEIVE';
