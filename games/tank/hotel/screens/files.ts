/** The file of one of the hotel's screens. */
export const screenFile = (name: string): string => `UIPanel/hotel/${name}.json`;
