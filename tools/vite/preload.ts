import { readFileSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

type Chunk = Rolldown.OutputChunk & { viteMetadata?: { importedAssets: Set<string> } };

/** What every game asks for first, whatever it shows. */
const ALWAYS = ['fileconfig.json', 'fonts/title.woff2', 'fonts/text.woff2'];

/**
 * Lets the loading screen's files come beside the scripts instead of after them. A game's page names them in a
 * `<meta name="first">`. No more than these: they would hold up the scripts, which ask for everything else.
 */
export function preload(): Plugin {
  return {
    name: 'preload',
    transformIndexHtml: {
      order: 'post',
      handler(html, { filename, bundle = {}, chunk }) {
        const own = /<meta name="first" content="([^"]*)"/.exec(html)?.[1];
        if (own === undefined) return [];
        const folder = relative('.', dirname(filename));
        const versions = JSON.parse(readFileSync(`built/${folder}/version.json`, 'utf8'));
        const files = [...ALWAYS, ...own.split(' ')].map((path) => {
          if (!versions[path]) throw new Error(`${filename} names "${path}", which the game doesn't have`);
          return link(versions[path]);
        });
        const scripts = chunk ? solver(chunk, bundle).map((name) => relative(folder, name)) : [];
        return [link('version.json'), ...files, ...scripts.map(script)];
      },
    },
  };
}

/** As the loader will ask for it, or it would come twice. */
function link(href: string): HtmlTagDescriptor {
  const as = href.startsWith('fonts/') ? 'font' : 'fetch';
  return { tag: 'link', attrs: { rel: 'preload', as, crossorigin: true, href }, injectTo: 'head' };
}

const script = (href: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'modulepreload', crossorigin: true, href },
  injectTo: 'head',
});

/** The scripts that move bodies, if the game has any: another script would ask for them late. */
function solver(entry: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle): string[] {
  return [entry, ...entry.imports.map((name) => bundle[name] as Chunk)]
    .filter(({ viteMetadata }: Chunk) =>
      [...(viteMetadata?.importedAssets ?? [])].some((name) => /wasm$/.test(name)),
    )
    .flatMap(({ dynamicImports }) => dynamicImports);
}
