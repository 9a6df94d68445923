import type { FederatedPointerEvent, FederatedWheelEvent } from 'pixi.js';
import { guarded } from '../guard.ts';
import { isDestroyed } from '../script/life.ts';
import { followFinger, keepFinger } from '../stage/touches.ts';
import { clock } from '../time/Clock.ts';
import { screenTweens } from '../time/Tweens.ts';
import type { Node2D } from './Node2D.ts';

/** A finger that has moved this far scrolls, and no longer taps. */
const SLACK = 12;
/** Share of its speed that a released list keeps each tick. */
const KEEPS = 0.955;
/** Slower than this (design units a tick) it stands. */
const STANDS = 0.2;
/** Slower than this, a player sees what lies there and means it: a tap no longer only stops the list. */
const CREEPS = 3;
/** Share of the way back that a list pulled beyond its end goes each tick. */
const PULL = 0.18;
/** How much of the finger's way a list follows beyond its end. */
const BEYOND = 0.4;
const GENTLY_MS = 350;
/** Share of a finger's speed that still counts one tick later. */
const REMEMBERS = 0.6;
/** A finger that was not heard for more ticks than this rests; the slowest screens tell every third. */
const SILENT = 3;

export interface GlideOptions {
  sideways: () => boolean;
  /** How far it can be scrolled. */
  range: () => number;
  /** Runs whenever `at` has changed. */
  moved: () => void;
}

const gliding = new Set<Glide>();

/** Kinetic scrolling by finger and wheel: the content follows, swings on when let go, and bounces at the ends. */
export class Glide {
  private place = 0;
  private speed = 0;
  private finger: number | null = null;
  private dragging = false;
  /** The finger has stopped a moving list: that is no tap on what happened to be under it. */
  private caught = false;
  /** It goes its way slowly and evenly: what lies there can be tapped. */
  private wanders = false;
  private last = 0;
  /** The tick in which the finger was heard last. */
  private heard = 0;

  constructor(
    private readonly node: Node2D,
    private readonly options: GlideOptions,
  ) {
    node.on('pointerdown', this.press, this);
    node.on('pointerup', (event) => this.caught && event.pointerId === this.finger && keepFinger(event));
    node.on('wheel', this.roll, this);
  }

  get at(): number {
    return this.place;
  }
  set at(at: number) {
    if (at === this.place || isDestroyed(this.node)) return;
    this.place = at;
    this.options.moved();
  }

  /** Stops, and goes to a place within the range: at once, gently, or evenly in so many ms. */
  goTo(at: number, gently: boolean | number): void {
    this.stand();
    const goal = Math.min(Math.max(at, 0), this.options.range());
    this.wanders = typeof gently === 'number';
    if (typeof gently === 'number') screenTweens.to<Glide>(this, { at: goal }, gently);
    else if (gently) screenTweens.to<Glide>(this, { at: goal }, GENTLY_MS, { ease: 'cubicOut' });
    else this.at = goal;
  }

  advance(): void {
    if (isDestroyed(this.node)) return void this.stand();
    if (this.finger !== null) {
      // A finger that has come to rest leaves the list where it is.
      if (clock.frame - this.heard > SILENT) this.speed *= REMEMBERS;
      return;
    }
    const end = this.options.range();
    const beyond = this.place < 0 ? this.place : this.place > end ? this.place - end : 0;
    this.speed *= beyond === 0 ? KEEPS : 0.6;
    if (Math.abs(this.speed) < STANDS && Math.abs(beyond) < 0.5) {
      this.at = this.place - beyond;
      this.stand();
    } else this.at = this.place + this.speed - beyond * PULL;
  }

  private stand(): void {
    this.speed = 0;
    gliding.delete(this);
    screenTweens.stop(this);
  }

  private press(event: FederatedPointerEvent): void {
    if (this.finger !== null) return;
    this.caught = Math.abs(this.speed) > CREEPS || (screenTweens.isMoving(this) && !this.wanders);
    this.stand();
    this.finger = event.pointerId;
    this.dragging = false;
    this.last = this.along(event);
    const across = this.across(event);
    const start = this.last;
    followFinger(event.pointerId, {
      move: (now) => {
        if (!this.dragging) {
          const [far, aside] = [Math.abs(this.along(now) - start), Math.abs(this.across(now) - across)];
          if (far < SLACK || far < aside || this.finger === null) return;
          keepFinger(now);
          this.dragging = true;
          this.heard = clock.frame;
          this.last = this.along(now);
          gliding.add(this);
        } else this.drag(this.along(now));
      },
      up: () => {
        this.finger = null;
        this.caught = false;
        gliding.add(this);
      },
    });
  }

  private drag(to: number): void {
    const way = this.last - to;
    this.last = to;
    const beyond = this.place < 0 || this.place > this.options.range();
    const goes = beyond ? way * BEYOND : way;
    this.at = this.place + goes;
    // Slow screens tell of several ticks' way at once.
    const ticks = Math.max(clock.frame - this.heard, 1);
    this.heard = clock.frame;
    this.speed += (goes / ticks - this.speed) * (1 - REMEMBERS ** ticks);
  }

  private roll(event: FederatedWheelEvent): void {
    const way = this.options.sideways() ? event.deltaX || event.deltaY : event.deltaY;
    this.goTo(this.place + way, false);
  }

  private along({ global }: FederatedPointerEvent): number {
    const { x, y } = this.node.fromStage(global);
    return this.options.sideways() ? x : y;
  }

  private across({ global }: FederatedPointerEvent): number {
    const { x, y } = this.node.fromStage(global);
    return this.options.sideways() ? y : x;
  }
}

clock.every('screen', () => {
  for (const glide of [...gliding]) guarded(() => glide.advance());
});
