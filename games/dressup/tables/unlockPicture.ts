/** How a garment looks that is given to the player, by its id. */
export const unlockPicture = (garment: number): string => `res/unlock/${garment}.png`;
