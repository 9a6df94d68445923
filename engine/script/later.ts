import type { Layout } from '../flat/description.ts';
import { registerScript, scriptNamed } from './registry.ts';

type ScriptClass = Parameters<typeof registerScript>[1];
export type LaterScripts = Record<string, () => Promise<ScriptClass>>;

const later: LaterScripts = {};

/** Names scripts that can be done without at first. Each is fetched with the first layout that attaches it. */
export function registerLater(scripts: LaterScripts): void {
  Object.assign(later, scripts);
}

/** Brings the scripts that a layout names and that nobody has needed before. Answers whether all are there. */
export async function bringScripts(layout: Layout): Promise<boolean> {
  const missing = scriptsIn(layout).filter((key) => key in later && !scriptNamed(key));
  try {
    await Promise.all(missing.map(async (key) => registerScript(key, await later[key]!())));
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

function scriptsIn({ scripts = [], children = [] }: Layout): string[] {
  return [...scripts.map(({ is }) => is), ...children.flatMap(scriptsIn)];
}
