/** The games of the house, by their folders. */
export const games = ['runner', 'rope', 'tank', 'dressup', 'nailsalon'] as const;
export type Game = (typeof games)[number];
