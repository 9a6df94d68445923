/*
 * Sets up one wing of the hotel and shows it as locked, on offer or built. On initData it hands
 * its groups of rooms, toilets and cleaner posts to the hotel director and works out the path that
 * guests take, before the base class gets the saved record. The lock state comes from that record
 * through readEntry; together with the build state and the level it decides which child nodes are
 * switched on.
 */
import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { ConfigTables } from '../tables/ConfigTables.ts';
import { buildTerms, Facility, type Terms } from './Facility.ts';
import { BUILD, type OfferType } from './offers.ts';
import { pathOf } from './path.ts';
import type { FacilitySaveEntry } from './record.ts';
import type { ZoneRole } from './roles.ts';

/** What stands in a wing, and is there once the wing is built. */
const CONTENTS = ['hotelRoomRoot', 'toiletRoot', 'cleanerRoot'] as const;

/** A wing of the hotel: three rooms, toilets and a post for cleaners. */
export class HotelZone extends Facility implements ZoneRole {
  protected readonly saveKey = 'zoneDatas';
  selfLockState = 0;
  /** The way through the wing. */
  private selfZoneInPath: Object3D[] = [];

  override initData(record: object): void {
    const { hotel } = this;
    // Destructuring follows the order of CONTENTS, so a reordered list would hand toilets to the
    // room setup. A group that the scene lacks is skipped.
    const [rooms, toilets, posts] = CONTENTS.map((name) => childNamed(this.owner, name));
    if (rooms) hotel.levelHotelRoomInit(rooms);
    if (toilets) hotel.levelHotelToiletInit(toilets);
    if (posts) hotel.levelHotelCleanSiteInit(posts);
    this.selfZoneInPath = pathOf(childNamed(this.owner, 'inPath1') ?? childNamed(this.owner, 'inPath2'));
    super.initData(record);
  }

  getZoneInPathNodes(): Object3D[] {
    return this.selfZoneInPath;
  }
  /** The same way: whoever leaves walks it backwards. */
  getZoneOutPathNodes(): Object3D[] {
    return this.selfZoneInPath;
  }

  protected makeTerms(): Partial<Record<OfferType, Terms>> {
    const row = ConfigTables.zoneData[this.selfRoomUUID];
    // Without a table row the wing has nothing to sell.
    if (!row) return {};
    const kept = (levelValue: number) => ({ levelValue, cleanerCount: 1 });
    return { [BUILD]: buildTerms(row, () => this.selfLevel, { kept, offered: () => ({ lockState: 0 }) }) };
  }

  protected override readEntry({ lockState = 0 }: FacilitySaveEntry): void {
    this.selfLockState = lockState;
  }

  protected selfRefreshShow(): void {
    const [isLocked, isOffered] = [this.selfLockState === 1, this.selfBuildState === 1];
    show(this.owner, 'lockRoot', isLocked);
    // The building site shows while the wing is locked or on offer. With lock 0, build state 0 and
    // level 0, neither the site nor the contents are visible.
    show(this.owner, 'noBuild', isLocked || isOffered);
    for (const name of CONTENTS) show(this.owner, name, this.selfLevel > 0);
  }

  override buildEventShow(): void {
    super.buildEventShow();
    show(this.owner, 'lockRoot', this.selfLockState === 1);
  }

  protected override onCompleted(): void {
    this.hotel.boostProps?.onexianshi();
  }
}

function show(node: Object3D, name: string, on: boolean): void {
  const child = childNamed(node, name);
  if (child) setActive(child, on);
}
