import * as glue from '@dimforge/rapier3d/rapier_wasm3d_bg.js';

/** Gives the physics engine its WebAssembly. Nothing of it may be called before. */
export async function startWasm(bytes: Uint8Array<ArrayBuffer>): Promise<void> {
  const imports = { './rapier_wasm3d_bg.js': { ...glue } } as WebAssembly.Imports;
  const { instance } = await WebAssembly.instantiate(bytes, imports);
  glue.__wbg_set_wasm(instance.exports);
}
