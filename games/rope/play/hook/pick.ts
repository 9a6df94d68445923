import { type Object3D, type Ray, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { castRayAll, type Hit } from '../../../../engine/world/rays.ts';
import { stageRay } from '../../../../engine/world/view.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { NPC } from '../person/NPC.ts';
import { GameObject } from '../prop/GameObject.ts';
import { IronWeight } from '../prop/IronWeight.ts';
import { HOOK } from '../rules.ts';

/** Where a hook is to fly, and what it will catch there. */
export interface Aim {
  point: Vector3;
  target: GameObject | null;
}

/** A finger is thicker than a villain far away: what lies this near to it (stage units) is meant, too. */
const FINGER = [18, 36];
const AROUND = 8;

/** What a tap at a point of the stage aims at. */
export function pick({ x, y }: { x: number; y: number }): Aim {
  const ray = rayAt(x, y);
  const aim = aimAt(cast(ray));
  if (aim && !isVain(aim)) return aim;
  // Who taps a friend, or what no hook can do anything to, means the villain that looks out behind.
  const near = aim
    ? (around(x, y, isFreeVillain) ?? around(x, y, isVillain))
    : around(x, y, (other) => !isFriend(other));
  return near ?? aim ?? { point: ray.at(HOOK.missed, new Vector3()), target: null };
}

/** What lies under the rest of the finger, the nearest first. */
function around(x: number, y: number, isMeant: (aim: Aim) => boolean): Aim | undefined {
  for (const radius of FINGER) {
    for (let turn = 0; turn < AROUND; turn++) {
      const angle = (turn / AROUND) * 2 * Math.PI;
      const near = aimAt(cast(rayAt(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius)));
      if (near && isMeant(near)) return near;
    }
  }
  return undefined;
}

const isFriend = ({ target }: Aim) => target instanceof NPC && target.isFriend;
const isVillain = ({ target }: Aim) => target instanceof NPC && !target.isFriend;
const isFreeVillain = (aim: Aim) => isVillain(aim) && !aim.target!.isHit;
/** Nobody means to hook a friend, a villain who hangs on a rope already, or a weight that has fallen. */
const isVain = ({ target }: Aim) =>
  target instanceof IronWeight ? !target.hangs : target instanceof NPC && (target.isFriend || target.isHit);
const rayAt = (x: number, y: number) => stageRay(GlobalD3Environment.Camera, x, y);

/** What a ray meets first. Whatever is on its way out doesn't count: no cast is wasted on it. */
const cast = ({ origin, direction }: Ray) =>
  castRayAll(origin, direction, HOOK.reach).find(({ node }) => !hookable(node)?.isOut);

function aimAt(hit: Hit | undefined): Aim | undefined {
  const target = hit && hookable(hit.node);
  return target && { point: hit.point, target };
}

/** Shapes may stand on nodes below the thing that they belong to. */
function hookable(node: Object3D): GameObject | undefined {
  for (let at: Object3D | null = node; at; at = at.parent) {
    const thing = getScript(at, GameObject);
    if (thing) return thing;
  }
  return undefined;
}
