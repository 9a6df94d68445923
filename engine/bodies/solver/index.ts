export { Simulation } from './Simulation.ts';
export { startWasm } from './wasm.ts';
