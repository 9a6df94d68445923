import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { UserStore } from '../../save/UserStore.ts';
import { DroppedCoin } from '../coins/DroppedCoin.ts';
import { BUILD, EMPLOY, NAMES, type OfferType, UPGRADE } from '../facilities/offers.ts';
import type { Earning, Role } from '../facilities/roles.ts';
import { roleOn } from '../facilities/roles.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** Degrees that the camera turns at the hotel's edges, and its usual and its narrow view. */
const TURNS: Readonly<Record<string, number>> = { CameraRotateL: 30, CameraRotateR: -30 };
const [WIDE, NARROW] = [60, 50];

const PILES: Readonly<Record<string, Role>> = {
  ReceptionMoney: 'desk',
  toiletMoney: 'toilet',
  ParkingMoney: 'parking',
};
/** Ticks of 12.5 ms between two looks for gold that has come while he stands at a pile. */
const LOOK = 40;
/** A coin that was taken has this name from then on. */
const TAKEN = 'over';

/** What happens when the player walks onto something: piles, coins, signs, and places that turn the camera. */
export class Touching {
  /** The roots of the signs that he stands on, by what they offer. */
  readonly signs: Partial<Record<OfferType, Object3D>> = {};
  levelCameraRotateNode: Object3D | null = null;
  levelCameraFieldNode: Object3D | null = null;
  levelZoneLockNode: Object3D | null = null;
  /** The pile that he stands at. */
  private pile: Object3D | null = null;
  private lookTime = 0;

  constructor(private readonly hotel: HotelDirector) {}

  roleBodyTrigger(other: Object3D): void {
    const { hotel } = this;
    const { name } = other;
    const sign = signNamed(name);
    if (PILES[name]) {
      this.pile = other;
      this.collect(other);
    } else if (sign) this.signs[sign] = other.parent?.parent ?? undefined;
    else if (name === 'receptionTrigger') this.desk?.selfPlayerEnter();
    else if (name === 'parkingTrigger') this.parking?.selfPlayerEnter();
    else if (name === 'ThrowGold') this.take(other);
    else if (TURNS[name] !== undefined) {
      this.levelCameraRotateNode = other;
      hotel.camera.levelCameraYValue = TURNS[name];
    } else if (name === 'CameraRotateS') {
      this.levelCameraFieldNode = other;
      hotel.camera.levelCameraFieldValue = NARROW;
    } else if (name === 'lockTrigger') {
      this.levelZoneLockNode = other;
      swing(other, 'ChuXian');
    }
  }

  roleBodyEscapeTrigger(other: Object3D): void {
    const { camera } = this.hotel;
    const sign = signNamed(other.name);
    if (other === this.pile) this.pile = null;
    else if (sign) delete this.signs[sign];
    else if (other.name === 'receptionTrigger') this.desk?.selfPlayerExiet();
    else if (other.name === 'parkingTrigger') this.parking?.selfPlayerExiet();
    else if (other === this.levelCameraRotateNode) {
      this.levelCameraRotateNode = null;
      camera.levelCameraYValue = 0;
    } else if (other === this.levelCameraFieldNode) {
      this.levelCameraFieldNode = null;
      camera.levelCameraFieldValue = WIDE;
    } else if (other === this.levelZoneLockNode) {
      this.levelZoneLockNode = null;
      swing(other, 'XiaoShi');
    }
  }

  /** Whether he is on the sign, or at the pile, that this is a part of. */
  isOn(part: Object3D | null): boolean {
    const touched = [...Object.values(this.signs), this.pile?.parent];
    for (let node = part; node; node = node.parent) if (touched.includes(node)) return true;
    return false;
  }

  private get desk() {
    return roleOn(this.hotel.levelHotelReceptionNode, 'desk');
  }
  private get parking() {
    return roleOn(this.hotel.levelHotelParkingNode, 'parking');
  }

  /** Whoever waits at a pile gets what guests go on paying. */
  pileUpdate(): void {
    this.lookTime += UserStore.frameOffsetValue;
    if (this.lookTime <= LOOK) return;
    this.lookTime = 0;
    if (this.pile && this.earning(this.pile)?.getStoreMoney()) this.collect(this.pile);
  }

  private collect(pile: Object3D): void {
    this.earning(pile)?.pickUpStoreMoney();
    this.hotel.hints.pileCollected();
  }
  private earning(pile: Object3D): Earning | undefined {
    return roleOn(pile.parent?.parent, PILES[pile.name]!) as Earning | undefined;
  }

  private take(coin: Object3D): void {
    coin.name = TAKEN;
    getScript(coin, DroppedCoin)?.adsorbTarget(this.hotel.getPlayerCollectNode());
  }
}

const signNamed = (name: string): OfferType | undefined =>
  ([BUILD, UPGRADE, EMPLOY] as const).find((type) => NAMES[type].trigger === name);

/** Lets the lock of a closed wing come forward, or step back. */
function swing(trigger: Object3D, clip: string): void {
  const animator = trigger.parent && getScript(trigger.parent, Animator);
  animator?.restart(clip);
}

/** The player's body: tells of all that it touches. */
export class PlayerBody extends Script3D {
  declare touching: Touching;
  override onTriggerEnter(other: Object3D): void {
    this.touching.roleBodyTrigger(other);
  }
  override onTriggerExit(other: Object3D): void {
    this.touching.roleBodyEscapeTrigger(other);
  }
}
