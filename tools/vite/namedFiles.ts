import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';

/**
 * Files of the web root that others ask for by name: the phone, hosts, the games' SDK, developers. Scripts
 * come in one piece each.
 */
const FILES: Record<string, string> = {
  'css/index.css': 'shell/index.css',
  'css/game.css': 'shell/game.css',
  'js/index.js': 'shell/index.ts',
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

/** Serves these files, and puts them into the build. */
export function namedFiles(): Plugin {
  return {
    name: 'named-files',
    configureServer(server) {
      const made = new Map<string, Promise<string>>();
      server.middlewares.use(async (request, answer, next) => {
        const name = new URL(request.url ?? '/', 'http://page').pathname.slice(1);
        if (!Object.hasOwn(FILES, name)) return next();
        try {
          if (!made.has(name)) made.set(name, make(FILES[name]!));
          const content = await made.get(name);
          const type = TYPES[name.split('.').at(-1) as keyof typeof TYPES];
          answer.setHeader('Content-Type', `${type}; charset=utf-8`).end(content);
        } catch (error) {
          next(error);
        }
      });
      server.watcher.on('change', (file) => {
        made.clear();
        if (/^(shell|phone|sdkConfig)\//.test(relative(server.config.root, file)))
          server.hot.send({ type: 'full-reload' });
      });
    },
    async generateBundle() {
      for (const [fileName, source] of Object.entries(FILES)) {
        this.emitFile({ type: 'asset', fileName, source: await make(source) });
      }
    },
  };
}

async function make(source: string): Promise<string> {
  const isStyle = source.endsWith('.css');
  if (!isStyle && !source.endsWith('.ts')) return readFileSync(source, 'utf8');
  const result = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: {
      write: false,
      target: 'es2022',
      // Pictures travel inside the script.
      assetsInlineLimit: Number.MAX_SAFE_INTEGER,
      rolldownOptions: { input: source, output: { format: isStyle ? 'es' : 'iife' } },
    },
  })) as Rolldown.RolldownOutput;
  // The only file: a script, or styles.
  const [made] = result.output as (Rolldown.OutputAsset | Rolldown.OutputChunk)[];
  return made?.type === 'asset' ? String(made.source) : made!.code;
}
