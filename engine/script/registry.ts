import type { Script } from './Script.ts';

type AnyScript = new () => Script;

const kinds = new Map<string, AnyScript>();

/** Gives a script class the name under which scene files and prefabs attach it. */
export function registerScript(key: string, kind: AnyScript): void {
  kinds.set(key, kind);
}

export function scriptNamed(key: string): AnyScript | undefined {
  return kinds.get(key);
}
