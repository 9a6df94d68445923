import type { Object3D } from 'three';
import { childNamed } from '../../../../../engine/script/find.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';
import { partNamed } from '../../find.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { face, placeOf, turnTowards } from '../../space.ts';
import { aimPoint, besideIt, shoot } from '../shared/aim.ts';
import { getDot } from './getDot.ts';

/** How much of the way to the player the gun's mount turns in a tick. */
const TURN = 0.8;
/** The gun reaches so far to each side, in radians. */
const REACH = 0.7;

/** The helicopter's gun, which fires without a pause while the player is in its reach. */
export class MachineGun {
  /** It holds its fire. */
  isFire1 = true;
  private readonly mount: Object3D | undefined;
  /** Turned to the player, and the middle of the gun's reach. */
  private readonly swivel: Object3D | undefined;
  private readonly middle: Object3D | undefined;

  constructor(
    private readonly level: LevelDirector,
    private readonly copter: Object3D,
    private readonly jiqiangPower: number,
    private readonly cd1: number,
  ) {
    this.mount = partNamed(copter, 'GunContainer');
    this.swivel = this.mount && childNamed(this.mount, 'v');
    this.middle = this.mount && childNamed(this.mount, 'you');
  }

  turn(): void {
    const { mount, swivel, middle } = this;
    if (!mount || !swivel || !middle) return;
    const target = placeOf(this.level.playerHitPos);
    turnTowards(swivel, target, TURN);
    if (getDot(swivel, middle) >= REACH) {
      this.isFire1 = true;
      return;
    }
    const gun = partNamed(mount, 'Pulemet');
    if (gun) face(gun, target);
    if (this.isFire1) timers.loop(this.cd1, this, this.fire);
    this.isFire1 = false;
  }

  stop(): void {
    timers.clear(this, this.fire);
  }

  private fire(): void {
    if (this.isFire1) return;
    const { level, copter, mount, jiqiangPower: power } = this;
    SoundPlayer.playSound('airFire');
    const from = partNamed(mount, 'ShootPoint');
    shoot(level, copter, { model: 'ZD4', from, power, target: aimPoint(level, besideIt) });
  }
}
