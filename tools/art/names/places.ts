import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { allGames } from '../../../sdkConfig/games.ts';
import { filesBelow } from '../build/paths.ts';
import type { Asked } from './asked.ts';
import { readTree, type Tree } from './tree.ts';

/** What code speaks of by a name: a file with a screen, a component, or a part with a script of its own. */
export interface Place {
  name: string;
  kind: 'screen' | 'component' | 'script';
  file: string;
  /** The game whose layout it is in; none for the SDK's. */
  game: string | undefined;
  tree: Tree;
}

/** The SDK's prefabs are alike in all games but for their colours. */
const LAYOUTS = ['built/games', `built/sdkPref/${allGames[0]}`]
  .flatMap(filesBelow)
  .filter((file) => /\.(json|txt|bin)$/.test(file));

const gameOf = (file: string) => /\bgames\/(\w+)/.exec(file)?.[1];
/** What a path is called in short: `script/core/PanelWin`, `UIPanel/Win.json`. */
const shortName = (path: string) => basename(path).replace(/\.\w+$/, '');

function placesIn(file: string): Place[] {
  const content = readFileSync(file);
  if (!content.includes('"is":')) return [];
  const game = gameOf(file);
  const scripted = (tree: Tree): Place[] => [
    ...tree.scripts!.map((key): Place => ({ name: shortName(key), kind: 'script', file, game, tree })),
    ...tree.children.flatMap(scripted),
  ];
  const whole = readTree(file, content);
  const kind = whole.components ? 'component' : 'screen';
  return Object.entries(whole.components ?? { [shortName(file)]: whole }).flatMap(([name, tree]) => [
    { name, kind, file, game, tree },
    ...scripted(tree),
  ]);
}

export const places = LAYOUTS.flatMap(placesIn);

/** Knows of which places each file of code speaks. */
export class Speakers {
  private readonly texts: ReadonlyMap<string, string>;
  /** Files that import a file. */
  private readonly users = new Map<string, string[]>();
  /** Components that only tables name: any class of their game may fill them. */
  readonly inTables: readonly Place[];

  constructor(
    code: readonly string[],
    private readonly asked: readonly Asked[],
  ) {
    this.texts = new Map(code.map((file) => [file, readFileSync(file, 'utf8')]));
    for (const [file, text] of this.texts)
      for (const [, path] of text.matchAll(/'(\.\.?\/[^']+\.ts)'/g)) {
        const used = join(dirname(file), path!);
        this.users.set(used, [...(this.users.get(used) ?? []), file]);
      }
    const named = (files: string[]) => new Set(files.flatMap((file) => this.named(file)));
    const byClasses = named(code.filter((file) => this.isClass(file)));
    const byOthers = named(code.filter((file) => !this.isClass(file)));
    this.inTables = [...byOthers].filter((place) => place.kind === 'component' && !byClasses.has(place));
  }

  /**
   * A class speaks of the component or the script that its file names. Where there is none, and in functions, the
   * places of those who use them count, too.
   */
  placesOf(file: string, seen = new Set<string>()): Place[] {
    if (seen.has(file)) return [];
    seen.add(file);
    const own = this.named(file);
    if (own.some(({ kind }) => kind !== 'screen') && this.isClass(file))
      return [...own, ...this.inTables.filter(({ game }) => game === gameOf(file))];
    const users = this.users.get(file) ?? [];
    return [...new Set([...own, ...users.flatMap((user) => this.placesOf(user, seen))])];
  }

  private isClass(file: string): boolean {
    return /^(export )?(abstract )?class /m.test(this.texts.get(file)!);
  }

  /** Parts may be called like components. */
  private isPart(file: string, name: string): boolean {
    return this.asked.some((asked) => asked.file === file && asked.kind === 'part' && asked.name === name);
  }

  private named(file: string): Place[] {
    const words = this.texts.get(file)!.matchAll(/'([^'\s]+)'|^(?:export )?(?:abstract )?class (\w+)/gm);
    const names = new Set([...words].map(([, quoted, declared]) => declared ?? shortName(quoted!)));
    const game = gameOf(file);
    const known = places.filter(
      (place) =>
        names.has(place.name) &&
        (place.game === game || (!game && place.kind === 'script')) &&
        !(place.kind === 'component' && this.isPart(file, place.name)),
    );
    // A script knows the layout that names it; others it only opens.
    const run = known.filter(({ kind }) => kind === 'script');
    return run.length > 0 && this.isClass(file) ? run : known;
  }
}
