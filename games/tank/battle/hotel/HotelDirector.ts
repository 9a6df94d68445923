import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { scriptNamed } from '../../../../engine/script/registry.ts';
import type { Script } from '../../../../engine/script/Script.ts';
import { castRayAll, type Hit } from '../../../../engine/world/rays.ts';
import { UserStore } from '../../save/UserStore.ts';
import { partNamed } from '../find.ts';
import { HotelEffects } from './HotelEffects.ts';

/** How far a step of a guide leads at least, in units. */
const NEAR = 2;

/**
 * The hotel that shares its levels' director with the battle: what its parts ask of him. The hotel is
 * closed, and no battle needs any of this.
 */
export abstract class HotelDirector extends HotelEffects {
  /** Filled by the hotel when it opens. */
  levelAllHotelZones: Object3D[] = [];
  levelAllHotelRooms: Object3D[] = [];
  levelAllHotelToilets: Object3D[] = [];
  levelAllHotelCleanSites: Object3D[] = [];
  levelPropDatas: string[] = [];
  private reception: Object3D | null = null;
  private storeroom: Object3D | null = null;
  private parking: Object3D | null = null;
  private vipSite: Script | null = null;

  levelHotelReceptionInit(): void {
    this.reception = this.open('receptionRoot', 'reception1', 'ReceptionDesk');
  }
  levelHotelStoreroomInit(): void {
    this.storeroom = this.open('storeroomRoot', 'storeroom1', 'Storeroom');
  }
  levelHotelParkingInit(): void {
    this.parking = this.open('parkingRoot', 'parking1', 'ParkingLot');
  }
  levelVipCustomerInit(): void {
    const root = childNamed(this.owner, 'VipRoot');
    this.vipSite = root ? furnish(root, 'VipCustomerSite') : null;
  }
  levelVipSiteRefuse(): void {
    tell(this.vipSite, 'refuseCustomer');
  }
  levelVipSiteReception(): void {
    tell(this.vipSite, 'acceptCustomer');
  }

  getReceptionNode(): Object3D | null {
    return this.reception;
  }
  getStoreroomNode(): Object3D | null {
    return this.storeroom;
  }
  getHotelParkingById(_id: string): Object3D | null {
    return this.parking;
  }
  getHotelZoneById(name: string): Object3D | undefined {
    return this.levelAllHotelZones.find((node) => node.name === name);
  }
  getHotelRoomNode(name: string): Object3D | undefined {
    return this.levelAllHotelRooms.find((node) => node.name === name);
  }
  getHotelToiletById(name: string): Object3D | undefined {
    return this.levelAllHotelToilets.find((node) => node.name === name);
  }
  getHotelCleanSiteById(name: string): Object3D | undefined {
    return this.levelAllHotelCleanSites.find((node) => node.name === name);
  }
  getHotelZoneNodes(count: number): Object3D[] {
    return this.levelAllHotelZones.slice(0, count);
  }

  /** Shows the decoration that the hotel's level has earned. */
  zoulangxianshi(): void {
    const hall = partNamed(this.owner, 'Dating');
    const earned = Math.min(UserStore.getUserData('hotelLevel'), 3);
    const decoration = partNamed(hall, `Zhuangshi${earned}`);
    if (decoration) setActive(decoration, true);
  }
  refreshGoldProp(): void {
    const node = partNamed(this.owner, 'Daoju');
    if (node) tell(furnish(node, 'BoostProps'), 'pandingxianshi');
  }

  /** The first prop whose name occurs in this one. */
  getStandardizationName(name: string): string {
    return this.levelPropDatas.find((prop) => name.includes(prop)) ?? '';
  }
  /** The next step of a guide from `a`: by way of `b` if that lies between, or right to `c`. */
  guideTreeUpdate(a: Vector3, b: Vector3, c: Vector3): Vector3 {
    return leadsBy(a, b, c) ? b : c;
  }
  guideNumberUpdate(a: Vector3, b: Vector3, c: Vector3): 1 | 2 {
    return leadsBy(a, b, c) ? 2 : 1;
  }
  probeCheck(origin: Vector3, direction: Vector3, distance: number): Hit[] {
    return castRayAll(origin, direction, distance);
  }

  private open(root: string, part: string, kind: string): Object3D | null {
    const parent = partNamed(this.owner, root);
    const node = parent && childNamed(parent, part);
    if (!node) return null;
    furnish(node, kind);
    return node;
  }
}

/** Gives a node the hotel's own script of that name, once the hotel has brought it. */
function furnish(node: Object3D, kind: string): Script | null {
  const found = scriptNamed(kind);
  const script = found ? addScript(node, found) : null;
  tell(script, 'initData', {});
  return script;
}

function tell(script: Script | null, what: string, ...data: unknown[]): void {
  const call: unknown = script && Reflect.get(script, what);
  if (typeof call === 'function') call.apply(script, data);
}

const leadsBy = (a: Vector3, b: Vector3, c: Vector3): boolean =>
  (b.z - a.z) * (c.z - b.z) > 0 && a.distanceTo(b) > NEAR;
