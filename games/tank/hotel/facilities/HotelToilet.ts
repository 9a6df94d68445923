import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import { HotelGuest } from '../characters/HotelGuest.ts';
import { NOTICE_TICKS, TOILETS } from '../rules.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import type { ToiletRow } from '../tables/rows.ts';
import { EarningFacility } from './EarningFacility.ts';
import { buildTerms, type Terms } from './Facility.ts';
import { Line } from './Line.ts';
import { BUILD, type OfferType } from './offers.ts';
import { changeEntry } from './record.ts';
import type { ToiletRole } from './roles.ts';
import { showBuilt } from './showBuilt.ts';

interface Cubicle {
  cubicleNode: Object3D;
  isUsed: boolean;
  /** What says that there is no paper. */
  signs: Object3D[];
}

/** The toilets of a wing: guests queue for three cubicles, and each use takes a fifth of a roll of paper. */
export class HotelToilet extends EarningFacility implements ToiletRole {
  protected readonly saveKey = 'toiletDatas';
  /** How often a fresh roll serves, and what is left in each cubicle. After a visit to another page all is used up. */
  readonly selfPaperMax = TOILETS.usesOfRoll;
  selfPaperDatas: number[] = [];
  selfToiletCubicleDatas: Cubicle[] = [];
  private selfToiletCheckTime = 0;
  declare private line: Line;

  override initData(record: object): void {
    const cubicles = partNamed(this.owner, 'paperRoot')?.children ?? [];
    this.selfToiletCubicleDatas = cubicles.map((cubicleNode, at) => {
      const spot = partNamed(this.owner, `paperNode${at + 1}`);
      const signs = ['jinzhi', 'Stripe'].map((name) => partNamed(spot, name));
      return { cubicleNode, isUsed: false, signs: signs.filter((sign) => sign !== undefined) };
    });
    this.selfPaperDatas = cubicles.map(() => 0);
    this.line = new Line(this.owner);
    this.selfStoreInit(this.row?.moenyPileMax ?? 1);
    super.initData(record);
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    return this.row ? { [BUILD]: buildTerms(this.row, () => this.selfLevel) } : {};
  }
  protected selfRefreshShow(): void {
    showBuilt(this.owner, this.selfLevel > 0);
  }

  override buildPayValue(amount: number): void {
    this.hotel.hud?.showGuideUI(false);
    super.buildPayValue(amount);
  }
  /** The storeroom opens, since paper will be needed. */
  protected override onReached(): void {
    changeEntry('storeData', 'storeroom1', { selfState: 1 });
    UserStore.saveData();
  }
  protected override onCompleted(): void {
    if (this.selfRoomUUID === 'zone1toilet1') this.hotel.addAuxiliaryStoreroom();
  }

  override onUpdate(): void {
    this.chackPaperNum();
    if (this.selfLevel === 0) return;
    this.selfToiletCheckTime += UserStore.frameOffsetValue;
    if (this.selfToiletCheckTime <= NOTICE_TICKS) return;
    this.selfToiletCheckTime = 0;
    if (this.line.isHeadThere) this.admit();
  }

  /** Shows which cubicles have no paper. */
  private chackPaperNum(): void {
    this.selfToiletCubicleDatas.forEach(({ signs }, at) => {
      for (const sign of signs) setActive(sign, this.selfPaperDatas[at] === 0);
    });
  }

  /** Lets the first guest go to a free cubicle. */
  private admit(): void {
    const cubicle = this.getVacantCubicle();
    const guest = this.line.head;
    if (!cubicle || !guest) return;
    getScript(guest, HotelGuest)?.goToiletCubicleGate(cubicle);
    this.line.moveUp((member, place) => getScript(member, HotelGuest)?.toiletLineMove(place));
    // He pays for the cubicle and for the paper.
    const price = this.row?.useValue ?? 5;
    this.addStoreMoney(price, placeOf(guest));
    this.addStoreMoney(price, placeOf(guest));
  }

  private getVacantCubicle(): Object3D | undefined {
    const cubicle = this.selfToiletCubicleDatas.find(
      ({ isUsed }, at) => !isUsed && this.selfPaperDatas[at]! > 0,
    );
    if (cubicle) cubicle.isUsed = true;
    return cubicle?.cubicleNode;
  }

  /** A guest comes out, and has used paper. */
  freeCubicle(node: Object3D): void {
    const at = this.selfToiletCubicleDatas.findIndex(({ cubicleNode }) => cubicleNode === node);
    const cubicle = this.selfToiletCubicleDatas[at];
    if (!cubicle) return;
    cubicle.isUsed = false;
    this.selfPaperDatas[at] = Math.max(this.selfPaperDatas[at]! - 1, 0);
  }

  isPaperEmpty(): boolean {
    return this.selfLevel > 0 && this.selfPaperDatas.some((left) => left <= 0);
  }
  isVacancyToilet(): boolean {
    return this.selfLevel > 0 && !this.line.isFull;
  }
  /** A guest joins the line, if there is a place for him. */
  addGroup(guest: Object3D): boolean {
    if (this.line.isFull) return false;
    this.line.waitGroup.push(guest);
    return true;
  }
  /** His place in the line. */
  getInGateNode(guest: Object3D): Object3D | undefined {
    return this.selfLevel > 0 ? this.line.placeFor(guest) : undefined;
  }
  getOutGateNode(): Object3D {
    return partNamed(childNamed(this.owner, 'pathRoot'), 'corridorNode')!;
  }

  private get row(): ToiletRow | undefined {
    return ConfigTables.toiletData[this.owner.name];
  }
}
