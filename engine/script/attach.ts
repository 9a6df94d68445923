import { addScript } from './life.ts';
import { scriptNamed } from './registry.ts';
import type { Script } from './Script.ts';

/** A script as a file names it: by its registered key, with the values of its fields. */
export interface ScriptNote {
  is: string;
  /** `{ node: 'box/mark' }` stands for the node at that path in the same file. */
  with?: Record<string, unknown>;
}

/** Attaches the scripts that a file names for a node. `find` answers with nodes of that file. */
export function attachScripts(
  node: Script['owner'],
  notes: readonly ScriptNote[],
  find: (path: string) => Script['owner'] | undefined,
): void {
  for (const { is, with: values = {} } of notes) {
    const kind = scriptNamed(is);
    if (!kind) {
      console.warn(`No script is registered as "${is}"`);
      continue;
    }
    const fields = Object.entries(values).map(([name, value]) => [name, meant(value, find)]);
    addScript(node, kind, Object.fromEntries(fields));
  }
}

function meant(value: unknown, find: (path: string) => unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => meant(item, find));
  const isNode = typeof value === 'object' && value !== null && 'node' in value;
  return isNode ? find(String(value.node)) : value;
}
