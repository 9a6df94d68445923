type Digit = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9;
type Written<Text> = Text extends `${infer Value extends number}` ? Value : never;

/** A part of a whole, from 0 to 1 in hundredths. The compiler tells of a 50 that was to be 0.5. */
export type Share = 0 | 1 | Written<`0.${Exclude<Digit, 0>}` | `0.${Digit}${Exclude<Digit, 0>}`>;
