import { Vector3 } from 'three';
import { stage } from '../../../../engine/stage/stage.ts';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { Copter } from '../../play/air/Copter.ts';
import type { GameObject } from '../../play/prop/GameObject.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** Points of somebody that are looked for: how far aside, and how high above his foot. */
const PERSON = grid([-0.22, 0, 0.22], [0.2, 0.55, 0.9, 1.25, 1.6]);
const COPTER = grid([-0.6, 0, 0.6], [-0.4, 0, 0.5]);

/** Whether somebody is in the picture. */
export function isInPicture(thing: GameObject, height = 0.9): boolean {
  const at = thing.owner.getWorldPosition(new Vector3());
  const { x, y } = toStagePoint(GlobalD3Environment.Camera, at.setY(at.y + height));
  return x > 0 && x < stage.width && y > 0 && y < stage.height;
}

/** The share of somebody that can be seen: nothing stands before it, but for things `without` which he is looked at. */
export function shareInSight(thing: GameObject, without: readonly string[] = []): number {
  const { owner } = thing;
  const eye = GlobalD3Environment.Camera.getWorldPosition(new Vector3());
  const foot = owner.getWorldPosition(new Vector3());
  const points = thing instanceof Copter ? COPTER : PERSON;
  const isOpen = ([aside, high]: [number, number]) => {
    const way = new Vector3(foot.x + aside, foot.y + high, foot.z).sub(eye);
    const [first] = castRayAll(eye, way, way.length(), { except: without });
    return !first || isPartOf(first.node, owner);
  };
  return points.filter(isOpen).length / points.length;
}

function isPartOf(node: GameObject['owner'], whole: GameObject['owner']): boolean {
  for (let at: GameObject['owner'] | null = node; at; at = at.parent) if (at === whole) return true;
  return false;
}

function grid(across: number[], up: number[]): [number, number][] {
  return across.flatMap((x) => up.map((y): [number, number] => [x, y]));
}
