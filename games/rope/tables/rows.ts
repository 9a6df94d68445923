/** A level: the number in its node's name `Level_<level>`, and the node of its surroundings. */
export interface LevelRow {
  level: number;
  env: string;
}

/** A watch or a hook: its prefab, its icon and its price in coins. */
export interface ModelRow {
  model: string;
  ui: string;
  price: number;
}

/** A glove: its picture, its icon and its price in coins. */
export interface GroveRow {
  texture: string;
  ui: string;
  price: number;
}

export type SkinRow = ModelRow | GroveRow;

/** The name under which the player's record keeps it. */
export const skinName = (row: SkinRow): string => ('texture' in row ? row.texture : row.model);
