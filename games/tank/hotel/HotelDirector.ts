import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript, setActive } from '../../../engine/script/life.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import type { World } from '../../../engine/world/World.ts';
import { endLater } from '../battle/effects.ts';
import { partNamed } from '../battle/find.ts';
import { frameFactor } from '../battle/level/frameFactor.ts';
import { placeOf } from '../battle/space.ts';
import { UserStore } from '../save/UserStore.ts';
import { CameraHolder } from './cameras/CameraHolder.ts';
import { LevelUpCamera } from './cameras/LevelUpCamera.ts';
import { CAST } from './cast.ts';
import { Sidesteps } from './characters/Sidesteps.ts';
import { dropCoin } from './coins/dropCoin.ts';
import { Purse } from './coins/Purse.ts';
import { addStar } from './coins/stars.ts';
import { type Facility, facilityOn } from './facilities/Facility.ts';
import { EMPLOY } from './facilities/offers.ts';
import {
  type BoostRole,
  type CleanerInfo,
  classFor,
  type Role,
  type Roles,
  roleOn,
  setCast,
  type VipRole,
} from './facilities/roles.ts';
import { wingOf } from './facilities/wingOf.ts';
import { AuxiliaryGuide, type AuxiliaryGuideEntry } from './guides/AuxiliaryGuide.ts';
import { EventCamera } from './guides/EventCamera.ts';
import { GameGuides } from './guides/GameGuides.ts';
import { LevelGuide } from './guides/LevelGuide.ts';
import { TourStep } from './guides/TourStep.ts';
import type { HotelHud } from './outside/HotelHud.ts';
import type { HotelScene } from './outside/HotelScene.ts';
import type { HotelScreens } from './outside/HotelScreens.ts';
import { lightHotel } from './outside/light.ts';
import { HotelPlayer } from './player/HotelPlayer.ts';
import { PayIn } from './player/PayIn.ts';
import { PlayerControl } from './player/PlayerControl.ts';
import { PriceInSight } from './player/PriceInSight.ts';
import { PlayerBody, Touching } from './player/Touching.ts';

setCast(CAST);

/** Milliseconds that a glint lasts. */
const GLINT_MS = 3000;

/**
 * Runs the hotel. It sits on the root of the hotel's scene: it gives each room, sign and person its behaviour,
 * knows where everything is, and moves on what isn't anybody's own.
 */
export class HotelDirector extends Script3D {
  declare scene: HotelScene;
  declare screens: HotelScreens;

  levelAllHotelZones: Object3D[] = [];
  levelAllHotelRooms: Object3D[] = [];
  levelAllHotelToilets: Object3D[] = [];
  levelAllHotelCleanSites: Object3D[] = [];
  levelAllHotelCleaners: Object3D[] = [];
  levelAllCustomers: Object3D[] = [];
  levelHotelReceptionNode: Object3D | null = null;
  levelHotelStoreroomNode: Object3D | null = null;
  levelHotelParkingNode: Object3D | null = null;
  levelVipSite: Object3D | null = null;
  boostProps: BoostRole | undefined;

  /** The player's node and what makes it walk; coins fly to one point of it, stars rise from another. */
  declare playerControl: Object3D;
  declare player: HotelPlayer;
  /** Where guests come from. */
  declare levelCustomerNode: Object3D;

  readonly purse = new Purse(() => this.hud);
  /** Who moves the camera. */
  readonly camera = new CameraHolder(this);
  readonly levelUp = new LevelUpCamera(this);
  readonly events = new EventCamera(this);
  readonly control = new PlayerControl(this);
  readonly payIn = new PayIn(this);
  readonly touching = new Touching(this);
  private readonly price = new PriceInSight(this);
  readonly gameGuides = new GameGuides(this);
  readonly levelGuide = new LevelGuide(this);
  readonly hints = new AuxiliaryGuide(this);
  private readonly sidesteps = new Sidesteps(this);

  get hud(): HotelHud | null {
    return this.screens.gameUI;
  }

