import type { Object3D } from 'three';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { GameTables } from '../tables/GameTables.ts';
import { playAnimations, playCrossFadeAni } from './moves.ts';
import { type Parts, part } from './Parts.ts';

/** Seconds from her last step to how she waits. */
const SETTLES = 0.4;
const KINDS = GameTables.HandColor.length;

/** Who sits in the salon: one of three, and the hand on the table is hers. */
export class Customer {
  private readonly looks: Object3D[][];

  constructor(
    people: Object3D,
    private readonly parts: Parts,
  ) {
    this.looks = Array.from({ length: KINDS }, (_, at) =>
      ['Woman00', 'Clothes00'].map((name) => part(people, `${name}${at + 1}`)),
    );
    parts.mainNode.add(people);
  }

  /** Lets another one come in, or nobody be there. */
  playWommenAni(isShown: boolean): void {
    for (const node of this.looks.flat()) setActive(node, false);
    if (!isShown) return;
    const who = Math.floor(Math.random() * KINDS);
    for (const node of this.looks[who]!) {
      setActive(node, true);
      playAnimations(node, 'In');
      getScript(node, Animator)?.onEnd('In', () => playCrossFadeAni(node, 'idle', SETTLES));
    }
    this.parts.skin.material.color.copy(GameTables.HandColor[who]!);
  }
}
