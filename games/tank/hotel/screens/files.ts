/** The file of one of the hotel's screens. */
export const screenFile = (name: string): string => `UIPanel/hotel/${name}.json`;
/** The picture of a room's look. */
export const lookFile = (level: number, style: number): string => `UIRes/hotel/looks/${level}-${style}.png`;
