/** The first five letters of an id name its wing: "zone1" of "zone1room3". */
export const wingOf = (id: string): string => id.slice(0, 5);
