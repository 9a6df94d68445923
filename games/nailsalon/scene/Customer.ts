import type { Object3D } from 'three';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { ownMaterials } from '../../../engine/world/graphics.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { colour } from '../tables/colour.ts';
import { GameTables } from '../tables/GameTables.ts';
import { playAnimations, playCrossFadeAni } from './moves.ts';
import { type Parts, part, type SolidMesh } from './Parts.ts';

const KINDS = GameTables.HandColor.length;
/** What tints her bare nails, and makes them look like the old polish on the table. */
const NAILS = { bare: colour(255, 255, 255), old: colour(165, 114, 243) };

/** Who sits in the salon: one of three, and the hand on the table is hers. */
export class Customer {
  private readonly looks: Object3D[][];
  private readonly nails: Object3D;

  constructor(
    people: Object3D,
    private readonly parts: Parts,
  ) {
    this.looks = Array.from({ length: KINDS }, (_, at) =>
      ['Woman00', 'Clothes00'].map((name) => part(people, `${name}${at + 1}`)),
    );
    this.nails = part(people, 'Nails');
    ownMaterials(this.nails);
    parts.mainNode.add(people);
  }

  /** Lets any of them come in, or nobody be there. What she waves with is what lies on the table then. */
  playWommenAni(isShown: boolean): void {
    const { looks, nails } = this;
    for (const node of [...looks.flat(), nails]) setActive(node, false);
    if (!isShown) return;
    const isPolished = GameGlobals._curData?.GameState[0] === GameTables.State_Cut;
    part<SolidMesh>(nails, 'mesh').material.color.copy(isPolished ? NAILS.old : NAILS.bare);
    const who = Math.floor(Math.random() * KINDS);
    for (const node of [...looks[who]!, nails]) {
      setActive(node, true);
      playAnimations(node, 'In');
      getScript(node, Animator)?.onEnd('In', () => playCrossFadeAni(node, 'idle'));
    }
    this.parts.skin.material.color.copy(GameTables.HandColor[who]!);
  }
}
