import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, isActive } from '../../../../engine/script/life.ts';
import { partNamed } from '../../battle/find.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import { tagOf } from '../../battle/roster/trace.ts';
import { isRock } from '../../battle/shells/cover.ts';
import { Projectile } from '../../battle/shells/Projectile.ts';
import { placeOf } from '../../battle/space.ts';

/** What only some levels have. */
export type Happening =
  | 'a drone fires'
  | 'somebody fires who has blown his door open'
  | 'a soldier goes about'
  | 'a rock stops a shell'
  | 'a car leans on a slope';

/** Units that a soldier has gone, and radians that a car has leant, when the player can see it. */
const GONE = 0.6;
const LEANS = 0.1;

/** Remembers which of it has happened in a battle. */
export class Happenings {
  readonly seen = new Set<Happening>();
  private readonly known = new WeakSet<Object3D>();
  /** Where soldiers on foot were at first. */
  private readonly posts = new Map(
    this.level.npcs
      .filter((unit) => ['aknpc', 'rpgnpc'].includes(tagOf(unit)!))
      .map((unit) => [unit, placeOf(unit)]),
  );

  constructor(private readonly level: LevelDirector) {}

  look(): void {
    const { level, seen, posts } = this;
    for (const shell of level.ziDanData) if (!this.known.has(shell)) this.meet(shell);
    for (const unit of level.npcs.filter(isActive)) {
      const post = posts.get(unit);
      if (post && !partNamed(unit, 'door') && placeOf(unit).distanceTo(post) > GONE)
        seen.add('a soldier goes about');
      if (tagOf(unit) === 'car' && childNamed<Object3D>(unit, 'base')!.rotation.x < -LEANS)
        seen.add('a car leans on a slope');
    }
  }

  /** A new shell: who has fired it, and whether a rock will stop it. */
  private meet(node: Object3D): void {
    this.known.add(node);
    const shell = getScript(node, Projectile)!;
    if (shell.isPlayers) return;
    if (tagOf(shell.parentNode) === 'wurenji') this.seen.add('a drone fires');
    if (partNamed(shell.parentNode, 'door')) this.seen.add('somebody fires who has blown his door open');
    const strike = shell.attackFunction.bind(shell);
    shell.attackFunction = (met, point) => {
      if (isRock(met)) this.seen.add('a rock stops a shell');
      strike(met, point);
    };
  }
}
