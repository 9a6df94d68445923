import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';

/** Plays the clips of a model, one state at a time, and lets one pass into the next. */
export class Animator extends Script<Object3D> {
  /** The state that plays, or the last one that has played to its end. */
  state = '';
  /** Of all states; 0 stands still. */
  speed = 1;

  /** Plays a state. One that runs already goes on; one that has ended begins again. */
  play(state: string, _blend?: number): void {
    this.state = state;
  }

  /** Whether a state goes round for ever or plays once and holds its last pose. */
  setLoop(_state: string, _on: boolean): void {}

  setSpeed(_state: string, _speed: number): void {}

  /** Calls whenever a state that plays once has reached its end; not when another one interrupts it. */
  onEnd(_state: string, _call: () => void): void {}
}
