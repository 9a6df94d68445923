import { readFileSync } from 'node:fs';
import { build, type Rolldown } from 'vite';

const made = new Map<string, Promise<string>>();

/** What a source becomes for the browser, in one piece with all that it asks for. */
export function make(source: string): Promise<string> {
  if (!made.has(source)) made.set(source, bundle(source));
  return made.get(source)!;
}

/** Sources have changed. */
export const makeAnew = () => made.clear();

async function bundle(source: string): Promise<string> {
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
