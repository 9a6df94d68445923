// Layers of three.js say who sees a mesh. Cameras see the first one.

/** What only throws a shadow: the sun looks at this layer, too. */
export const SHADOWS = 1;

/** Gathered meshes are drawn by somebody else. So far aside nobody looks, and it can be seen where they were. */
const ASIDE = 8;

/** The layers that a mesh belongs to, also when it was put aside. */
export const layersOf = (mask: number): number => (mask >= 1 << ASIDE ? mask >> ASIDE : mask);
export const aside = (mask: number): number => layersOf(mask) << ASIDE;