  /** Sets everything up from scene and record. It runs once, when the scene is on the stage. */
  open(): void {
    UserStore.frameOffsetValue = frameFactor(TICK, UserStore.gameTimeScale);
    const { owner } = this;
    this.playerControl = childNamed(owner, 'Player')!;
    this.levelCustomerNode = partNamed(owner, 'levelCustomerNode')!;
    this.player = addScript(this.playerControl, HotelPlayer, { hotel: this });
    this.player.initData();
    addScript(this.playerControl, PlayerBody, { touching: this.touching });
    this.hints.auxiliaryGuideInit();
    this.payIn.levelPlayerPayInit();
    this.events.eventCameraInit();
    const props = partNamed(owner, 'Daoju');
    if (props) this.boostProps = this.give(props, 'boosts');
    this.boostProps?.init(this.playerControl);
    this.levelHotelZoneInit();
    this.levelHotelReceptionInit();
    this.levelHotelStoreroomInit();
    this.levelHotelParkingInit();
    this.levelVipCustomerInit();
    this.zoulangxianshi();
    for (const facility of this.facilities()) facility.settle();
    this.bringGold();
    this.startHelp();
    this.gameGuides.gameGuideEnter();
    this.levelGuide.guideEnter();
    this.hints.auxiliaryGuideEnter();
    lightHotel(owner as World, this.scene.cameraRoot);
  }

  override onUpdate(): void {
    UserStore.frameOffsetValue = frameFactor(TICK, UserStore.gameTimeScale);
    this.control.levelPlayerControlUpdate();
    this.touching.pileUpdate();
    this.price.update();
    this.payIn.levelPlayerPayUpdate();
    this.levelUp.levelUpCameraUpdate();
    this.events.eventCameraUpdate();
    this.vip?.vipCameraUpdate();
    this.gameGuides.gameGuideUpdate();
    this.levelGuide.guideUpdate();
    this.hints.auxiliaryGuideUpdate();
    this.sidesteps.update();
  }

  /** Gold that still lay about when the page was closed lies at the desk now. */
  private bringGold(): void {
    const desk = roleOn(this.levelHotelReceptionNode, 'desk');
    const { owed } = this.purse;
    if (!desk || owed === 0) return;
    this.purse.owe(-owed);
    desk.forceAddMoney(owed);
  }

  /** Nobody is received without a waiter: whoever can't pay for the first one finds the gold on the pile. */
  private startHelp(): void {
    const desk = roleOn(this.levelHotelReceptionNode, 'desk');
    if (!desk || UserStore.getUserData('receptionData').waiterCount > 0) return;
    const cost = desk.priceOf(EMPLOY);
    const missing = cost - this.purse.gold - desk.getStoreMoney();
    if (missing > 0) desk.forceAddMoney(cost);
  }

  // Setting up.

  levelHotelZoneInit(): void {
    this.levelAllHotelZones = this.furnishAll(partNamed(this.owner, 'hotelZoneRoot'), 'zone');
  }
  levelHotelRoomInit(root: Object3D): void {
    this.levelAllHotelRooms.push(...this.furnishAll(root, 'room'));
  }
  levelHotelToiletInit(root: Object3D): void {
    this.levelAllHotelToilets.push(...this.furnishAll(root, 'toilet'));
  }
  levelHotelCleanSiteInit(root: Object3D): void {
    this.levelAllHotelCleanSites.push(...this.furnishAll(root, 'post'));
  }

  levelHotelReceptionInit(): void {
    this.levelHotelReceptionNode = this.furnishOnly('receptionRoot', 'reception1', 'desk');
  }
  levelHotelStoreroomInit(): void {
    this.levelHotelStoreroomNode = this.furnishOnly('storeroomRoot', 'storeroom1', 'storeroom');
  }
  levelHotelParkingInit(): void {
    this.levelHotelParkingNode = this.furnishOnly('parkingRoot', 'parking1', 'parking');
  }
  levelVipCustomerInit(): void {
    this.levelVipSite = childNamed(this.owner, 'VipRoot') ?? null;
    if (this.levelVipSite) this.furnish(this.levelVipSite, 'vip');
  }

  private furnishAll(root: Object3D | undefined, kind: Role): Object3D[] {
    for (const node of root?.children ?? []) this.furnish(node, kind);
    return [...(root?.children ?? [])];
  }
  private furnishOnly(root: string, name: string, kind: Role): Object3D | null {
    const parent = partNamed(this.owner, root);
    const node = (parent && childNamed(parent, name)) ?? null;
    if (node) this.furnish(node, kind);
    return node;
  }
  private furnish(node: Object3D, kind: Role): void {
    this.give<'zone'>(node, kind as 'zone')?.initData({});
  }
  /** Lets a node play a role, if there is a class for it. */
  private give<Kind extends Role>(node: Object3D, kind: Kind): Roles[Kind] | undefined {
    const known = classFor(kind) as (new () => Script3D) | undefined;
    return known && (addScript(node, known, { hotel: this } as object) as Roles[Kind]);
  }

