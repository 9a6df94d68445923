import type { Object3D } from 'three';
import { loader } from '../../../../engine/load/loader.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, endLife, isDestroyed } from '../../../../engine/script/life.ts';
import { Script } from '../../../../engine/script/Script.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { makePrefab } from '../../../../engine/world/prefabs.ts';
import { winnerFile } from '../../art/parts/files.ts';

/** How high he hops, in units, and how many frames a hop takes. */
const HOP = { high: 0.16, frames: 26 };

/** Brings the commander of a tank while it fights: he cheers at once when it wins, even if the network has gone. */
export const fetchCommander = (tank: string) => loader.prefetch([winnerFile(tank)]);

/** Lets the commander of a tank throw up both arms and hop in his hatch. He comes in a file of his own. */
export async function cheer(tank: Object3D): Promise<void> {
  const file = winnerFile(tank.name);
  const turret = childNamed(tank, 'V_Base_Turret');
  if (!turret || !(await loader.load(file, { optional: true })) || isDestroyed(tank)) return;
  for (const old of [...turret.children]) endLife(old);
  const winner = makePrefab(file);
  turret.add(winner);
  const commander = childNamed(winner, 'commander');
  if (commander) addScript(commander, Hop);
}

class Hop extends Script<Object3D> {
  override onUpdate(): void {
    this.owner.position.y = HOP.high * Math.abs(Math.sin((clock.frame / HOP.frames) * Math.PI));
  }
}
