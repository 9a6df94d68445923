import { Controller } from './Controller.ts';
import type { PanelLayout } from './description.ts';
import { Node2D } from './Node2D.ts';
import { Transition } from './Transition.ts';

/** A component of a screen: children with controllers that switch their looks and transitions that move them. */
export class Panel extends Node2D {
  private controllers: Controller[] = [];
  private transitions: Transition[] = [];

  /** The controller of that name or number. It throws when there is none. */
  controller(which: string | number): Controller {
    return named(this.controllers, which, this);
  }

  /** The transition of that name or number. It throws when there is none. */
  transition(which: string | number): Transition {
    return named(this.transitions, which, this);
  }

  /** Runs once when all children stand. */
  furnish({ controllers = [], transitions = [] }: PanelLayout): void {
    this.controllers = controllers.map((layout) => new Controller(this, layout));
    this.transitions = transitions.map((layout) => new Transition(this, layout));
  }
}

function named<Thing extends { name: string }>(things: Thing[], which: string | number, panel: Panel): Thing {
  const thing = typeof which === 'number' ? things[which] : things.find(({ name }) => name === which);
  if (!thing) throw new Error(`"${panel.name}" has no controller or transition "${which}"`);
  return thing;
}
