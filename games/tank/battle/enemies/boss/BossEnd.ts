import type { Object3D } from 'three';
import { findNode } from '../../../../../engine/script/find.ts';
import { addScript, isActive } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { Script3D } from '../../../../../engine/world/Script3D.ts';
import type { SoundName } from '../../../sound/names.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';
import { knockOff } from '../../damage/wreck.ts';
import { flash, shakePicture } from '../../effects.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { BOSS_FALLS } from '../../rules.ts';
import { frontOf, placeOf } from '../../space.ts';
import { KeyFalls } from './KeyFalls.ts';
import { lookCloser } from './lookCloser.ts';

/** Milliseconds before each blast, and what it tears off him. Its fire is at the first of these parts. */
const BLASTS: [ms: number, ...parts: string[]][] = [
  [100, 'belly plate 1', 'belly plate 2'],
  [350, 'left arm'],
  [310, 'belly plate 4', 'belly plate 5'],
  [290, 'right arm'],
  [280, 'belly plate 3', 'belly plate 0'],
];
/** All that blasts tear off him. */
export const TORN_OFF = BLASTS.flatMap(([, ...parts]) => parts);
/** The fire is so far before his body, where it is seen. */
const AHEAD = 1.5;
/** The middle of his body when he lies there, in units before his feet. */
const LIES = 7;
/** How his key springs out of his back. */
const KEY = { lift: 620, spread: 60, torque: 60 };
/** If the battle ends with him, the camera takes a closer look, so many milliseconds after the last hit. */
const LOOKS_AFTER = 700;

/** The end of the boss: blasts tear him apart, then he falls on his face, and what wound him up flies off. */
export class BossEnd extends Script3D {
  declare level: LevelDirector;
  private readonly blasts = [...BLASTS];

  override onAwake(): void {
    this.level.finale = this.owner;
    this.waitForBlast();
    timers.once(BOSS_FALLS * 1000, this, this.land);
    timers.loop(LOOKS_AFTER, this, this.look);
  }

  private waitForBlast(): void {
    const [next] = this.blasts;
    if (next) timers.once(next[0], this, this.blast);
  }

  private blast(): void {
    const [, ...parts] = this.blasts.shift()!;
    const torn = parts.flatMap((name) => findNode<Object3D>(this.owner, name) ?? []);
    if (torn[0]) flash(this.level, 'E6', placeOf(torn[0]).addScaledVector(frontOf(this.owner), AHEAD));
    for (const part of torn) if (isActive(part)) knockOff(this.level.owner, part);
    this.shake('playerZiDanBaozha');
    this.waitForBlast();
  }

  private land(): void {
    const { level, owner } = this;
    const middle = placeOf(owner).addScaledVector(frontOf(owner), LIES);
    for (const effect of ['thud', 'springs']) flash(level, effect, middle, { lasts: 2500 });
    const key = findNode<Object3D>(owner, 'key');
    if (key && isActive(key)) knockOff(level.owner, key, KEY);
    this.shake('paoDanDaQiangBi');
    if (!key || level.npcs.length === 0) return;
    timers.clear(this, this.look);
    // It outlasts him.
    level.owner.add(key);
    addScript(level.owner, KeyFalls, { level, key });
  }

  private shake(sound: SoundName): void {
    SoundPlayer.playSound(sound);
    SoundPlayer.vibrate();
    shakePicture(this.level);
  }

  /** Also when the last of his escort falls after him, while he does. */
  private look(): void {
    if (this.level.npcs.length > 0) return;
    timers.clear(this, this.look);
    lookCloser(this.level);
  }
}
