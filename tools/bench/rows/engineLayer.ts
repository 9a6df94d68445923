/*
 * Compares the cost of a frame in two shows that share one interface. Each builds its own scene
 * and nodes from the same helpers, and its `frame` takes a time from which all positions and turns
 * follow, so both draw the same motion. The engine's show has to be built first, because the width
 * of its canvas gives the density for the bare one. Rounds then alternate between the two, and the
 * median of their ratios is the figure.
 */
import { Container, NineSliceSprite, Sprite, WebGLRenderer as StageRenderer, Text, Texture } from 'pixi.js';
import {
  AmbientLight,
  BoxGeometry,
  Mesh,
  MeshLambertMaterial,
  PerspectiveCamera,
  Scene,
  WebGLRenderer,
} from 'three';
import { Label } from '../../../engine/flat/Label.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { drawBelow, drawFrame } from '../../../engine/stage/drawing.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import type { Row } from '../row.ts';

// Runs in the browser. The same moving picture is drawn twice: with the bare libraries, and through the
// engine layer. It has a 3D scene and a screen of buttons, coins and texts over it.

const SIZE = { width: 750, height: 1334 };
const BOXES = 30;
const NODES = 90;
const FRAMES = 6;
const ROUNDS = 15;
const BORDERS = { leftWidth: 40, topHeight: 40, rightWidth: 40, bottomHeight: 40 };

/**
 * `measure` takes `frame` out of the object and calls it bare, so an implementation must not rely
 * on `this`.
 */
interface Show {
  canvas: HTMLCanvasElement;
  /** Moves everything and draws one frame. */
  frame(time: number): void;
}

export async function engineLayer(): Promise<Row[]> {
  const engine = await showEngine();
  const bare = await showBare(engine.canvas.width / SIZE.width);
  // Side by side, and the middle of all rounds: the machine has other work, too.
  const ratios = Array.from({ length: ROUNDS }, (_, round) => {
    // Round 2 draws the times 12 to 17 in both shows, so each ratio compares the same frames.
    const from = round * FRAMES;
    return measure(engine, from) / measure(bare, from);
  });
  ratios.sort((one, other) => one - other);
  const what = 'A 3D scene with a screen over it, against the bare libraries';
  return [{ what, figure: ratios[ROUNDS >> 1]!, unit: '×', most: 1.2 }];
}

/** Milliseconds for a frame. */
function measure({ canvas, frame }: Show, from: number): number {
  // The canvas already has a WebGL 2 context from its renderer, and asking again gives that same
  // one.
  const gl = canvas.getContext('webgl2')!;
  const pixel = new Uint8Array(4);
  const start = performance.now();
  for (let time = from; time < from + FRAMES; time++) {
    frame(time);
    // Waits until the picture is drawn.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  }
  return (performance.now() - start) / FRAMES;
}

/** `density`: pixels for a design unit, as many as the engine gives this screen. */
async function showBare(density: number): Promise<Show> {
  const canvas = document.createElement('canvas');
  const three = new WebGLRenderer({ canvas, stencil: true, antialias: true });
  // The frame clears by hand, once, before anything is drawn.
  three.autoClear = false;
  const flat = new StageRenderer();
  // Both libraries draw into one canvas through this one context, so the screen lands on top of
  // the scene.
  const context = three.getContext() as WebGL2RenderingContext;
  await flat.init({
    canvas,
    context,
    ...SIZE,
    resolution: density,
    clearBeforeRender: false,
    skipExtensionImports: true,
  });
  // `false` leaves the CSS size of the canvas alone; only its pixels change.
  three.setSize(Math.round(SIZE.width * density), Math.round(SIZE.height * density), false);
  const world = makeWorld();
  const root = new Container();
  const face = drawFace();
  // Thirty of each kind by turns: stretched faces, plain faces and texts. `showEngine` has to keep
  // the same pattern, or the ratio would compare different pictures.
  const nodes = Array.from({ length: NODES }, (_, at) => {
    if (at % 3 === 0) return new NineSliceSprite({ texture: face, ...BORDERS, width: 220, height: 110 });
    return at % 3 === 1 ? new Sprite(face) : new Text({ text: `第${at}名`, style: { fontSize: 30 } });
  });
  root.addChild(...nodes);
  return {
    canvas,
    frame(time) {
      move(nodes, time);
      // Each library remembers the GL state it has set. As the other one changes it in between,
      // both must forget theirs before they draw, or they would skip calls that are needed.
      three.resetState();
      three.setRenderTarget(null);
      three.setClearColor('#ffffff', 1);
      three.clear();
      world.draw(three, time);
      flat.resetState();
      // Without `clear: false` the 3D scene just drawn would be wiped away.
      flat.render({ container: root, clear: false });
    },
  };
}

async function showEngine(): Promise<Show> {
  await startEngine(SIZE);
  const world = makeWorld();
  const face = drawFace();
  let now = 0;
  // The callback is given no time of its own here, so it reads `now`, which `frame` sets before it
  // draws.
  drawBelow((three) => world.draw(three, now));
  const nodes = Array.from({ length: NODES }, (_, at) => {
    if (at % 3 === 2) return new Label(`第${at}名`);
    const picture = new Picture();
    picture.texture = face;
    if (at % 3 === 0) {
      // The same insets as `BORDERS`.
      picture.slice = [40, 40, 40, 40];
      picture.resize(220, 110);
    }
    return picture;
  });
  stage.addChild(...nodes);
  return {
    canvas: document.querySelector<HTMLCanvasElement>('#stage')!,
    frame(time) {
      now = time;
      move(nodes, time);
      // The tick of the engine's clock counts towards its cost, which the bare show has no match
      // for.
      clock.step();
      drawFrame();
    },
  };
}

/**
 * Each call makes new boxes with a geometry and a material of their own, so the two renderers
 * share no objects. The boxes stand in six rows of five around the middle.
 */
function makeWorld() {
  const scene = new Scene();
  const camera = new PerspectiveCamera(50, SIZE.width / SIZE.height, 0.1, 100);
  camera.position.z = 8;
  const boxes = Array.from({ length: BOXES }, (_, at) => {
    const box = new Mesh(new BoxGeometry(0.5, 0.5, 0.5), new MeshLambertMaterial({ color: '#ff8844' }));
    box.position.set((at % 5) - 2, Math.floor(at / 5) - 2.5, 0);
    return box;
  });
  scene.add(new AmbientLight('#ffffff', 2), ...boxes);
  return {
    draw(renderer: WebGLRenderer, time: number) {
      for (const box of boxes) box.rotation.y = time / 30;
      renderer.render(scene, camera);
    },
  };
}

function move(nodes: Container[], time: number): void {
  nodes.forEach((node, at) => {
    // Keeps x within 20 to 620 and y within 20 to 1220. The factors of `at` spread the nodes; node
    // 0 at time 0 is at 320, 1220.
    node.position.set(320 + 300 * Math.sin(at * 1.7 + time / 30), 620 + 600 * Math.cos(at * 2.3 + time / 30));
  });
}

function drawFace(): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 110;
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#ffc61e';
  // The corners end 2 + 36 = 38 pixels from the edge, within the borders of 40, so stretching
  // doesn't distort them.
  pen.roundRect(2, 2, 106, 106, 36);
  pen.fill();
  return Texture.from(canvas);
}
