/*
 * Answers a preview's requests for scripts, styles and JSON with gzipped files from the build
 * folder, kept in memory from then on. Other requests go on to the next handler.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Plugin } from 'vite';

const TYPES = { js: 'text/javascript', css: 'text/css', json: 'application/json' };

/** Packs texts and programs on their way, as web servers do and a preview does not. */
export function packed(): Plugin {
  return {
    name: 'packed',
    configurePreviewServer({ middlewares, config }) {
      const made = new Map<string, Buffer>();
      middlewares.use(async (request, answer, next) => {
        const { pathname } = new URL(request.url ?? '/', 'http://page');
        const type = TYPES[pathname.split('.').at(-1) as keyof typeof TYPES];
        if (!type) return next();
        try {
          // Cuts off the base except its last slash: with the base /app/, /app/js/index.js becomes
          // /js/index.js.
          const file = join(config.build.outDir, pathname.slice(config.base.length - 1));
          const content = made.get(file) ?? gzipSync(await readFile(file));
          made.set(file, content);
          answer.setHeader('Content-Type', type).setHeader('Content-Encoding', 'gzip').end(content);
        } catch {
          // What can't be read is left to the next handler too.
          next();
        }
      });
    },
  };
}
