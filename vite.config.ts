import { existsSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vite';
import { inPage } from './tools/vite/inPage.ts';
import { lateWasm } from './tools/vite/lateWasm.ts';
import { libraries } from './tools/vite/libraries.ts';
import { namedFiles } from './tools/vite/namedFiles.ts';
import { packModels } from './tools/vite/packModels.ts';
import { pagesApart } from './tools/vite/pagesApart.ts';
import { preload } from './tools/vite/preload.ts';

/** Every page of the app: the hall at the root and one folder per game. */
const gamePages = readdirSync('games')
  .map((game) => `games/${game}/index.html`)
  .filter((page) => existsSync(page));

export default defineConfig({
  base: './',
  // Pages of their own: a missing file is a 404, never another page.
  appType: 'mpa',
  optimizeDeps: libraries,
  plugins: [
    namedFiles(),
    inPage(),
    lateWasm(),
    preload(),
    pagesApart(['games/tank/hotel/index.html']),
    packModels(),
  ],
  // What the art build makes of the art folders; served and shipped as it is.
  publicDir: 'built',
  build: {
    outDir: 'dist',
    emptyOutDir: true,
    target: 'es2022',
    // Whoever passes the app on passes on the licences of what it holds.
    license: { fileName: 'licenses/libraries.md' },
    // The 3D and 2D libraries are that large; no game starts without them.
    chunkSizeWarningLimit: 3000,
    rollupOptions: { input: ['index.html', ...gamePages].map((page) => resolve(page)) },
  },
});
