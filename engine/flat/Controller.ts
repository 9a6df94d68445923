import type { ControllerLayout } from './description.ts';
import type { Panel } from './Panel.ts';

/** A switch of a panel: each page sets the places, looks and visibility of named children. */
export class Controller {
  readonly name: string;
  private current: number;

  constructor(
    readonly panel: Panel,
    readonly layout: ControllerLayout,
  ) {
    this.name = layout.name;
    this.current = layout.page ?? 0;
  }

  get page(): number {
    return this.current;
  }
  set page(page: number) {
    this.current = page;
  }
}
