/** Three numbers, such as "0,1.5,-3". */
export type VectorText = string;

/** A place in the parent; angles in degrees. */
export interface TransformConfig {
  position?: VectorText;
  euler?: VectorText;
  scale?: VectorText;
}

/** What is different in one copy of a prefab, or in a child of it. */
export interface DifferConfig {
  child?: (DifferConfig & { index: number })[];
  /** Added to what `transform` sets. */
  _transform?: TransformConfig;
  transform?: TransformConfig;
}

/** A node of the scene file: a prefab, or a group of further nodes. */
export interface NodeConfig {
  name: string;
  prefabName?: string;
  transform?: TransformConfig;
  prefabDiffer?: DifferConfig;
  child?: NodeConfig[];
  /** A wave of villains: until it comes, after so many seconds at most, nothing of it is there. */
  comesAfter?: number;
}
