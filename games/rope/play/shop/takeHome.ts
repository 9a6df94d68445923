import { type Object3D, Vector3 } from 'three';
import { endLife } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** Where it shows itself, and where it goes: seen from the camera. */
const SHOWN = new Vector3(0, 0.3, -4.6);
const POCKET = new Vector3(0.7, -1.5, -2);
/** Milliseconds of its leap, its turn before the player, and its way to him. */
const [LEAPS, TURNS, GOES] = [380, 900, 300];

/** What was bought leaps off the stand, shows itself from all sides, and goes to the player. */
export function takeHome(thing: Object3D): void {
  const { Camera, Scene3D } = GlobalD3Environment;
  Scene3D.attach(thing);
  Camera.updateWorldMatrix(true, false);
  const [shown, pocket] = [SHOWN, POCKET].map((at) => {
    const { x, y, z } = Camera.localToWorld(at.clone());
    return { x, y, z };
  }) as [Place, Place];
  tweens.to(thing.rotation, { y: thing.rotation.y + 2 * Math.PI }, LEAPS + TURNS, { ease: 'quadOut' });
  tweens.to(thing.position, shown, LEAPS, {
    ease: 'backOut',
    done: () =>
      tweens.to(thing.position, pocket, GOES, { ease: 'quadIn', delay: TURNS, done: () => endLife(thing) }),
  });
}

type Place = { x: number; y: number; z: number };
