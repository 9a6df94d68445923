import type { Looks, TransitionLayout } from './description.ts';
import type { Panel } from './Panel.ts';

export interface PlayOptions {
  /** How often it plays; 0 without end. */
  times?: number;
  /** Called when it has played to its end, also when there was nothing to play. */
  done?: () => void;
}

/**
 * Timed changes of a panel's children, on the screens' own time, which a paused game doesn't stop.
 * Played while it plays, it first ends the earlier play: its last values are set and its `done` runs.
 */
export class Transition {
  readonly name: string;
  playing = false;

  constructor(
    readonly panel: Panel,
    readonly layout: TransitionLayout,
  ) {
    this.name = layout.name;
  }

  play(_options: PlayOptions = {}): void {}

  /** Leaves everything as it stands now; `done` is not called. */
  stop(): void {}

  /** Changes what the steps with that label lead to: their only value, or several by name. */
  setValue(_label: string, _value: string | number | boolean | Partial<Looks>): void {}
}
