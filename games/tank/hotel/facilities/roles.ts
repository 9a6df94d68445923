import type { Object3D, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import type { Script3D } from '../../../../engine/world/Script3D.ts';
import type { Facility } from './Facility.ts';
import type { Offering } from './offers.ts';

// What the hotel asks of each kind of facility and person. Among themselves they know each other's classes.

/** A facility with a pile of gold that the player fetches. */
export interface Earning extends Facility {
  readonly selfStoreMoneyValue: number;
  addStoreMoney(value: number, from: Vector3): void;
  pickUpStoreMoney(): void;
  getStoreMoney(): number;
  /** What hints point at. */
  getStoreTargetNode(): Object3D | undefined;
}

export interface ZoneRole extends Facility {
  getZoneInPathNodes(): Object3D[];
  getZoneOutPathNodes(): Object3D[];
}

export interface RoomRole extends Facility {
  isVacantRoom(): boolean;
  /** Puts arrows over all that is dirty, for the guides. */
  addGuideArrow(): void;
}

export interface ToiletRole extends Earning {
  isPaperEmpty(): boolean;
  isVacancyToilet(): boolean;
}

export interface DeskRole extends Earning {
  readonly selfWaiterCount: number;
  /** The player steps behind the desk, and leaves it (sic). */
  selfPlayerEnter(): void;
  selfPlayerExiet(): void;
  /** Puts gold on the pile that no guest has paid. */
  forceAddMoney(value: number): void;
  /** The first guest who waits in the first queue. */
  getGuideLockCustomer(): Object3D | null | undefined;
}

export interface ParkingRole extends Earning {
  selfPlayerEnter(): void;
  selfPlayerExiet(): void;
}

export interface StoreroomRole extends Facility {
  /** Where hints lead to. */
  readonly checkNode: Object3D | undefined;
}

export interface VipRole extends Script3D, Offering {
  initData(record: object): void;
  acceptCustomer(): void;
  refuseCustomer(): void;
  /** Moves the camera while it follows the guest of honour (`levelCameraType` 4). */
  vipCameraUpdate(): void;
  setVipCameraOver(): void;
}

export interface BoostRole extends Script3D {
  init(player: Object3D): void;
  /** A wing was built: one more ride may appear (pinyin xian shi: show). */
  onexianshi(): void;
  /** Shows the money box and the safe, or hides them (pinyin pan ding: decide). */
  pandingxianshi(): void;
}

export interface GuestRole extends Script3D {
  initData(record: { roleType: number }): void;
  setGroupId(group: number): void;
  groupLineMove(place: Object3D): void;
}

/** What a post says of a cleaner whom it has hired. */
export interface CleanerInfo {
  cleanSite: Object3D;
  roleLevel: number;
  standNode: Object3D;
}
export interface CleanerRole extends Script3D {
  initData(info: CleanerInfo): void;
  getZoneId(): string;
}

export interface Roles {
  zone: ZoneRole;
  room: RoomRole;
  toilet: ToiletRole;
  post: Facility;
  desk: DeskRole;
  parking: ParkingRole;
  storeroom: StoreroomRole;
  vip: VipRole;
  boosts: BoostRole;
  guest: GuestRole;
  cleaner: CleanerRole;
}
export type Role = keyof Roles;

/** A class for each role. */
export type Cast = { [Kind in Role]?: new () => Roles[Kind] };
const cast: Cast = {};

/** Says which class plays each role. The hotel does it once. */
export function setCast(classes: Cast): void {
  Object.assign(cast, classes);
}

export function classFor<Kind extends Role>(kind: Kind): (new () => Roles[Kind]) | undefined {
  return cast[kind] as (new () => Roles[Kind]) | undefined;
}

/** What a node is to the hotel, if it plays that role. */
export function roleOn<Kind extends Role>(
  node: Object3D | null | undefined,
  kind: Kind,
): Roles[Kind] | undefined {
  const known = classFor(kind);
  return node && known ? (getScript<Script3D>(node, known) as Roles[Kind] | undefined) : undefined;
}
