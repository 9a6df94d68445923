import { materialNamed } from '../../../../tools/art/nodes.ts';

/** The dark of a room in which somebody sleeps. */
export const NIGHT = 'night';
Object.assign(materialNamed(NIGHT), { transparent: true, opacity: 0.42 });

/** Soft dark spots below whoever walks about. */
export const SHADE = 'shade';
Object.assign(materialNamed(SHADE), { transparent: true });
