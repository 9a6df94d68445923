import { dirname, join } from 'node:path';
import type { Plugin } from 'vite';
import { make } from './make.ts';

/** A style sheet or script that a page marks with the word `inline`. */
const MARKED = /<(?:link|script)\b[^>]*\s(?:href|src)="([^"]+)"[^>]*\sinline\b[^>]*>(?:<\/script>)?/g;

/** Puts such files into the page itself: they are there with it, whatever the network loses afterwards. */
export function inPage(): Plugin {
  return {
    name: 'in-page',
    transformIndexHtml: {
      order: 'pre',
      async handler(html, { filename }) {
        const contents = new Map<string, string>();
        for (const [tag, path] of html.matchAll(MARKED)) {
          const content = await make(join(dirname(filename), path!));
          const kind = tag.startsWith('<link') ? 'style' : 'script';
          contents.set(tag, `<${kind}>${content.trim()}</${kind}>`);
        }
        return html.replace(MARKED, (tag) => contents.get(tag)!);
      },
    },
  };
}
