import { readFileSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';
import { packedPlace } from './packModels.ts';

type Chunk = Rolldown.OutputChunk & { viteMetadata?: { importedAssets: Set<string> } };

/** What every game asks for first, whatever it shows. */
const ALWAYS = ['fileconfig.json', 'fonts/title.woff2', 'fonts/text.woff2'];

/** Holds what comes next, until the browser has the scripts. */
const NEXT = 'next';
const BRING_NEXT = `document.head.append(document.getElementById('${NEXT}').content)`;

/**
 * Lets files come beside the scripts instead of after them. A game's page names those of the loading screen in a
 * `<meta name="first">`: no more than these, or they would hold up the scripts. In a `<meta name="next">` it names the
 * largest ones that its start waits for. They come from the moment on in which the scripts are there, when the line
 * would be idle until these have been read.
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
          return chunk ? packedPlace(versions[path]) : (versions[path] as string);
        };
        const next = (named('next', html) ?? []).map(present);
        const now = [link('version.json'), ...[...ALWAYS, ...first].map((path) => link(present(path)))];
        if (!chunk) return now;
        const fromHere = (name: string) => relative(folder, name);
        return {
          html: html.replace(`${largest(chunk, bundle)}"`, `$& onload="${BRING_NEXT}"`),
          tags: [
            ...now,
            ...solverOf(chunk, bundle).map(fromHere).map(script),
            { tag: 'template', attrs: { id: NEXT }, children: next.map(link), injectTo: 'head-prepend' },
          ],
        };
      },
    },
  };
}

/** The script that comes last, because it is the largest. */
function largest(entry: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle): string {
  const size = (name: string) => (bundle[name] as Chunk).code.length;
  return entry.imports.reduce((most, name) => (size(name) > size(most) ? name : most));
}

/** The files that a page names for one of its moments. */
const named = (when: string, html: string) =>
  new RegExp(`<meta\\s+name="${when}"\\s+content="([^"]*)"`).exec(html)?.[1]?.split(/\s+/);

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

/** The scripts of what moves bodies, if the game has any: another script would ask for them late. */
function solverOf(entry: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle): string[] {
  const chunks = [entry, ...entry.imports.map((name) => bundle[name] as Chunk)];
  return chunks
    .filter(({ viteMetadata }: Chunk) =>
      [...(viteMetadata?.importedAssets ?? [])].some((name) => /wasm$/.test(name)),
    )
    .flatMap(({ dynamicImports }) => dynamicImports);
}
