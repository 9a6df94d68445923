import wasm from '@dimforge/rapier3d/rapier_wasm3d_bg.wasm?url';
import { type LoadOptions, loader } from '../load/loader.ts';
import { tryAgain } from '../load/notice.ts';
import { openAnew } from '../load/openAnew.ts';
import { moveBodies } from '../world/solid/contacts.ts';

/** The physics engine itself, for games that let it come before they can begin to load. */
export const bodiesFile = wasm;

/** A script that hasn't come so long after the larger file (milliseconds) may be lost: browsers wait for it for minutes. */
const PATIENCE_MS = 15_000;

let loading: Promise<void> | undefined;

/**
 * Loads the physics engine. Games that throw things about call it beside their first loading. Nothing
 * falls without it: while it can't be had, the player is asked to try again.
 */
export function loadBodies(progress?: LoadOptions['progress']): Promise<void> {
  loading ??= start(progress);
  return loading;
}

async function start(progress: LoadOptions['progress']): Promise<void> {
  try {
    const engine = loader.need(wasm, progress);
    const script = import('./solver/index.ts');
    engine.then(() => doubt(script)).catch(() => {});
    const [{ Simulation, startWasm }] = await Promise.all([script, engine]);
    await startWasm(loader.get(wasm)!);
    loader.forget(wasm);
    const simulation = new Simulation();
    moveBodies((share) => simulation.step(share));
  } catch (error) {
    console.warn(`The physics engine can't be loaded: ${error}`);
    // Not every browser fetches a module again that was missing once.
    await openAnew();
    await new Promise(() => {});
  }
}

/**
 * Asks the player to try again while a script doesn't come. It may only be slow, or he has left the app for a moment:
 * then the game goes on by itself.
 */
async function doubt(script: Promise<unknown>): Promise<void> {
  const silence = new Promise((ends) => setTimeout(ends, PATIENCE_MS, 'silence'));
  if ((await Promise.race([script, silence])) !== 'silence') return;
  console.warn("The physics engine's script doesn't come");
  let isMissing = true;
  void openAnew(() => isMissing);
  await script;
  isMissing = false;
  tryAgain();
}
