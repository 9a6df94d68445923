/** Where the dressing stands. */
export enum gState {
  /** The level is shown, and waits for its start. */
  START,
  CLOTH_CHOOSE,
  SPRAY_CHOOSE,
  SPRAY,
  BRUSH_CHOOSE,
  BRUSH,
  JEWELRY_CHOOSE,
  /** The look is judged and photographed. */
  RESULT,
  /** A level is being set up. */
  LOADING,
}
