import { AnimationMixer, type Object3D } from 'three';
import { loader } from '../../engine/load/loader.ts';
import { resizeDrawing, stageRenderer, threeRenderer } from '../../engine/stage/drawing.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { bindClip } from '../../engine/world/clips.ts';
import type { Model } from '../../engine/world/gltf.ts';
import { LevelController } from '../../games/runner/course/LevelController.ts';
import { GameController } from '../../games/runner/race/GameController.ts';
import { CLASSIC, LevelState } from '../../games/runner/race/LevelState.ts';
import { AnimType } from '../../games/runner/runner/AnimType.ts';
import { Global } from '../../games/runner/save/Global.ts';
import type { Row } from './row.ts';

// Runs in the page of the runner, on the game that stands there at its start line.

/** Ticks, and then pictures, that are measured together: single ones are too short for the page's clock. */
const TICKS = 30;
const PICTURES = 10;
/** Pixels for a design unit. Pictures this small cost the card nothing: what is left are the scripts. */
const TINY = 0.02;
/** Rounds of these that a race lasts at most. */
const LONGEST = 360;

const pixel = new Uint8Array(4);

/** Milliseconds for each time. */
function timeOf(act: () => void, times = 1): number {
  // Waits until the card has drawn what it was given before.
  const gl = threeRenderer().getContext();
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  const start = performance.now();
  for (let time = 0; time < times; time++) act();
  return (performance.now() - start) / times;
}

function median(values: number[]): number {
  return values.sort((one, other) => one - other)[values.length >> 1]!;
}

/** Runs a whole race by hand, and draws a picture now and then. */
export function raceCosts(longest = LONGEST): Row[] {
  clock.step(120);
  resizeDrawing(TINY);
  GameController.instance.startPlayerGame();
  const ticks: number[] = [];
  const ratios: number[] = [];
  let [calls, triangles] = [0, 0];
  for (let round = 0; GameController.levelState === LevelState.Playing && round < longest; round++) {
    const tick = timeOf(() => clock.step(), TICKS);
    const picture = timeOf(() => clock.draw(), PICTURES);
    const { render } = threeRenderer().info;
    calls = Math.max(calls, render.calls);
    triangles = Math.max(triangles, render.triangles);
    ticks.push(tick);
    ratios.push((tick + picture) / timeOf(drawBare, PICTURES));
  }
  const build = timeOf(() => {
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
    clock.step();
    clock.draw();
  });
  const race = 'A race of six';
  return [
    { what: `${race}: one tick`, figure: median(ticks), unit: 'ms', most: 1 },
    {
      what: `${race}: a frame’s scripts, against the bare libraries`,
      figure: median(ratios),
      unit: '×',
      most: 1.3,
    },
    { what: `${race}: draw calls, at most`, figure: calls, unit: '', most: 120 },
    { what: `${race}: triangles, at most`, figure: triangles, unit: '', most: 150_000 },
    { what: 'The next race: until its course is seen', figure: build, unit: 'ms', most: 300 },
  ];
}

const MOVES = 'res/EngineScene_ObjScene/Conventional/moves.lh';
const mixers = new Map<object, AnimationMixer>();

/** Lets a model run, as three.js alone would. */
function mixerOf(model: Object3D): AnimationMixer {
  let mixer = mixers.get(model);
  if (!mixer) {
    mixer = new AnimationMixer(model);
    mixers.set(model, mixer);
    const run = loader.get<Model>(MOVES)!.clips.find(({ name }) => name === AnimType.run)!;
    mixer.clipAction(bindClip(model, run)).play();
  }
  return mixer;
}

/** The same picture as three.js and PixiJS alone would draw it: clips, places, scene, screens. */
function drawBare(): void {
  const renderer = threeRenderer();
  const { mainScene: world, runners } = Global;
  renderer.resetState();
  renderer.setRenderTarget(null);
  renderer.clear();
  for (const { body } of runners) {
    if (body.model) mixerOf(body.model).update(1 / 60);
  }
  world.matrixWorldAutoUpdate = true;
  renderer.render(world, world.camera!);
  world.matrixWorldAutoUpdate = false;
  stageRenderer().resetState();
  stageRenderer().render({ container: stage, clear: false });
}
