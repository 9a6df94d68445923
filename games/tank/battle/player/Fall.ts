import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { explode, shakePicture } from '../effects.ts';
import { placeOf } from '../space.ts';
import type { PlayerTank } from './PlayerTank.ts';
import { TurretState } from './TurretState.ts';

/** The bang is so high over the ground. */
const BANG = 1.2;
/** The turret flies so high, in so many milliseconds up and as many down, and turns once on its way. */
const JUMP = { high: 3.2, ms: 420 };
/** How turret and hull sit afterwards, in radians and units. */
const ASKEW = { turret: 0.34, hull: 0.1, sunk: -0.16 };

/** The player's tank is beaten: its turret jumps off with a bang, commander and all, and comes back askew. */
export class Fall {
  private skin: Object3D | undefined;
  private turret: Object3D | undefined;
  private readonly stood = new Vector3();

  constructor(private readonly tank: PlayerTank) {}

  begin(): void {
    const { level, owner, selfId } = this.tank;
    this.skin = childNamed(owner, 'Players')?.children.find(({ name }) => name === selfId);
    this.turret = this.skin && childNamed(this.skin, 'V_Base_Turret');
    const bang = placeOf(owner);
    bang.y += BANG;
    explode(level, bang);
    shakePicture(level);
    this.tank.setSelfState(TurretState.Still);
    const { skin, turret } = this;
    if (!skin || !turret) return;
    this.stood.copy(turret.position);
    tweens.to(skin.rotation, { z: ASKEW.hull }, JUMP.ms, { ease: 'backOut' });
    tweens.to(skin.position, { y: ASKEW.sunk }, JUMP.ms);
    tweens.to(turret.rotation, { y: turret.rotation.y + Math.PI * 2, z: ASKEW.turret }, JUMP.ms * 2);
    const comeDown = () => tweens.to(turret.position, { y: this.stood.y }, JUMP.ms, { ease: 'quadIn' });
    tweens.to(turret.position, { y: this.stood.y + JUMP.high }, JUMP.ms, { ease: 'quadOut', done: comeDown });
  }

  /** The player goes on: it is as good as new. */
  undo(): void {
    const { skin, turret } = this;
    if (!skin || !turret) return;
    for (const moved of [skin.rotation, skin.position, turret.rotation, turret.position]) tweens.stop(moved);
    skin.rotation.z = 0;
    skin.position.y = 0;
    turret.rotation.z = 0;
    turret.position.copy(this.stood);
    this.skin = undefined;
  }
}
