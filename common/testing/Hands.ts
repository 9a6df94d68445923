import { numbers } from '../../engine/random.ts';
import { stage } from '../../engine/stage/stage.ts';
import { Finger } from '../../engine/testing/Finger.ts';

interface Place {
  x: number;
  y: number;
}

const FINGERS = 4;

/**
 * Several fingers on the glass at once: they come down, wander, rest, lift, and are taken away by the phone, in any
 * order. As on a phone, no number comes twice.
 */
export class Hands {
  /** What they did last, to be read when something has gone wrong. */
  readonly diary: string[] = [];
  private readonly luck: () => number;
  private readonly down: Finger[] = [];
  private number = 10;

  /** `likes` says where fingers come down more often than elsewhere: on what a game has to press. */
  constructor(
    seed: number,
    private readonly likes: () => Place[] = () => [],
  ) {
    this.luck = numbers(seed);
  }

  /** Each act takes a tick, or none: fingers can be faster than the frames. */
  play(acts: number): void {
    for (let act = 0; act < acts; act++) {
      const what = this.luck();
      if (this.down.length === 0 || (what < 0.3 && this.down.length < FINGERS)) this.press();
      else if (what < 0.75) this.act('pointermove', this.one(this.down), this.place(0.2));
      else this.lift(this.one(this.down));
    }
  }

  /** No finger is on the glass any more. */
  leave(): void {
    while (this.down.length > 0) this.lift(this.down[0]!);
  }

  private press(): void {
    const finger = new Finger(this.number++);
    this.down.push(finger);
    this.act('pointerdown', finger, this.place(0.7));
  }

  private lift(finger: Finger): void {
    this.down.splice(this.down.indexOf(finger), 1);
    this.act(this.luck() < 0.7 ? 'pointerup' : 'pointercancel', finger, finger.place);
  }

  private act(type: string, finger: Finger, { x, y }: Place): void {
    this.diary.push(`${type.slice(7)} ${finger.id} at ${Math.round(x)},${Math.round(y)}`);
    if (this.diary.length > 60) this.diary.shift();
    finger.tell(type, x, y, this.luck() < 0.7 ? 1 : 0);
  }

  private place(liking: number): Place {
    const liked = this.luck() < liking ? this.likes() : [];
    if (liked.length > 0) return this.one(liked);
    return { x: this.luck() * stage.width, y: this.luck() * stage.height };
  }

  private one<Item>(list: readonly Item[]): Item {
    return list[Math.floor(this.luck() * list.length)]!;
  }
}