  // Who is where.

  *facilities(): Generator<Facility> {
    const single = [this.levelHotelReceptionNode, this.levelHotelStoreroomNode, this.levelHotelParkingNode];
    const lists = [this.levelAllHotelZones, this.levelAllHotelRooms, this.levelAllHotelToilets];
    for (const node of [...lists.flat(), ...this.levelAllHotelCleanSites, ...single]) {
      const facility = node && facilityOn(node);
      if (facility) yield facility;
    }
  }
  get vip(): VipRole | undefined {
    return roleOn(this.levelVipSite, 'vip');
  }
  getHotelZoneById(id: string): Object3D | undefined {
    return named(this.levelAllHotelZones, id);
  }
  getHotelRoomNode(id: string): Object3D | undefined {
    return named(this.levelAllHotelRooms, id);
  }
  getHotelToiletById(id: string): Object3D | undefined {
    return named(this.levelAllHotelToilets, id);
  }
  getHotelCleanSiteById(id: string): Object3D | undefined {
    return named(this.levelAllHotelCleanSites, id);
  }
  getHotelZoneNodes(count: number): Object3D[] {
    return this.levelAllHotelZones.slice(0, count);
  }
  getReceptionNode(): Object3D | null {
    return this.levelHotelReceptionNode;
  }
  getStoreroomNode(): Object3D | null {
    return this.levelHotelStoreroomNode;
  }
  getHotelParkingById(_id: string): Object3D | null {
    return this.levelHotelParkingNode;
  }
  getPlayerCollectNode(): Object3D {
    return this.player.playerCollectNode;
  }

  getVacantHotelRoom(): Object3D | undefined {
    return this.levelAllHotelRooms.find((node) => roleOn(node, 'room')?.isVacantRoom());
  }
  /** The room with the highest level, the first of equal ones; '' while there is none. */
  getBestRoomId(): string {
    let [best, id] = [0, ''];
    for (const node of this.levelAllHotelRooms) {
      const level = roleOn(node, 'room')?.selfLevel ?? 0;
      if (level > best) [best, id] = [level, node.name];
    }
    return id;
  }
  /** Pledged. */
  getNeedPaperHotelToilet(): Object3D | undefined {
    return this.levelAllHotelToilets.find((node) => roleOn(node, 'toilet')?.isPaperEmpty());
  }
  /** The toilets of the same wing, if somebody may come. */
  getVacancyHotelToilet(id: string): Object3D | undefined {
    const node = this.levelAllHotelToilets.find(({ name }) => wingOf(name) === wingOf(id));
    return roleOn(node, 'toilet')?.isVacancyToilet() ? node : undefined;
  }
  getHotelRoomCleaners(id: string): Object3D[] {
    return this.levelAllHotelCleaners.filter((node) => roleOn(node, 'cleaner')?.getZoneId() === wingOf(id));
  }

  // People and things that come.

  /** A copy of a model of the library, such as "PropRoot/Dollars", at a place of the hotel. */
  spawn(path: string, at: Vector3): Object3D {
    const model = path
      .split('/')
      .reduce<Object3D | undefined>((node, name) => node && childNamed(node, name), this.scene.models);
    if (!model) throw new Error(`The hotel's models have no "${path}"`);
    const copy = copyNode(model);
    copy.position.copy(at);
    setActive(copy, true);
    this.owner.add(copy);
    return copy;
  }

  /** Lets one more guest come and walk to a place of a queue. */
  addCustomer(group: number, _place: number, queue: Object3D): Object3D {
    const roleType = 1 + Math.floor(Math.random() * 4);
    const node = this.spawn(`CustomerRoot/npc_00${roleType}`, placeOf(this.levelCustomerNode));
    this.levelCustomerNode.getWorldQuaternion(node.quaternion);
    const guest = this.give(node, 'guest');
    guest?.initData({ roleType });
    guest?.setGroupId(group);
    guest?.groupLineMove(queue);
    this.levelAllCustomers.push(node);
    return node;
  }
  /** A guest who has left is forgotten. */
  removeCustomer(node: Object3D): void {
    const at = this.levelAllCustomers.indexOf(node);
    if (at >= 0) this.levelAllCustomers.splice(at, 1);
  }

