import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { Bar } from './Bar.ts';

/** Something in a room that guests leave untidy: a basket, a table, a bed. */
export class CleanProp {
  /** Dirt that is left, from 1 to 0. */
  clearValue = 0;
  /** Where one stands to clean it. */
  readonly clearCheckNode: Object3D;
  /** Where the player may stand as well. */
  private readonly alsoNodes: readonly Object3D[];
  /** Cleaners come this way, round what stands between. */
  readonly path: Object3D[];
  private readonly bar: Bar;
  private readonly animator: Animator | undefined;

  constructor(node: Object3D) {
    this.clearCheckNode = childNamed(node, 'checkNode')!;
    this.alsoNodes = childNamed(node, 'alsoRoot')?.children ?? [];
    this.bar = new Bar(childNamed(node, 'barRoot'));
    const look = childNamed(node, 'aniRoot');
    this.animator = look && getScript(look, Animator);
    const way = childNamed(node, 'pathRoot');
    const turns = way?.children.map((_, at) => childNamed(way, `p${at + 1}`)) ?? [];
    this.path = [...turns.filter((turn) => turn !== undefined), this.clearCheckNode];
  }

  /** What can be cleaned in a room of a certain look. Other things stand there, too. */
  static allIn(look: Object3D | undefined): CleanProp[] {
    const nodes = partNamed(look, 'cleanRoot')?.children ?? [];
    return nodes.filter((node) => partNamed(childNamed(node, 'barRoot'), 'Londing')).map(propOn);
  }

  get isDirty(): boolean {
    return this.bar.isShown;
  }
  /** On the floor, even while the thing itself still falls into its place. */
  get place(): Vector3 {
    return onFloor(this.clearCheckNode);
  }
  get playersPlaces(): Vector3[] {
    return [this.place, ...this.alsoNodes.map(onFloor)];
  }

  soil(): void {
    this.clearValue = 1;
    this.animator?.restart('Bad');
    this.bar.show(1);
  }

  /** Takes dirt off. Answers true when that was the last of it. */
  clean(amount: number): boolean {
    this.clearValue -= amount;
    if (this.clearValue > 0) {
      this.bar.show(this.clearValue);
      return false;
    }
    this.tidy();
    return true;
  }

  tidy(): void {
    this.clearValue = 0;
    this.bar.hide();
    this.animator?.restart('Good');
  }
}

const onFloor = (node: Object3D) => placeOf(node).setY(0);
const propOn = (node: Object3D) => new CleanProp(node);
