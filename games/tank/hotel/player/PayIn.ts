/*
 * Turns standing on a sign into payments, one step after each pause. An update goes on only if the
 * player stands still under his own camera and a sign that he touches is shown. Once the countdown
 * has run out, a step goes from the purse to the facility on the sign's parent, and a coin flies
 * off to show it.
 */
import type { Object3D } from 'three';
import { Quaternion } from 'three';
import { addScript, isActive } from '../../../../engine/script/life.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { PLAYER_CAMERA } from '../cameras/CameraHolder.ts';
import { CoinFlight } from '../coins/CoinFlight.ts';
import { facilityOn } from '../facilities/Facility.ts';
import { BUILD, EMPLOY, NAMES, type OfferType, UPGRADE } from '../facilities/offers.ts';
import { Lesson } from '../guides/Guide.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { PAYMENT } from '../rules.ts';

/** Where several signs are under him, the player pays at the first of these. */
const ORDER = [UPGRADE, BUILD, EMPLOY] as const;

/** Takes gold from the player while he stands still on a sign. */
export class PayIn {
  /** Ticks until the next step. */
  levelPayTime = 0;

  constructor(private readonly hotel: HotelDirector) {}

  levelPlayerPayInit(): void {
    this.levelPayTime = PAYMENT.pauseTicks;
  }

  levelPlayerPayUpdate(): void {
    const { hotel } = this;
    if (hotel.player.selfIsMove() || hotel.levelCameraType !== PLAYER_CAMERA) return;
    const type = ORDER.find((each) => isShown(hotel.touching.signs[each]));
    if (!type) return;
    // While he walks or no sign is shown, the countdown halts but isn't reset. It must fall below
    // zero: from 10, taking off 1 each time, the eleventh update pays.
    this.levelPayTime -= UserStore.frameOffsetValue;
    if (this.levelPayTime >= 0) return;
    this.levelPayTime = PAYMENT.pauseTicks;
    this.payStep(type, hotel.touching.signs[type]!);
  }

  private payStep(type: OfferType, sign: Object3D): void {
    const { hotel } = this;
    const facility = sign.parent && facilityOn(sign.parent);
    if (!facility) return;
    const { expected, pay, target } = NAMES[type];
    const wanted = facility[expected]();
    if (wanted <= 0) return;
    const isFree = hotel.purse.gold <= 0 && type === BUILD && hotel.gameGuides.isBuildingFree;
    // With 30 wanted and 12 in the purse, 12 are paid. A free building gets all that is wanted,
    // though the purse is empty.
    const step = isFree ? wanted : Math.min(wanted, hotel.purse.gold);
    if (step <= 0) {
      if (type === BUILD || hotel.gameGuides.gameGuideId === Lesson.None) hotel.hints.auxiliaryGoldEmpty();
      return;
    }
    // Read before paying, so the coin heads for where the target was until then.
    const goal = facility[target]();
    facility[pay](step);
    // Kept together with what the facility has received.
    hotel.purse.collect(isFree ? 0 : -step);
    const coin = hotel.spawn('PropRoot/Dollars', placeOf(hotel.getPlayerCollectNode()));
    coin.quaternion.copy(new Quaternion().random());
    addScript(coin, CoinFlight).throwPayActive(goal);
  }
}

const isShown = (sign: Object3D | undefined): boolean => sign !== undefined && isActive(sign);
