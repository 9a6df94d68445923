import { WebGLRenderer as StageRenderer } from 'pixi.js';
import { PCFShadowMap, WebGLRenderer } from 'three';
import { guarded } from '../guard.ts';
import { stage } from './stage.ts';

type Draw = (renderer: WebGLRenderer) => void;

let three: WebGLRenderer | undefined;
let flat: StageRenderer | undefined;
const below: Draw[] = [];
let background = '#ffffff';

/** The renderer of all 3D scenes. It shares canvas and WebGL context with the 2D stage. */
export function threeRenderer(): WebGLRenderer {
  if (!three) throw new Error('The engine has not been started.');
  return three;
}

/** The renderer of the 2D stage. */
export function stageRenderer(): StageRenderer {
  if (!flat) throw new Error('The engine has not been started.');
  return flat;
}

/**
 * Adds something that is drawn in every frame, below everything 2D: the 3D scenes, and before them
 * what they show in render targets. The canvas is cleared and the renderer's state clean by then.
 */
export function drawBelow(draw: Draw): void {
  below.push(draw);
}

/** Makes both renderers. They take turns on one canvas, so each forgets the other's state before it draws. */
export async function makeRenderers(canvas: HTMLCanvasElement, color: string): Promise<void> {
  background = color;
  three = new WebGLRenderer({ canvas, stencil: true, antialias: true, alpha: false });
  three.autoClear = false;
  three.shadowMap.type = PCFShadowMap;
  // Some web views let no code be made from texts; PixiJS then goes a longer way.
  if (!mayMakeCode()) await import('pixi.js/unsafe-eval');
  flat = new StageRenderer();
  await flat.init({
    canvas,
    context: three.getContext() as WebGL2RenderingContext,
    width: stage.width,
    height: stage.height,
    clearBeforeRender: false,
    // The stage has its own touches, and reads nothing aloud that PixiJS knows of.
    skipExtensionImports: true,
  });
}

function mayMakeCode(): boolean {
  try {
    return new Function('return true')();
  } catch {
    return false;
  }
}

/** Gives the canvas `density` pixels for each design unit of the stage. */
export function resizeDrawing(density: number): void {
  stageRenderer().resize(stage.width, stage.height, density);
  threeRenderer().setSize(Math.round(stage.width * density), Math.round(stage.height * density), false);
}

/** Draws the whole picture: first what lies below, then the stage. */
export function drawFrame(): void {
  if (!three || !flat) return;
  const renderer = three;
  // What was drawn now would leave broken shaders behind; both renderers begin anew by themselves.
  if (renderer.getContext().isContextLost()) return;
  renderer.resetState();
  renderer.setRenderTarget(null);
  renderer.setClearColor(background, 1);
  renderer.clear();
  for (const draw of below) guarded(() => draw(renderer));
  flat.resetState();
  flat.render({ container: stage, clear: false });
}
