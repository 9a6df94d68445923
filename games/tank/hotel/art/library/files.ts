import type { AnimatorExtras } from '../../../../../engine/world/extras.ts';

const FOLDER = 'res/Scene/Hotel/';
export const SCENE = `${FOLDER}Hotel.ls`;
/** Everybody and everything that comes and goes. */
export const LIBRARY = `${FOLDER}HotelModel.lh`;

/** Moves that end. All others go round. */
const ONCE = ['Sleep', 'Qichuang', 'Sit', 'SitUp'];
export const PEOPLE_STATES: NonNullable<AnimatorExtras['states']> = Object.fromEntries(
  ONCE.map((name) => [name, { loop: false }]),
);
