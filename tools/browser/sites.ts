import { build, createServer, preview } from 'vite';
import { packed } from '../vite/packed.ts';

const BUILT = '.cache/web';

export interface Sites {
  /** The app as developers see it. */
  dev: string;
  /** The built app, in a folder of a plain web server. */
  built: string;
  close(): Promise<void>;
}

/** Serves the app in both ways, for tests and measurements. */
export async function openSites(): Promise<Sites> {
  // A file that is saved meanwhile must not reload the pages.
  const dev = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'warn' });
  await dev.listen();
  await build({ build: { outDir: BUILT }, logLevel: 'warn' });
  const built = await preview({
    base: '/some/folder/',
    build: { outDir: BUILT },
    preview: { port: 0 },
    plugins: [packed()],
  });
  return {
    dev: dev.resolvedUrls!.local[0]!,
    built: built.resolvedUrls!.local[0]!,
    async close() {
      await dev.close();
      await built.close();
    },
  };
}
