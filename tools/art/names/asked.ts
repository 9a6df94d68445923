import { readFileSync } from 'node:fs';
import { complaints } from '../../tests/complaints.ts';

/** These types stand wherever code hands on a name that a layout has to hold. */
const TYPES = 'engine/flat/names.ts';
const KINDS = { PartPath: 'part', ControllerName: 'controller', TransitionName: 'transition' } as const;

/** A name by which code asks for something in a layout. A `*` in it is known only in play. */
export interface Asked {
  file: string;
  line: number;
  kind: (typeof KINDS)[keyof typeof KINDS];
  name: string;
}

/** Tells the compiler that there are no such names, and hears where code asks for which. */
export function askedNames(): Asked[] {
  const none = readFileSync(TYPES, 'utf8').replace(/type (\w+) = string/g, "type $1 = '$1'");
  return complaints({ [TYPES]: none }).flatMap(({ file, pos, text }) => {
    const [, given = '', type] = /ype '(.*)' is not assignable to .*"(\w+)"/.exec(text) ?? [];
    const kind = KINDS[type as keyof typeof KINDS];
    if (!kind) return [];
    const line = readFileSync(file, 'utf8').slice(0, pos).split('\n').length;
    return namesIn(given).map((name) => ({ file, line, kind, name }));
  });
}

/** The names in a type: `"coin" | "gold"`, `item${number}`, or the keys of `{ coin: typeof Label }`. */
function namesIn(type: string): string[] {
  const names = type.startsWith('{') ? type.matchAll(/(\w+): typeof/g) : type.matchAll(/["`](.+?)["`]/g);
  return [...names].map(([, name]) => name!.replace(/\$\{\w+\}|PartPath/g, '*'));
}
