import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { isActive, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { RIDE } from '../rules.ts';
import { RIDE_FOR_VIDEO } from '../tables/prices.ts';
import { MoneyCase } from './MoneyCase.ts';
import type { BoostRole } from './roles.ts';

/** What can be ridden, in the order in which wings bring it: its model, its offer, and what the player rides then. */
const RIDES = [
  { model: 'DuLunChe', offer: 1, type: 1 },
  { model: 'MuMa', offer: 2, type: 2 },
  { model: 'FeiTanModel', offer: 0, type: 3 },
] as const;
type Ride = (typeof RIDES)[number];

/** How near the player has to come to be asked. */
const NEAR = 1;
const SECOND = 1000;
export const RIDE_SECONDS = 60 * RIDE.minutes;

/** What stands about to be taken: rides that make the player faster, a money box and a safe. */
export class BoostProps extends Script3D implements BoostRole {
  declare hotel: HotelDirector;
  private player: Object3D | null = null;
  private cases: MoneyCase[] = [];
  private pads: Object3D[] = [];
  /** What can be ridden now, and on which pad. */
  private ride: Ride = RIDES[0];
  private pad: Object3D | null = null;
  /** Wings beyond the first (pinyin jie suo: unlock): each brings one more ride and one more pad. */
  private jiesuoxiangguan = 0;
  /** The player was asked, and hasn't gone away since. */
  private isOpenUi = false;
  /** Seconds that are left of the ride that the player has (pinyin shi yong: use); 0 without one. */
  private shiyongT = 0;

  init(player: Object3D): void {
    this.player = player;
    const cases = [childNamed(this.owner, 'Moneycase'), childNamed(this.owner, 'Moneycase1')];
    this.cases = cases.flatMap((node, at) => (node ? [new MoneyCase(this.hotel, node, 3 + at)] : []));
    const pads = ['Zaiju', 'Zaiju (1)', 'Zaiju (2)'].map((name) => childNamed(this.owner, name));
    this.pads = pads.filter((pad) => pad !== undefined);
    const wings = UserStore.getUserData('zoneDatas').slice(1);
    this.jiesuoxiangguan = wings.filter(({ levelValue }) => levelValue === 1).length;
    this.pandingxianshi();
    const { type, secondsLeft } = UserStore.getUserData('hotelRide');
    const kept = RIDES.find((ride) => ride.type === type);
    // Getting on takes the first second off.
    if (kept && secondsLeft > 0) this.rideOn(kept, secondsLeft + 1);
    else this.showRide(this.pads[0], RIDES[0]);
  }

  onexianshi(): void {
    this.jiesuoxiangguan = Math.min(this.jiesuoxiangguan + 1, RIDES.length - 1);
  }
  pandingxianshi(): void {
    for (const each of this.cases) each.refresh();
  }

  override onUpdate(): void {
    if (this.player) this.pengzhuangjiance();
  }

  /** Makes the offer of what the player has come to (pinyin peng zhuang jian ce: look for a touch). He has to go away first. */
  private pengzhuangjiance(): void {
    const at = placeOf(this.player!).setY(0);
    const things = [...this.cases.map(({ node }) => node), ...this.pads];
    const near = things.find((node) => placeOf(node).setY(0).distanceTo(at) < NEAR);
    if (!near) this.isOpenUi = false;
    if (!near || this.isOpenUi || !isActive(near)) return;
    const box = this.cases.find(({ node }) => node === near);
    if (!box && this.shiyongT > 0) return;
    this.isOpenUi = true;
    if (box) box.offer();
    else this.offerRide();
  }

  private offerRide(): void {
    const answer = (taken: boolean) => (taken ? this.addBuff() : this.daojishi());
    this.hotel.screens.openOffer({
      gameBuffId: this.ride.offer,
      gameBuffGoldNum: 0,
      answer,
      next: RIDE_FOR_VIDEO,
    });
  }

  /** The player gets onto the ride. */
  addBuff(): void {
    this.rideOn(this.ride, RIDE_SECONDS);
  }
  private rideOn(ride: Ride, seconds: number): void {
    this.showRide(undefined, ride);
    this.hotel.player.addBuffByType(ride.type);
    this.shiyongT = seconds;
    this.reBuff();
    timers.loop(SECOND, this, this.reBuff);
  }

  /** He doesn't want it: another one comes later (pinyin dao ji shi: countdown). */
  daojishi(): void {
    this.hidePad();
    timers.once(RIDE_SECONDS * SECOND, this, this.showNextRide);
  }

  private reBuff(): void {
    this.shiyongT--;
    const { hud, player } = this.hotel;
    const { type } = this.ride;
    // A video has paid for it: it goes on when the page is opened again.
    UserStore.setUserData('hotelRide', { type, secondsLeft: Math.max(this.shiyongT, 0) });
    UserStore.saveData();
    if (this.shiyongT >= 0) {
      hud?.showRide({ ride: type, secondsLeft: this.shiyongT, over: 1 - this.shiyongT / RIDE_SECONDS });
      return;
    }
    this.shiyongT = 0;
    timers.clear(this, this.reBuff);
    player.removeBuff();
    hud?.showRide({ ride: 0, secondsLeft: 0, over: 1 });
    timers.once(RIDE_SECONDS * SECOND, this, this.showNextRide);
  }

  /** Another ride than the last one, if there is one, on any pad that is open. */
  private showNextRide(): void {
    const count = this.jiesuoxiangguan + 1;
    const [one = this.ride, other = one] = RIDES.slice(0, count).filter((ride) => ride !== this.ride);
    const pad = anyOf(this.pads.slice(0, count));
    // After the horse comes the unicycle or the carpet.
    const share = this.ride.model === 'MuMa' ? RIDE.carpetShare : 0.5;
    this.showRide(pad, Math.random() < 1 - share ? one : other);
  }

  private showRide(pad: Object3D | undefined, ride: Ride): void {
    this.ride = ride;
    this.pad = pad ?? null;
    for (const each of this.pads) setActive(each, each === pad);
    for (const { model } of RIDES) {
      const node = partNamed(pad, model);
      if (node) setActive(node, model === ride.model);
    }
  }
  private hidePad(): void {
    if (this.pad) setActive(this.pad, false);
  }
}

const anyOf = <Item>(items: readonly Item[]): Item | undefined =>
  items[Math.floor(Math.random() * items.length)];
