import type { WebGLRenderer } from 'three';

type Draw = (renderer: WebGLRenderer) => void;

let three: WebGLRenderer | undefined;
const below: Draw[] = [];

/** The renderer of all 3D scenes. It shares canvas and WebGL context with the 2D stage. */
export function threeRenderer(): WebGLRenderer {
  if (!three) throw new Error('The engine has not been started.');
  return three;
}

/**
 * Adds something that is drawn in every frame, below everything 2D: the 3D scenes, and before them
 * what they show in render targets. The state of the renderer is clean when `draw` is called.
 */
export function drawBelow(draw: Draw): void {
  below.push(draw);
}
