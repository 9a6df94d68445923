import { build, createServer, preview } from 'vite';

const BUILT = '.cache/web';

/** Serves the app twice: as developers see it, and built, from a folder of a plain web server. */
export default async function serve(): Promise<() => Promise<void>> {
  // A file that is saved meanwhile must not reload the pages.
  const dev = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'warn' });
  await dev.listen();
  await build({ build: { outDir: BUILT }, logLevel: 'warn' });
  const built = await preview({ base: '/some/folder/', build: { outDir: BUILT }, preview: { port: 0 } });
  process.env.APP_DEV = dev.resolvedUrls?.local[0];
  process.env.APP_BUILT = built.resolvedUrls?.local[0];
  return async () => {
    await dev.close();
    await built.close();
  };
}
