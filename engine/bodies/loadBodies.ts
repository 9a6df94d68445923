import { moveBodies } from '../world/solid/contacts.ts';

let loading: Promise<void> | undefined;

/** Loads the physics engine. Games that throw things about call it beside their first loading. */
export function loadBodies(): Promise<void> {
  loading ??= start().catch((error) => {
    // The next call tries again.
    loading = undefined;
    throw error;
  });
  return loading;
}

async function start(): Promise<void> {
  const { Simulation } = await import('./solver/Simulation.ts');
  const simulation = new Simulation();
  moveBodies((share) => simulation.step(share));
}
