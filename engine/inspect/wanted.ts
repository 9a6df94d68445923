/** What a developer may look at while a game runs. */
export interface Inspection {
  /** All of it. */
  debug?: boolean;
  /** Pictures a second, draw calls, triangles, nodes. */
  stat?: boolean;
  /** The boxes of all that can be touched. */
  physicsDebug?: boolean;
}

/** What the game's switches ask for, or the address of the page: `?debug=true` shows everything. */
export function wantedInspection({ debug, stat, physicsDebug }: Inspection): Inspection | undefined {
  const all = debug || new URLSearchParams(location.search).get('debug') === 'true';
  return all || stat || physicsDebug ? { stat: all || stat, physicsDebug: all || physicsDebug } : undefined;
}
