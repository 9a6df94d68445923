import { relative } from 'node:path';
import type { Plugin } from 'vite';
import { make, makeAnew } from './make.ts';

/**
 * Files of the web root that others ask for by name: the phone, hosts, the games' SDK, developers. Scripts
 * come in one piece each.
 */
const FILES: Record<string, string> = {
  'css/index.css': 'shell/index.css',
  'js/index.js': 'shell/index.ts',
  // The same functions twice: the first for the app's own pages; games ask for the second, which a host of its own may
  // serve.
  'js/bridge.js': 'shell/bridge.ts',
  'commJs/bridge.js': 'shell/bridge.ts',
  'commJs/runtime.js': 'phone/start.ts',
  'games/runner/res/game.js': 'games/runner/host/subPackage.ts',
  'game.html': 'shell/pages/game.html',
  'test.html': 'shell/pages/test.html',
  'test1.html': 'shell/pages/test1.html',
  'icon.svg': 'shell/look/svg/icon.svg',
  'licenses/title-font.txt': 'node_modules/@expo-google-fonts/zcool-kuaile/LICENSE_FONT',
  'licenses/text-font.txt': 'node_modules/@expo-google-fonts/noto-sans-sc/LICENSE_FONT',
};
const TYPES = {
  css: 'text/css',
  js: 'text/javascript',
  html: 'text/html',
  svg: 'image/svg+xml',
  txt: 'text/plain',
};

/** Pages show these without importing them; the art build writes `version.json` last, when all that is new is there. */
const RELOADS = /^(shell|phone|sdkConfig)\/|^built\/games\/\w+\/version\.json$/;

/** Serves these files, and puts them into the build. */
export function namedFiles(): Plugin {
  return {
    name: 'named-files',
    configureServer(server) {
      server.middlewares.use(async (request, answer, next) => {
        const name = new URL(request.url ?? '/', 'http://page').pathname.slice(1);
        if (!Object.hasOwn(FILES, name)) return next();
        try {
          const content = await make(FILES[name]!);
          const type = TYPES[name.split('.').at(-1) as keyof typeof TYPES];
          answer.setHeader('Content-Type', `${type}; charset=utf-8`).end(content);
        } catch (error) {
          next(error);
        }
      });
      server.watcher.on('change', (file) => {
        makeAnew();
        if (RELOADS.test(relative(server.config.root, file))) server.hot.send({ type: 'full-reload' });
      });
    },
    async generateBundle() {
      for (const [fileName, source] of Object.entries(FILES)) {
        this.emitFile({ type: 'asset', fileName, source: await make(source) });
      }
    },
  };
}
