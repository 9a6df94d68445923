/*
 * Runs a wing's cleaners' post on top of Facility. Its terms give price, result and reward for
 * building, upgrading and hiring, and the saved entry supplies the level and head count from which
 * cleaners are spawned. Events raise the allowed level and head count, and a step is owed only
 * while the post is below that allowance and no pause runs. Meanwhile each update brings the next
 * look for untidy rooms closer, and those found wait in a queue until they are asked for.
 */
import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { HotelCleaner } from '../characters/HotelCleaner.ts';
import { TourStep } from '../guides/TourStep.ts';
import { NEXT_OFFER_TICKS } from '../rules.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { buildTerms, Facility, type Terms } from './Facility.ts';
import { facilityAs } from './facilityAs.ts';
import type { HotelRoom } from './HotelRoom.ts';
import { BUILD, EMPLOY, type OfferType, UPGRADE } from './offers.ts';
import type { FacilitySaveEntry } from './record.ts';
import { showBuilt } from './showBuilt.ts';
import { wingOf } from './wingOf.ts';

/** Highest level of a post. */
const BEST = 4;
/** Ticks between two looks for untidy rooms. */
const LOOK = 45;

/** The cleaners' post of a wing: it hires and equips them, and hands out the rooms that need them. */
export class CleanerStation extends Facility {
  protected readonly saveKey = 'cleanDatas';
  selfCleanerCount = 0;
  /** How many cleaners, and which level, events have allowed so far. */
  selfCleanerMax = 0;
  private levelMax = 1;
  private selfCleanerNodes: readonly Object3D[] = [];
  selfCleanerRoles: Object3D[] = [];
  /**
   * In the order in which they were found untidy. A room leaves when it is handed out, and a later
   * look queues it again if it is still untidy.
   */
  selfMessyHotelRooms: Object3D[] = [];
  private selfCheckTime = 0;
  /** Ticks until it offers the next step; 0 while it may. */
  private selfShowPayCountdown = 0;

  override initData(record: object): void {
    // Found before the base class sets up, because the hiring terms and selfRefreshShow both count
    // these places.
    this.selfCleanerNodes = partNamed(this.owner, 'roleRoot')?.children ?? [];
    super.initData(record);
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const row = ConfigTables.cleanData[this.selfRoomUUID];
    if (!row) return {};
    const isBuilt = () => this.selfLevel > 0;
    const hasPlace = () => this.selfCleanerCount < this.selfCleanerNodes.length;
    const upgrade: Terms = {
      // Prices start with the step from level 1 to 2, so level 1 reads index 0. Before building
      // and at BEST there is no price.
      cost: () => (isBuilt() && this.selfLevel < BEST ? row.upgradeCost[this.selfLevel - 1] : undefined),
      leadsTo: () => this.selfLevel + 1,
      kept: (levelValue) => ({ levelValue }),
      reward: () => row.upgradeReward[0],
      // This gets the level that is reached, not the one that is left: level 2 reads index 0.
      events: (level) => row.upgradeEvent[level - 2],
      sound: 'hotel/ShengJiGongRen',
    };
    const employ: Terms = {
      // The first cleaner has no price here, so with one hired, index 0 is the price of the
      // second. Reward and events get the new count, 2, and read index 0 as well.
      cost: () => (isBuilt() && hasPlace() ? row.employValues[this.selfCleanerCount - 1] : undefined),
      leadsTo: () => this.selfCleanerCount + 1,
      kept: (cleanerCount) => ({ cleanerCount }),
      reward: (count) => row.employReward[count - 2],
      events: (count) => row.employEvent[count - 2],
      sound: 'hotel/ShengJiGongRen',
    };
    // The first cleaner comes with the post.
    const first = () => ({ cleanerMax: Math.max(this.selfCleanerMax, 1) });
    const build = buildTerms(row, () => this.selfLevel, {
      // Level and first cleaner are kept together. An allowance above 1 that events gave before
      // the post was built stays as it is.
      kept: (levelValue) => ({ levelValue, cleanerCount: 1, ...first() }),
      offered: first,
      sound: 'hotel/ShengJiGongRen',
    });
    return { [BUILD]: build, [UPGRADE]: upgrade, [EMPLOY]: employ };
  }

  protected override readEntry(entry: FacilitySaveEntry): void {
    // An entry without these fields means nobody hired, nobody allowed and level 1 as the limit.
    this.selfCleanerCount = entry.cleanerCount ?? 0;
    this.selfCleanerMax = entry.cleanerMax ?? 0;
    this.levelMax = entry.levelMax ?? 1;
  }

