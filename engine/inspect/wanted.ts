/** What a developer may look at while a game runs. */
export interface Inspection {
  /** Pictures a second, draw calls, triangles, nodes. */
  stat?: boolean;
  /** The boxes of all that can be touched. */
  physicsDebug?: boolean;
}

/** What the game's switches ask for, or the address of the page: `?debug=true` shows everything. */
export function wantedInspection({ stat, physicsDebug }: Inspection): Inspection | undefined {
  const all = new URLSearchParams(location.search).get('debug') === 'true';
  return all || stat || physicsDebug ? { stat: all || stat, physicsDebug: all || physicsDebug } : undefined;
}
