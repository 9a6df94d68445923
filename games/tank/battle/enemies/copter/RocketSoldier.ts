import type { Object3D } from 'three';
import { getScript } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { Animator } from '../../../../../engine/world/Animator.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';
import { partNamed } from '../../find.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { face, placeOf, turnTowards } from '../../space.ts';
import { besideIt, shoot } from '../shared/aim.ts';
import { getDot } from './getDot.ts';

const TURN = 0.2;
/** He reaches so far to each side, in radians. */
const REACH = 0.3;
/** Milliseconds until his second rocket. */
const SECOND = 2000;

/** The soldier on the helicopter's other side, who has two rockets for each place where it hovers. */
export class RocketSoldier {
  isFire2 = true;
  /** Pairs fired since the last node at which it did not hover. */
  gjNim = 0;
  private readonly swivel: Object3D | undefined;
  private readonly middle: Object3D | undefined;
  private readonly figure: Object3D | undefined;

  constructor(
    private readonly level: LevelDirector,
    private readonly copter: Object3D,
    private readonly rpgPower: number,
  ) {
    const find = (name: string) => partNamed(copter, name);
    this.swivel = find('npcv');
    this.middle = find('zou');
    this.figure = find('Enemy_RPGNpc');
  }

  /** The helicopter sets out for its next node. */
  getReady(hovers: boolean): void {
    if (hovers) this.isFire2 = true;
    else this.gjNim = 0;
  }

  turn(hovers: boolean): void {
    const { swivel, middle, figure } = this;
    if (!swivel || !middle || !figure) return;
    const target = placeOf(this.level.playerHitPos);
    turnTowards(swivel, target, TURN);
    if (getDot(swivel, middle) >= REACH) {
      this.isFire2 = true;
      return;
    }
    face(figure, target);
    if (!this.isFire2 || !hovers) return;
    this.isFire2 = false;
    if (this.gjNim > 0) return;
    this.gjNim = 1;
    this.fire();
    timers.once(SECOND, this, this.fire);
  }

  stop(): void {
    timers.clear(this, this.fire);
  }

  private fire(): void {
    const { level, copter, figure, rpgPower: power } = this;
    SoundPlayer.playSound('airDaoDan');
    if (figure) getScript(figure, Animator)?.restart('Fire');
    const from = partNamed(figure, 'nFire');
    const target = placeOf(level.playerHitPos);
    besideIt(target);
    shoot(level, copter, { model: 'ZD2', from, power, target, flashes: false });
  }
}