  /** Shows the post, and has as many cleaners of its level as it has hired. */
  protected selfRefreshShow(): void {
    showBuilt(this.owner, this.selfLevel > 0);
    // Cleaners who are already there change level in place; those added below start with the
    // current one.
    for (const node of this.selfCleanerRoles) {
      const cleaner = getScript(node, HotelCleaner);
      if (cleaner && cleaner.selfRoleLevel !== this.selfLevel) cleaner.selfCleanerUpgrade(this.selfLevel);
    }
    // Only the difference is added, so repeated calls make no duplicates. With 3 hired, 4 places
    // and 1 cleaner present, two more come, at places 1 and 2 counted from 0.
    const count = Math.min(this.selfCleanerCount, this.selfCleanerNodes.length);
    while (this.selfCleanerRoles.length < count) {
      const standNode = this.selfCleanerNodes[this.selfCleanerRoles.length]!;
      const info = { cleanSite: this.owner, roleLevel: this.selfLevel, standNode };
      this.selfCleanerRoles.push(this.hotel.addCleaner(info));
    }
  }

  // Events allow steps, which are offered one after the other.

  override upgradeEvent(atFront: boolean): void {
    this.keep({ levelMax: Math.min(this.levelMax + 1, BEST) });
    this.levelMax = this.entry.levelMax ?? this.levelMax;
    super.upgradeEvent(atFront);
  }
  override employEvent(atFront: boolean): void {
    // Unlike the level, this allowance has no upper limit here. Once all places are taken, the
    // hiring terms give no price.
    this.keep({ cleanerMax: this.selfCleanerMax + 1 });
    this.selfCleanerMax++;
    super.employEvent(atFront);
  }

  protected override isOwed(type: OfferType): boolean {
    // Compares what the post has with what events allow: level 1 with a limit of 2 owes an
    // upgrade, level 2 doesn't.
    if (type === BUILD || this.selfLevel === 0 || this.selfShowPayCountdown > 0) return false;
    return type === UPGRADE ? this.selfLevel < this.levelMax : this.selfCleanerCount < this.selfCleanerMax;
  }
  /** One sign at a time: first the post itself, then helpers, then a better level. */
  protected override maySee(type: OfferType): boolean {
    if (type === BUILD) return true;
    return this.selfBuildState !== 1 && (type === EMPLOY || this.selfEmployState !== 1);
  }

  protected override onReached(): void {
    // Starts the pause during which isOwed refuses both hiring and upgrades.
    this.selfShowPayCountdown = NEXT_OFFER_TICKS;
  }
  protected override onCompleted(type: OfferType): void {
    if (type !== BUILD) return;
    if (this.selfRoomUUID === 'zone1cleaner1') this.hotel.guideCompleteActive(TourStep.HireCleaner);
    this.hotel.cleanerEmployComplete();
  }

  override onUpdate(): void {
    this.selfCheckTime += UserStore.frameOffsetValue;
    // The count restarts from 0 after a look. With an offset of 1 per update, the look comes on
    // the 46th.
    if (this.selfCheckTime > LOOK) this.lookForMess();
    if (this.selfShowPayCountdown > 0) this.showPayUpdate();
  }

  private showPayUpdate(): void {
    this.selfShowPayCountdown -= UserStore.frameOffsetValue;
    if (this.selfShowPayCountdown > 0) return;
    this.settle();
    // Runs once per pause, as the countdown is no longer above 0. Hiring goes before the upgrade,
    // which maySee holds back while selfEmployState is 1.
    this.employEventShow();
    this.upgradeEventShow();
  }

  private lookForMess(): void {
    this.selfCheckTime = 0;
    for (const number of [1, 2, 3]) {
      const room = this.hotel.getHotelRoomNode(`${wingOf(this.selfRoomUUID)}room${number}`);
      // A room that already waits isn't added twice, and so keeps its turn.
      if (room && isMessy(room) && !this.selfMessyHotelRooms.includes(room))
        this.selfMessyHotelRooms.push(room);
    }
  }

  /** The room that has waited longest for a cleaner. */
  getMessyHotelRoom(): Object3D | undefined {
    // Rooms that have become tidy while they waited drop out first, so no cleaner is sent to them.
    // With none left the answer is undefined.
    this.selfMessyHotelRooms = this.selfMessyHotelRooms.filter(isMessy);
    return this.selfMessyHotelRooms.shift();
  }
}

const isMessy = (room: Object3D): boolean => facilityAs<HotelRoom>(room).isMessyRoom();
