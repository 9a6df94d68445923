// Round things that everything is made of. Lengths are those of whatever is drawn.

export * from './solids/ball.ts';
export * from './solids/box.ts';
export * from './solids/loft.ts';
export * from './solids/pillow.ts';
export * from './solids/slab.ts';
export * from './solids/tube.ts';
