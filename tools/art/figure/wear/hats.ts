// What people wear on their heads.

export * from './hats/bands.ts';
export * from './hats/brims.ts';
export * from './hats/caps.ts';
export * from './hats/crowns.ts';
