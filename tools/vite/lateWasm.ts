import type { Plugin } from 'vite';

const NOTHING = '\0late-wasm';

/**
 * The physics engine's WebAssembly comes through the games' loader, which asks again when the network
 * fails. Imported by the package itself, it would then be missing until the page is opened anew.
 */
export function lateWasm(): Plugin {
  return {
    name: 'late-wasm',
    enforce: 'pre',
    resolveId(source, importer) {
      return source.endsWith('.wasm') && importer?.includes('/@dimforge/') ? NOTHING : undefined;
    },
    load: (id) => (id === NOTHING ? 'export {};' : undefined),
  };
}