  addCleaner(info: CleanerInfo): Object3D {
    const node = this.spawn('Cleaner', placeOf(info.standNode));
    info.standNode.getWorldQuaternion(node.quaternion);
    this.give(node, 'cleaner')?.initData(info);
    this.levelAllHotelCleaners.push(node);
    return node;
  }

  /** Somebody loses a coin of so much gold. */
  dropCoin(at: Vector3, value: number): void {
    dropCoin(this, at, value);
  }

  // Rewards, events and hints.

  addStar(count: number): void {
    addStar(this, count);
  }
  levelEventTrigger(id: string): void {
    this.events.levelEventTrigger(id);
  }
  addAuxiliaryGuide(entry: AuxiliaryGuideEntry, atFront = false): void {
    this.hints.addAuxiliaryGuide(entry, atFront);
  }
  auxiliaryGuideCompleteActive(id: string, type: number, parameter: number): void {
    this.hints.auxiliaryGuideCompleteActive(id, type, parameter);
  }
  addAuxiliaryStoreroom(): void {
    this.hints.addAuxiliaryStoreroom();
  }

  // What guests, rooms and helpers report, so that the guides go on.

  customerArriveWait(): void {
    this.gameGuides.isCustomerArrive = true;
  }
  receivingComplete(): void {
    this.gameGuides.receivingComplete();
  }
  sleepComplete(): void {
    this.gameGuides.isSleepOver = true;
    this.levelGuide.guideCompleteActive(TourStep.Sleep);
  }
  roomCleanComplete(): void {
    this.gameGuides.isCleanerOver = true;
  }
  pickUpStoreOver(): void {
    this.gameGuides.pickUpStoreOver();
  }
  cleanerEmployComplete(): void {
    this.gameGuides.firstCleanerEmployOver = true;
  }
  roomBuildComplete(): void {
    this.gameGuides.roomBuildComplete();
  }
  refreshCleanTarget(markers: readonly Object3D[]): void {
    this.gameGuides.refreshCleanTarget(markers);
  }
  guideLockNode(node: Object3D | null): void {
    this.levelGuide.levelGuideLockNode = node;
  }
  guideCompleteActive(step: TourStep): void {
    this.levelGuide.guideCompleteActive(step);
  }
  /** What the arrows on the floor lead to: those for newcomers, and those of the later hints. Pledged. */
  gameGuideLockNode(node: Object3D | null): void {
    this.gameGuides.trail.lockNode(node);
  }
  /** Pledged. */
  guideArrowLockNode(node: Object3D | null): void {
    this.hints.trail.lockNode(node);
  }

  /** The player lets the guest of honour in, or sends him away. Pledged. */
  levelVipSiteReception(): void {
    this.vip?.acceptCustomer();
  }
  /** Pledged. */
  levelVipSiteRefuse(): void {
    this.vip?.refuseCustomer();
  }

  // Cameras.

  get levelCameraType(): number {
    return this.camera.levelCameraType;
  }
  set levelCameraType(type: number) {
    this.camera.levelCameraType = type;
  }
  levelUpCamera(node: Object3D): void {
    this.levelUp.levelUpCamera(node);
  }
  levelUpCameraBack(): void {
    this.levelUp.levelUpCameraBack();
  }
  /** Where a point of the hotel is seen on the stage; its z is 0. */
  scenePosToScreenPos(point: Vector3): Vector3 {
    const { x, y } = toStagePoint(this.scene.mainCamera, point);
    return new Vector3(x, y, 0);
  }

  // What is seen.

  addPropCleanEffect(at: Vector3): void {
    endLater(this.spawn('FX/E1', at), GLINT_MS);
  }
  addRoomCleanEffect(at: Vector3): void {
    endLater(this.spawn('FX/E1_1', at), GLINT_MS);
  }
  /** Shows the decoration of the lobby that the hotel's level has earned (pinyin zou lang xian shi: show the corridor). */
  zoulangxianshi(): void {
    const lobby = partNamed(this.owner, 'Dating');
    const earned = Math.min(UserStore.getUserData('hotelLevel'), 3);
    for (const level of [1, 2, 3]) {
      const decoration = partNamed(lobby, `Zhuangshi${level}`);
      if (decoration) setActive(decoration, level === earned);
    }
  }
  /** The money box and the safe come, or go. */
  refreshGoldProp(): void {
    this.boostProps?.pandingxianshi();
  }
}

const named = (nodes: readonly Object3D[], id: string) => nodes.find(({ name }) => name === id);
