import type { ControllerLayout } from './description.ts';
import { type LookName, type LookValue, lookOf, resetLook, setLook } from './looks.ts';
import type { Node2D } from './Node2D.ts';

/** A look that some page sets, with what the layout says for the pages that don't. */
interface Ruled {
  path: string;
  node: Node2D;
  look: LookName;
  atRest: LookValue;
}

/**
 * A switch of a panel: each page sets places, looks and visibility of named children. Setting the page
 * makes the children look so again, also when it was that page already.
 */
export class Controller {
  readonly name: string;
  private readonly pages: ControllerLayout['pages'];
  private readonly ruled: Ruled[] = [];
  private current = 0;

  constructor(panel: Node2D, { name, pages, page = 0 }: ControllerLayout) {
    this.name = name;
    this.pages = pages;
    const known = new Set<string>();
    for (const [path, looks] of pages.flatMap((each) => Object.entries(each))) {
      const node = panel.at(path);
      if (!node) throw new Error(`Controller "${name}" of "${panel.name}" finds no "${path}"`);
      for (const look of Object.keys(looks) as LookName[]) {
        if (known.has(`${path} ${look}`)) continue;
        known.add(`${path} ${look}`);
        this.ruled.push({ path, node, look, atRest: lookOf(node, look) });
      }
    }
    this.page = page;
  }

  get page(): number {
    return this.current;
  }
  set page(page: number) {
    this.current = page;
    const looks = this.pages[page] ?? {};
    for (const { path, node, look, atRest } of this.ruled) {
      const value = looks[path]?.[look];
      if (value === undefined) resetLook(node, look, atRest);
      else setLook(node, look, value);
    }
  }
}
