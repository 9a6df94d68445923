/**
 * Volumes and beams that no shell meets: ranges of blasts, nodes of paths (`lu` is a way, `luEnd` its end),
 * and the boss's light.
 */
export const IGNORED: ReadonlySet<string> = new Set(['Cube', 'lu', 'state', 'luEnd', 'guang']);

/** Loose things that a blast flings through the air. */
export const FLUNG: ReadonlySet<string> = new Set([
  'tree_b_Variant',
  'tree_c_Variant',
  'tree_without_leaves_Variant',
  'trailer_Variant',
  'eat_Variant_2',
  'barricade_tank',
  'barricade-tank',
]);
