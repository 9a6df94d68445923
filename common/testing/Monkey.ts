import type { Container } from 'pixi.js';
import { vi } from 'vitest';
import { stage } from '../../engine/stage/stage.ts';
import { deal } from '../../engine/testing/chance.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { clock } from '../../engine/time/Clock.ts';
import { VideoAdState } from '../../sdk/index.ts';
import { breathe } from './breathe.ts';
import { isOnStage, middleOf } from './inFront.ts';

/**
 * Plays any game as nobody should: taps whatever it sees, up to three times and faster than the frames, with
 * three fingers, and has videos that end late, twice or never.
 */
export class Monkey {
  /** What it did last, to be read when something has gone wrong. */
  readonly diary: string[] = [];
  protected readonly luck: () => number;
  protected readonly free = [new Finger(1), new Finger(2), new Finger(3)];
  private readonly pressing: Finger[] = [];
  private running: ((state: VideoAdState) => void)[] = [];
  private over: ((state: VideoAdState) => void)[] = [];

  /** From now on all chance is the monkey's, and so is the clock. */
  constructor(seed: number) {
    this.luck = deal(seed * 7919);
    vi.spyOn(clock, 'advance').mockImplementation(() => {});
    const sdk = globalThis.tavoSdk!;
    vi.spyOn(sdk, 'showVideo').mockImplementation((answer) => {
      this.running = [answer!];
    });
    vi.spyOn(sdk, 'showVideoAd').mockImplementation((reward) => {
      this.running = [(state) => state === VideoAdState.complete && reward?.()];
    });
  }

  async play(acts: number): Promise<void> {
    const often = [this.tap, this.tap, this.press, this.drag, this.lift, this.wait, this.wait, breathe];
    const seldom = [...this.tricks(), this.endVideos, this.endVideos, this.blur];
    for (let act = 0; act < acts; act++) await this.one(this.luck() < 0.8 ? often : seldom).call(this);
  }

  /** Takes its hands away, and turns down what still runs. */
  letGo(): void {
    for (const answer of this.running.splice(0)) answer(VideoAdState.uncomplete);
    while (this.pressing.length > 0) this.lift();
  }

  /** Watches to their end whatever videos run: for whoever plays on after it. */
  seeVideos(): void {
    for (const answer of this.running.splice(0)) answer(VideoAdState.complete);
  }

  /** What it can do in one game only. */
  protected tricks(): (() => void)[] {
    return [];
  }

  /** What it likes to hold, when that is there. */
  protected favourite(): { x: number; y: number } | undefined {
    return undefined;
  }

  private tap(): void {
    const node = this.one(heedful(stage));
    const [finger] = this.free;
    if (!finger || !node) return;
    const { x, y } = middleOf(node);
    const times = 1 + Math.floor(this.luck() * 3);
    const ticks = this.luck() < 0.5 ? 0 : 1;
    if (!isOnStage({ x, y })) return;
    this.note(`taps ${node.label || 'something'} ${times} times`);
    for (let time = 0; time < times; time++)
      finger.tell('pointerdown', x, y, ticks).tell('pointerup', x, y, ticks);
  }

  /** Holds its favourite place, or any other. */
  private press(): void {
    const finger = this.free.pop();
    if (!finger) return;
    const liked = this.luck() < 0.7 ? this.favourite() : undefined;
    const at = liked ?? this.anywhere();
    this.note(`presses ${liked ? 'what it likes' : 'somewhere'}`);
    finger.down(at.x, at.y);
    this.pressing.push(finger);
  }

  private drag(): void {
    const { x, y } = this.anywhere();
    for (const finger of this.pressing) finger.move(x, y);
  }

  private lift(): void {
    const finger = this.pressing.shift();
    if (!finger) return;
    this.note('lifts a finger');
    finger.up();
    this.free.push(finger);
  }

  private wait(): void {
    const ticks = this.one([1, 3, 10, 40, 120, 400])!;
    this.note(`waits ${ticks}`);
    clock.step(ticks);
  }

  /** Some videos end for a second time. */
  private endVideos(): void {
    const state = this.luck() < 0.7 ? VideoAdState.complete : VideoAdState.uncomplete;
    const ended = this.running.splice(0);
    this.note(`has seen ${ended.length} videos`);
    for (const answer of [...ended, ...this.over]) answer(state);
    this.over = ended;
  }

  /** The phone shows something else for a moment. */
  private blur(): void {
    this.note('looks away');
    window.dispatchEvent(new Event('blur'));
    clock.step();
    this.free.push(...this.pressing.splice(0));
  }

  private anywhere(): { x: number; y: number } {
    return { x: this.luck() * stage.width, y: this.luck() * stage.height };
  }

  protected one<Item>(list: readonly Item[]): Item {
    return list[Math.floor(this.luck() * list.length)]!;
  }

  protected note(what: string): void {
    this.diary.push(`${clock.frame}: ${what}`);
    if (this.diary.length > 30) this.diary.shift();
  }
}

/** All that can be seen and hears touches. */
function heedful(node: Container): Container[] {
  if (!node.visible || !node.renderable) return [];
  const hears = ['pointertap', 'pointerdown'].some((type) => node.listenerCount(type) > 0);
  return [...(hears ? [node] : []), ...node.children.flatMap(heedful)];
}
