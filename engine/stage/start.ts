export interface EngineOptions {
  /** The design's size; the height is that of the phone it was drawn for. */
  width: number;
  height: number;
  /** Colour behind everything. */
  background?: string;
}

/** Puts the stage on the page: canvas, both renderers, clock and touches. */
export async function startEngine(_options: EngineOptions): Promise<void> {}
