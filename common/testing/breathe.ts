/** Lets files and answers come that need no time of the game. */
export const breathe = () => new Promise<void>((next) => setTimeout(next));
