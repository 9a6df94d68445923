import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { Controller } from './Controller.ts';
import type { PanelLayout } from './description.ts';
import { Node2D } from './Node2D.ts';
import type { ControllerName, TransitionName } from './names.ts';
import { Transition } from './Transition.ts';

/**
 * A component of a screen: children with controllers that switch their looks and transitions that
 * move them. Controllers and transitions are found by name or by their number in the layout.
 */
export class Panel extends Node2D {
  private controllers: Controller[] = [];
  private transitions: Transition[] = [];

  controller(which: ControllerName | number): Controller {
    return pick(this.controllers, which, `"${this.name}" has no controller`);
  }

  transition(which: TransitionName | number): Transition {
    return pick(this.transitions, which, `"${this.name}" has no transition`);
  }

  /** Pages of all controllers by name; setting it switches those that are named. */
  get pages(): Record<string, number> {
    return Object.fromEntries(this.controllers.map(({ name, page }) => [name, page]));
  }
  set pages(pages: Record<string, number>) {
    for (const [name, page] of Object.entries(pages)) this.controller(name).page = page;
  }

  /** Runs once, when the children of the layout stand. */
  furnish({ controllers = [], transitions = [] }: Pick<PanelLayout, 'controllers' | 'transitions'>): void {
    this.controllers = controllers.map((layout) => new Controller(this, layout));
    this.transitions = transitions.map((layout) => new Transition(this, layout));
    transitions.forEach(({ auto }, at) => {
      if (auto !== undefined) addScript(this, AutoPlay, { transition: this.transitions[at]!, times: auto });
    });
  }
}

/** Plays a transition whenever its panel comes onto the stage. */
class AutoPlay extends Script<Panel> {
  declare transition: Transition;
  times = 1;

  override onEnable(): void {
    this.transition.play({ times: this.times });
  }

  override onDisable(): void {
    this.transition.stop();
  }
}

function pick<Thing extends { name: string }>(
  things: Thing[],
  which: string | number,
  missing: string,
): Thing {
  const thing = typeof which === 'number' ? things[which] : things.find(({ name }) => name === which);
  if (!thing) throw new Error(`${missing} "${which}"`);
  return thing;
}
