import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { placeOf } from '../../battle/space.ts';

/** Places that a line has at most. */
const LONGEST = 10;
/** How near the first one has to be to his place to be served. */
const NEAR = 0.5;

/** A line of guests or cars: its places, and who has them. The first of both is the head. */
export class Line {
  readonly lineNodes: Object3D[] = [];
  readonly waitGroup: Object3D[] = [];

  /** The places are the nodes "p1", "p2" and so on below "lineRoot". */
  constructor(owner: Object3D) {
    const root = childNamed(owner, 'lineRoot');
    for (let at = 1; root && at <= LONGEST; at++) {
      const place = childNamed(root, `p${at}`);
      if (!place) return;
      this.lineNodes.push(place);
    }
  }

  get lineMax(): number {
    return this.lineNodes.length;
  }
  get isFull(): boolean {
    return this.waitGroup.length >= this.lineMax;
  }
  get head(): Object3D | undefined {
    return this.waitGroup[0];
  }
  get isHeadThere(): boolean {
    const [place] = this.lineNodes;
    return Boolean(this.head && place && placeOf(this.head).distanceTo(placeOf(place)) < NEAR);
  }

  /** The place that somebody has, or the one that whoever comes next would get. */
  placeFor(member?: Object3D): Object3D | undefined {
    return this.lineNodes[member ? this.waitGroup.indexOf(member) : this.waitGroup.length];
  }

  /** The head leaves, and everybody else is sent to the place before his. */
  moveUp(send: (member: Object3D, place: Object3D) => void): void {
    this.waitGroup.shift();
    this.waitGroup.forEach((member, at) => {
      send(member, this.lineNodes[at]!);
    });
  }
}
