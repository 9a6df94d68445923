import type { PointData } from 'pixi.js';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Script } from '../../../../engine/script/Script.ts';

/** How far from the middle of the lens a bar or a number stands at most, in pixels. */
const HIGHEST = 206;
const ASIDE = 130;
/** Of whoever has his head further aside than this, or below the lens, nothing is in it. */
const GONE = { aside: 400, below: 320 };

export interface Scope {
  miaoRoot: Node2D;
  miaoZhunJing: Node2D;
}

const within = (at: number, most: number) => Math.min(Math.max(at, -most), most);
/** The middle of the lens, while the scope is up. */
const lensOf = (scope: Scope | null): PointData | undefined =>
  scope?.miaoRoot.visible ? scope.miaoRoot.toStage(scope.miaoZhunJing.position) : undefined;

/**
 * Where something about an enemy is seen best: over his head, but inside the lens while the scope is up. The
 * head of somebody large is far above it.
 */
export function inLens(scope: Scope | null, { x, y }: PointData): PointData {
  const lens = lensOf(scope);
  if (!lens) return { x, y };
  return { x: lens.x + within(x - lens.x, ASIDE), y: lens.y + within(y - lens.y, HIGHEST) };
}

/** Keeps a bar inside the lens as long as its enemy is there. Its parent follows his head. */
export class InLens extends Script<Node2D> {
  declare scope: () => Scope | null;

  override onUpdate(): void {
    const head = this.owner.parent!.position;
    const { x, y } = this.isGone(head) ? head : inLens(this.scope(), head);
    this.owner.position.set(x - head.x, y - head.y);
  }

  private isGone({ x, y }: PointData): boolean {
    const lens = lensOf(this.scope());
    return lens !== undefined && (Math.abs(x - lens.x) > GONE.aside || y - lens.y > GONE.below);
  }
}
