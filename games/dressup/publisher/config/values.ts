/** A record of switches as the publisher's server sends it: numbers may come as words. */
export type Config = Readonly<Record<string, unknown>>;

/** What isn't a record counts as an empty one. */
export const recordOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : {};

/** The number 1, or a word for it. */
export const isOne = (value: unknown): boolean => isFilled(value) && Number(value) === 1;

/** Everything but a missing value, false, 0 and the empty text. */
export const isFilled = (value: unknown): boolean => Boolean(value);

/** Two texts are the same to the letter; a number and a text when they mean the same number. */
export const isSame = (one: unknown, other: unknown): boolean =>
  typeof one === 'string' && typeof other === 'string' ? one === other : Number(one) === Number(other);
