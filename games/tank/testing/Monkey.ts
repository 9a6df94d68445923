import type { Container } from 'pixi.js';
import { vi } from 'vitest';
import { hitNode } from '../../../engine/stage/hit.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { placeOf } from '../battle/space.ts';
import { shootAt } from '../battle/testing/marksman.ts';
import { level } from './game.ts';

/** Lets files and answers come that need no time of the game. */
const breathe = () => new Promise<void>((next) => setTimeout(next));

/** The same chances for each seed. */
function chances(seed: number): () => number {
  let state = seed * 7919;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}

/**
 * Plays as nobody should: taps whatever it sees, up to three times and faster than the frames, with three
 * fingers, presses the scope at every moment, and has videos that end late, twice or never.
 */
export class Monkey {
  /** What it did last, to be read when something has gone wrong. */
  readonly diary: string[] = [];
  private readonly luck: () => number;
  private readonly free = [new Finger(1), new Finger(2), new Finger(3)];
  private readonly pressing: Finger[] = [];
  private running: ((state: VideoAdState) => void)[] = [];
  private over: ((state: VideoAdState) => void)[] = [];

  /** From now on all chance is the monkey's, and so is the clock. */
  constructor(seed: number) {
    this.luck = chances(seed);
    vi.spyOn(Math, 'random').mockImplementation(this.luck);
    vi.spyOn(clock, 'advance').mockImplementation(() => {});
    const sdk = globalThis.tavoSdk!;
    vi.spyOn(sdk, 'showVideo').mockImplementation((answer) => void this.running.push(answer!));
    vi.spyOn(sdk, 'showVideoAd').mockImplementation((reward) => {
      this.running.push((state) => state === VideoAdState.complete && reward?.());
    });
  }

  async play(acts: number): Promise<void> {
    const often = [this.tap, this.tap, this.press, this.drag, this.lift, this.wait, this.wait, breathe];
    const seldom = [
      this.shoot,
      this.shoot,
      this.shoot,
      this.endVideos,
      this.endVideos,
      this.beHit,
      this.blur,
    ];
    for (let act = 0; act < acts; act++) await this.one(this.luck() < 0.8 ? often : seldom).call(this);
  }

  /** Takes its hands away, and plays on like anybody else, until the next battle can begin. */
  async calmDown(): Promise<void> {
    for (const answer of this.running.splice(0)) answer(VideoAdState.uncomplete);
    while (this.pressing.length > 0) this.lift();
    const before = level();
    const isNext = () => level() !== before && level()?.actionState === LevelActionState.WaitingForStart;
    for (let turn = 0; !isNext(); turn++) {
      if (turn > 400) throw new Error(`Nobody gets out of here:\n${this.diary.join('\n')}`);
      this.goOn();
      clock.step(20);
      await breathe();
    }
    clock.step(120);
  }

  private goOn(): void {
    const way = WAYS_ON.map((name) => seen(name)).find((button) => button && isInFront(button));
    const [enemy] = level()?.npcs ?? [];
    if (way) this.free[0]!.tap(way);
    else if (level()?.actionState === LevelActionState.WaitingForStart) this.free[0]!.tap({ x: 360, y: 420 });
    else if (enemy && seen('fireBut')) level().attackEnemy(enemy, 1e5, level().playerControl, placeOf(enemy));
  }

  private tap(): void {
    const node = this.one(heedful(stage));
    const [finger] = this.free;
    if (!finger || !node) return;
    const { x, y } = middleOf(node);
    const times = 1 + Math.floor(this.luck() * 3);
    const ticks = this.luck() < 0.5 ? 0 : 1;
    this.note(`taps ${node.label || 'something'} ${times} times`);
    for (let time = 0; time < times; time++)
      finger.tell('pointerdown', x, y, ticks).tell('pointerup', x, y, ticks);
  }

  /** Holds the fire button, or any other place. */
  private press(): void {
    const finger = this.free.pop();
    if (!finger) return;
    const button = this.luck() < 0.7 && seen('fireBut');
    const at = button ? button.toStage({ x: 90, y: 90 }) : this.anywhere();
    this.note(`presses ${button ? 'the fire button' : 'somewhere'}`);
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

  private shoot(): void {
    const enemy = this.one(level()?.npcs ?? []);
    if (!enemy || !seen('fireBut')) return;
    this.note(`shoots at ${enemy.name}`);
    shootAt(level(), enemy, 1, 3);
  }

  private beHit(): void {
    const battle = level();
    if (battle?.aimState !== 1) return;
    this.note('is hit');
    battle.attackEnemy(battle.playerControl, 300, battle.npcs[0] ?? null, placeOf(battle.owner));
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

  private one<Item>(list: readonly Item[]): Item {
    return list[Math.floor(this.luck() * list.length)]!;
  }

  private note(what: string): void {
    this.diary.push(`${clock.frame}: ${what}`);
    if (this.diary.length > 30) this.diary.shift();
  }
}

/** Buttons that lead on from every screen to the next battle. */
const WAYS_ON = [
  ...['abandonBut', 'btn_putonglingqu', 'btn_nothank', 'fangqiBut', 'fanhuiBut'],
  ...['closeButton', 'closeBtn', 'closeBut'],
  // A ticked box hides the way to decline.
  'checkBox',
];

const middleOf = (node: Container) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

/** Whether a finger would reach it. */
function isInFront(button: Container): boolean {
  for (let at = hitNode(stage, middleOf(button)); at; at = at.parent ?? undefined)
    if (at === button) return true;
  return false;
}

/** All that can be seen and hears touches. */
function heedful(node: Container): Container[] {
  if (!node.visible || !node.renderable) return [];
  const hears = ['pointertap', 'pointerdown'].some((type) => node.listenerCount(type) > 0);
  return [...(hears ? [node] : []), ...node.children.flatMap(heedful)];
}
