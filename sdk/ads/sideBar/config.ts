import type { SliderBarConfig } from '../../core/TavoSdk.ts';

/** What the side-bar page needs to know of the game. A game says it before it asks for the key. */
export const sideBar: { config?: SliderBarConfig } = {};

/** Told over the SDK's events when the player has taken the reward. */
export const RECEIVED = 'SliderBar_EVENT_RECEIVE';
