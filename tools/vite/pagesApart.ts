import { build, type Plugin, type Rolldown } from 'vite';
import { inPage } from './inPage.ts';
import { lateWasm } from './lateWasm.ts';

/**
 * Builds pages that few players open, each with scripts of its own. Together with the games they would make all
 * starts slower: what pages share is cut into the more pieces, the more pages there are.
 */
export function pagesApart(pages: readonly string[]): Plugin {
  return {
    name: 'pages-apart',
    apply: 'build',
    async generateBundle() {
      const { output } = (await build({
        configFile: false,
        base: './',
        publicDir: false,
        logLevel: 'warn',
        plugins: [inPage(), lateWasm()],
        build: {
          write: false,
          target: 'es2022',
          chunkSizeWarningLimit: 3000,
          rolldownOptions: { input: [...pages] },
        },
      })) as Rolldown.RolldownOutput;
      for (const made of output) {
        const source = made.type === 'asset' ? made.source : made.code;
        const isPage = made.fileName.endsWith('.html');
        this.emitFile({
          type: 'asset',
          fileName: made.fileName,
          source: isPage ? seenFromBase(String(source)) : source,
        });
      }
    },
  };
}

/** Vite names scripts as seen from the page's own folder, also where the page says that all is seen from the one above. */
const seenFromBase = (html: string): string =>
  html.includes('<base href="../"') ? html.replace(/"\.\.\/(?=[./]*assets\/)/g, '"') : html;
