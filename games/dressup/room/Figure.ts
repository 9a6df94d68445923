import { MathUtils, type Object3D, type Texture } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { SWIPE } from '../dressing/rules.ts';
import type { Expression } from '../look/expressions.ts';
import { Face } from '../look/Face.ts';
import { dress } from './dress.ts';
import { OneOf, partOf } from './parts.ts';

/** She turns so far after a finger, in radians, and so long back again, in milliseconds. */
const TURNS = { most: 0.6, backMs: 420 };

/** The customer: her head, what she wears, and one piece of jewellery. */
export class Figure {
  readonly heads: OneOf;
  private readonly garments: OneOf;
  private readonly jewels: OneOf;
  private readonly front: number;
  /** The piece of jewellery that she has on; 0 for none. */
  jewelryId = 0;

  constructor(private readonly mm: Object3D) {
    this.heads = new OneOf(mm, 'renwu_tou');
    this.garments = new OneOf(mm, 'renwu');
    this.jewels = new OneOf(mm, 'sp');
    this.front = mm.rotation.reorder('YXZ').y;
    this.heads.show(1);
    this.garments.show(1);
    this.jewelryCloth(0);
  }

  /** How she feels shows on whichever head she has on. */
  show(mood: Expression): void {
    getScript(this.mm, Face)?.show(mood);
  }

  /** Turns after a finger that draws to the side, by so many design units. */
  turnAfter(aside: number): void {
    const { rotation } = this.mm;
    tweens.stop(rotation);
    rotation.y = this.front + TURNS.most * MathUtils.clamp(aside / SWIPE, -1, 1);
  }

  /** Turns her front to the player again. */
  turnBack(): void {
    tweens.to(this.mm.rotation, { y: this.front }, TURNS.backMs, { ease: 'backOut' });
  }

  /** Puts on a garment that was painted. */
  changeCloth(modelId: number, picture: Texture): void {
    const garment = this.garments.show(modelId)!;
    dress(partOf(garment, 'yifu'), picture);
  }

  /** Puts on a piece of jewellery, or takes it off. */
  jewelryCloth(jewelryId: number): void {
    this.jewelryId = jewelryId;
    this.jewels.show(jewelryId);
  }
}
