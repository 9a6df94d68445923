import { timers } from '../../../engine/time/Timers.ts';
import type { Animator } from '../../../engine/world/Animator.ts';
import { lockScreen, unLockScreen } from '../screens/lock.ts';
import { type ClipName, GREET_MS, WALK_MS } from './clips.ts';

/** How she greets, and how she stands afterwards. */
const GREETINGS = [
  { greet: 'skdj', stand: 'standby' },
  { greet: 'lddj', stand: 'ldxh' },
] as const;

/** Lets her come and go. While she walks, nothing else can be touched. */
export class PersonAniManager {
  private static ins: PersonAniManager | undefined;

  static getIns(): PersonAniManager {
    PersonAniManager.ins ??= new PersonAniManager();
    return PersonAniManager.ins;
  }

  /** She is on her way. */
  playing = false;
  private _ani: Animator | undefined;

  init(ani: Animator | undefined): void {
    timers.clearAll(this);
    this._ani = ani;
    this.playing = false;
  }

  /** She walks out and comes back. `tuiComplete` may change her while she is away. */
  playPersonTui(tuiComplete?: () => void, jinComplete?: () => void): void {
    if (this.playing) return;
    this.begin('tui');
    timers.once(WALK_MS, this, () => {
      tuiComplete?.();
      this.playPerson('jin');
      timers.once(WALK_MS, this, this.greet, jinComplete);
    });
  }

  /** She comes in. */
  playPersonJin(jinComplete?: () => void): void {
    if (this.playing) return;
    this.begin('jin');
    timers.once(WALK_MS, this, this.greet, jinComplete);
  }

  /** Plays a clip of hers at once. `done` follows when it has ended, unless another one has come between. */
  playPerson(name: ClipName, done: () => void = () => {}): void {
    this._ani?.onEnd(name, done);
    // Who comes in begins outside. From wherever she was before, she would fly across the room.
    this._ani?.restart(name, name === 'jin' ? 0 : this._ani.blend);
  }

  /** She stands and waits, unless she is on her way. */
  stand(): void {
    if (!this.playing) this.playPerson(GREETINGS[0].stand);
  }

  private begin(clip: ClipName): void {
    timers.clearAll(this);
    this.playing = true;
    lockScreen();
    this.playPerson(clip);
  }

  private greet(done?: () => void): void {
    const { greet, stand } = GREETINGS[Math.floor(Math.random() * GREETINGS.length)]!;
    this.playPerson(greet);
    timers.once(GREET_MS, this, () => {
      this.playing = false;
      this.playPerson(stand);
      unLockScreen();
      done?.();
    });
  }
}
