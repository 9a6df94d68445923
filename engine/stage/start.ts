import { type Inspection, wantedInspection } from '../inspect/wanted.ts';
import { loadFonts } from '../load/fonts.ts';
import { clock, runClock } from '../time/Clock.ts';
import { drawFrame, makeRenderers, resizeDrawing } from './drawing.ts';
import { fitPage, makeCanvas, placeCanvas, sayWhatIsMissing } from './frame.ts';
import { stage } from './stage.ts';
import { hearTouches } from './touches.ts';

/** What a game says of its page. */
export interface EngineOptions extends Inspection {
  /** The design's size; the height is that of the phone it was drawn for. */
  width: number;
  height: number;
  /** Colour behind everything on the stage. */
  background?: string;
  /** What a wide window shows beside the stage: any CSS background. */
  backdrop?: string;
}

/** Soft dots on a sky, lighter behind the stage. A page that has colours of its own gives it these. */
const BACKDROP = [
  'radial-gradient(circle, #ffffff1f 13px, transparent 14px) 0 0 / 96px 96px',
  'radial-gradient(circle, #ffffff14 8px, transparent 9px) 48px 48px / 96px 96px',
  'radial-gradient(circle at 50% 35%, var(--light, #9fdcff), var(--face, #4a9dff) 60%, var(--lip, #2466d8))',
].join(',');

/** Puts the stage on the page: canvas, both renderers, clock and touches. */
export async function startEngine(options: EngineOptions): Promise<void> {
  const { background = '#ffffff', backdrop = BACKDROP } = options;
  const canvas = makeCanvas(backdrop);
  // Models and the physics engine are unpacked by them.
  if (!globalThis.WebAssembly || !globalThis.DecompressionStream) {
    sayWhatIsMissing('newBrowser');
    await new Promise(() => {});
  }
  const resize = () => fitStage(options, canvas);
  stage.resize(options.width, options.height);
  // Fonts are asked for first: making the renderers keeps the page busy.
  await Promise.all([loadFonts(), makeRenderers(canvas, background)]).catch((error) => {
    sayWhatIsMissing('graphics');
    throw error;
  });
  resize();
  hearTouches(canvas);
  clock.onDraw(drawFrame);
  const inspection = wantedInspection(options);
  if (inspection) void import('../inspect/inspect.ts').then(({ inspect }) => inspect(inspection));
  window.addEventListener('resize', resize);
  window.addEventListener('keydown', (event) => stage.events.emit('keydown', event));
  runClock();
}

function fitStage(design: EngineOptions, canvas: HTMLCanvasElement): void {
  // The phone's keyboard makes the page low while somebody types; the stage keeps its size below it.
  if (document.activeElement instanceof HTMLInputElement && stage.screen.width === window.innerWidth) return;
  const { box, height, density } = fitPage(design, window);
  Object.assign(stage.screen, box);
  placeCanvas(canvas, box);
  stage.resize(design.width, height);
  resizeDrawing(density);
  stage.events.emit('resize');
  drawFrame();
}
