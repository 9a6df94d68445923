import { readFileSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

type Chunk = Rolldown.OutputChunk & { viteMetadata?: { importedAssets: Set<string> } };

/** What every game asks for first, whatever it shows. */
const ALWAYS = ['fileconfig.json', 'fonts/title.woff2', 'fonts/text.woff2'];

/**
 * Lets files come beside the scripts instead of after them. A game's page names those of the loading screen in a
 * `<meta name="first">`, and in a `<meta name="next">` the largest ones that its start waits for: these come when
 * the line is free, while the scripts are read.
 */
export function preload(): Plugin {
  return {
    name: 'preload',
    transformIndexHtml: {
      order: 'post',
      handler(html, { filename, bundle = {}, chunk }) {
        const first = named('first', html);
        if (!first) return [];
        const folder = relative('.', dirname(filename));
        const versions = JSON.parse(readFileSync(`built/${folder}/version.json`, 'utf8'));
        const present = (path: string) => {
          if (!versions[path]) throw new Error(`${filename} names "${path}", which the game doesn't have`);
          return versions[path] as string;
        };
        const solver = chunk ? solverOf(chunk, bundle) : { scripts: [], files: [] };
        const fromHere = (name: string) => relative(folder, name);
        return [
          link('version.json'),
          ...[...ALWAYS, ...first].map((path) => link(present(path))),
          ...solver.scripts.map(fromHere).map(script),
          ...[...solver.files.map(fromHere), ...(named('next', html) ?? []).map(present)].map(later),
        ];
      },
    },
  };
}

/** The files that a page names for one of its moments. */
const named = (when: string, html: string) =>
  new RegExp(`<meta\\s+name="${when}"\\s+content="([^"]*)"`).exec(html)?.[1]?.split(/\s+/);

/** As the loader will ask for it, or it would come twice. */
function link(href: string): HtmlTagDescriptor {
  const as = href.startsWith('fonts/') ? 'font' : 'fetch';
  return { tag: 'link', attrs: { rel: 'preload', as, crossorigin: true, href }, injectTo: 'head' };
}

function later(href: string): HtmlTagDescriptor {
  const { attrs, ...rest } = link(href);
  return { ...rest, attrs: { ...attrs, fetchpriority: 'low' } };
}

const script = (href: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'modulepreload', crossorigin: true, href },
  injectTo: 'head',
});

/** What moves bodies, if the game has any: another script would ask for it late. */
function solverOf(entry: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle) {
  const chunks = [entry, ...entry.imports.map((name) => bundle[name] as Chunk)];
  const files = chunks.flatMap(({ viteMetadata }: Chunk) =>
    [...(viteMetadata?.importedAssets ?? [])].filter((name) => /wasm$/.test(name)),
  );
  const scripts = chunks
    .filter(({ viteMetadata }: Chunk) =>
      [...(viteMetadata?.importedAssets ?? [])].some((name) => files.includes(name)),
    )
    .flatMap(({ dynamicImports }) => dynamicImports);
  return { scripts, files };
}
