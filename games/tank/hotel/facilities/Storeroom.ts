import { type Object3D, Vector3 } from 'three';
import { addScript } from '../../../../engine/script/life.ts';
import { partNamed } from '../../battle/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Handyman } from '../characters/Handyman.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { Facility, type Terms } from './Facility.ts';
import { EMPLOY, type OfferType } from './offers.ts';
import type { FacilitySaveEntry } from './record.ts';
import type { StoreroomRole } from './roles.ts';
import { showBuilt } from './showBuilt.ts';

/** Handymen that can be hired: one for the toilets of each wing. */
const MOST = 3;
/** Where the first one waits, and how far the next one stands from him. */
const HOME = new Vector3(8.8, 0, 3);
const APART = 1;

/** The storeroom: it opens with the first toilets, and has the paper and the handymen that bring it. */
export class Storeroom extends Facility implements StoreroomRole {
  protected readonly saveKey = 'storeData';
  /** 1 once it is open. */
  selfState = 0;
  /** Handymen that were hired (pinyin ban yun: carry). */
  banyun = 0;
  /** How many of them events have allowed (pinyin gu yong: hire). */
  private guyongnum = 0;
  /** Handymen by the number of their toilets, from 1 on. */
  private readonly banyuns = new Map<number, Object3D>();
  /** How many toilets there were when it last looked. */
  private toiletsSeen = 0;

  override initData(record: object): void {
    super.initData(record);
    this.toiletsSeen = builtToilets().length;
  }

  /** What hints point at. */
  get checkNode(): Object3D | undefined {
    return partNamed(this.owner, 'checkNode');
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const row = ConfigTables.storeroomData[this.selfRoomUUID];
    if (!row) return {};
    // A handyman needs toilets that are nobody else's. They open the storeroom in the record, and offer him in the
    // same moment.
    const isNeeded = () => this.entry.selfState === 1 && this.banyun < Math.min(builtToilets().length, MOST);
    const employ: Terms = {
      cost: () => (isNeeded() ? row.employValues[this.banyun] : undefined),
      leadsTo: () => this.banyun + 1,
      kept: (npcnum) => ({ npcnum, npcState: npcnum === MOST ? 1 : 0 }),
      // One reward for the first two, and one for the last.
      reward: (count) => row.employReward?.[count === MOST ? 1 : 0],
      events: (count) => row.employEvent[count - 1],
      sound: 'hotel/ShengJiGongRen',
      again: true,
    };
    return { [EMPLOY]: employ };
  }

  protected override readEntry({ selfState = 0, npcnum = 0, guyongnum = 0 }: FacilitySaveEntry): void {
    this.selfState = selfState;
    this.banyun = npcnum;
    this.guyongnum = guyongnum;
  }

  protected selfRefreshShow(): void {
    showBuilt(this.owner, this.selfState === 1);
    for (const toilet of builtToilets()) {
      if (this.banyuns.size < this.banyun && !this.banyuns.has(toilet)) this.addHandyman(toilet);
    }
  }

  /** Every event allows one more, who is offered when his turn has come. */
  override employEvent(atFront: boolean): void {
    this.guyongnum++;
    this.keep({ guyongnum: this.guyongnum });
    super.employEvent(atFront);
  }
  protected override isOwed(): boolean {
    return this.banyun < this.guyongnum;
  }

  /** New toilets open it, and may need a handyman who has been promised. */
  override onUpdate(): void {
    const count = builtToilets().length;
    if (count === this.toiletsSeen) return;
    this.toiletsSeen = count;
    this.selfResetData();
    this.selfRefreshShow();
    this.settle();
    this.employEventShow();
  }

  private addHandyman(toilet: number): void {
    const home = HOME.clone();
    home.z += APART * (toilet - 1);
    const node = this.hotel.spawn('Handyman', home);
    addScript(node, Handyman, { hotel: this.hotel }).initData(toilet);
    this.banyuns.set(toilet, node);
  }
}

/** Numbers of the wings that have toilets. */
function builtToilets(): number[] {
  const toilets = UserStore.getUserData('toiletDatas');
  return toilets.flatMap(({ levelValue }, at) => (levelValue > 0 ? [at + 1] : []));
}
