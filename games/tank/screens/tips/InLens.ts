import type { PointData } from 'pixi.js';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Script } from '../../../../engine/script/Script.ts';

/** How far from the middle of the lens a bar or a number reaches at most, in pixels: to its rim, and up to the shells. */
const RIM = 300;
const HIGHEST = 206;
/** Over a bar there is so much room for the number of a hit. */
export const ROOM = 70;
/** Of whoever has his head further off than this, nothing is in it. */
const GONE = { aside: 400, below: 320, above: 420 };

export interface Scope {
  miaoRoot: Node2D;
  miaoZhunJing: Node2D;
}

const within = (at: number, most: number) => Math.min(Math.max(at, -most), most);
/** The middle of the lens, while the scope is up. */
const lensOf = (scope: Scope | null): PointData | undefined =>
  scope?.miaoRoot.visible ? scope.miaoRoot.toStage(scope.miaoZhunJing.position) : undefined;

/**
 * Where something about an enemy, of that width, is seen best: over his head, but inside the lens while the scope is
 * up, with so much room above. The head of somebody large is far above it.
 */
export function inLens(scope: Scope | null, { x, y }: PointData, width: number, room = 0): PointData {
  const lens = lensOf(scope);
  if (!lens) return { x, y };
  const down = within(y - lens.y, HIGHEST - room);
  const aside = Math.sqrt(RIM ** 2 - down ** 2) - width / 2;
  return { x: lens.x + within(x - lens.x, aside), y: lens.y + down };
}

/** Keeps a bar inside the lens as long as its enemy is there. Its parent follows his head. */
export class InLens extends Script<Node2D> {
  declare scope: () => Scope | null;
  /** He is so large that he is still in the lens when his head is far above it. */
  isLarge = false;

  override onUpdate(): void {
    const { owner } = this;
    const head = owner.parent!.position;
    const { x, y } = this.isGone(head) ? head : inLens(this.scope(), head, owner.width, ROOM);
    owner.position.set(x - head.x, y - head.y);
  }

  private isGone({ x, y }: PointData): boolean {
    const lens = lensOf(this.scope());
    if (!lens) return false;
    const isAbove = !this.isLarge && lens.y - y > GONE.above;
    return isAbove || Math.abs(x - lens.x) > GONE.aside || y - lens.y > GONE.below;
  }
}
