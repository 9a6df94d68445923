/** Where the camera stands, and how it is turned, in degrees. */
export interface View {
  x: number;
  y: number;
  z: number;
  pitch: number;
  yaw: number;
}

/** Before the figure. */
export const HOME: View = { x: 0.53, y: 1.23, z: 0.72, pitch: -8.65, yaw: 90 };
/** Before the stand that carries the garment. */
export const STAND: View = { x: 0, y: 0.76, z: 1.68, pitch: 2.9, yaw: 0 };
