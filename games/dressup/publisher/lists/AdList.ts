import type { FederatedPointerEvent } from 'pixi.js';
import type { List } from '../../../../engine/flat/List.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { Script } from '../../../../engine/script/Script.ts';
import { followFinger } from '../../../../engine/stage/touches.ts';
import { TICK } from '../../../../engine/time/Clock.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import type { ExportLists } from '../../qxSdk/Client.ts';
import { MathUtils } from '../config/MathUtils.ts';
import { type ExportRow, readRows } from '../config/rows.ts';
import { fillCell, type Looks, markCell } from './cells.ts';
import { JUMP, jumpTo } from './jump.ts';

const NONE = -1;

/** Makes a list show the publisher's other games: it wanders by itself, and a tap leads to the game. */
export class AdList extends Script<List> {
  static readonly SCROLL_NONE = 0;
  static readonly SCROLL_VERTICAL = 1;
  static readonly SCROLL_HORIZONTAL = 2;
  /** Pledged. */
  static readonly EVENT_NAVIGATE_SUCCESS = JUMP.success;
  /** Pledged. */
  static readonly EVENT_NAVIGATE_FAILED = JUMP.failed;
  /** Pledged. */
  static readonly EVENT_NAVIGATE_COMPLETED = JUMP.completed;

  /** ms after which a list that was touched wanders on. */
  dragSleep = 5000;
  /** Design units a frame; its sign is the direction. */
  scrollSpeed = 1;
  /** ms of rest after each row. */
  waitTime = 1000;
  /** The games that are shown, and which of them are marked. */
  adData: ExportRow[] = [];
  readonly hotIds: number[] = [];
  /** The game under the finger. */
  touchIndex = NONE;
  /** From one row to the next. */
  unitValue = 0;

  private readonly looks = new Map<number, Looks>();
  private autoScroll = false;
  private scrollDir = AdList.SCROLL_NONE;
  private iosFilterAppIds: readonly unknown[] = [];
  private maxNum: number | undefined;
  private isClockPendulum = false;
  private inAutoScroll = false;
  private passedTime = 0;
  private changeValue = 0;
  private isEnd = false;

  override onAwake(): void {
    this.owner.render = (index, cell) => this.onItemRender(cell, index);
    // Whoever scrolls goes nowhere else.
    this.owner.onPick = (_, index) => this.onSelectAd(index);
  }
  override onEnable(): void {
    this.owner.on('pointerdown', this.onMouseAd, this);
  }
  override onDisable(): void {
    this.owner.off('pointerdown', this.onMouseAd, this);
  }

  /**
   * Asks the publisher's client for the games of one of its lists, and shows them when they come.
   * `autoScroll` lets them scroll by themselves, and `isClockPendulum` rest after each row. `iosFilterAppIds` are games
   * that only Android has. With `maxNum`, so many are shown, whatever the list holds. `_isRandomSelect` does nothing:
   * whoever lifts a finger beside all games is led to none.
   */
  requestAdData(
    adType: keyof ExportLists,
    autoScroll = false,
    scrollDir = AdList.SCROLL_NONE,
    iosFilterAppIds: readonly unknown[] = [],
    maxNum?: number,
    _isRandomSelect = false,
    isClockPendulum = false,
  ): void {
    Object.assign(this, { autoScroll, scrollDir, iosFilterAppIds, maxNum, isClockPendulum });
    this.owner.sideways = scrollDir === AdList.SCROLL_HORIZONTAL;
    globalThis.qx?.sdk?.loadAd((lists) => {
      if (this.destroyed) return;
      this.adData = readRows(lists[adType]);
      this.initHotIds();
      this.freshAdList();
    });
  }

  freshAdList(): void {
    const { iosFilterAppIds, maxNum, scrollDir } = this;
    if (!/Android/i.test(navigator.userAgent))
      this.adData = this.adData.filter(({ appid }) => !iosFilterAppIds.includes(appid));
    if (maxNum !== undefined && this.adData.length > 0) takeSoMany(this.adData, maxNum);
    this.owner.count = this.adData.length;
    const cell = this.owner.items[0];
    if (!cell) return;
    // Where all games are in sight, there is no way to go.
    const { gap, range, sideways } = this.owner;
    const step = sideways ? cell.width + gap[0] : cell.height + gap[1];
    this.unitValue = scrollDir === AdList.SCROLL_NONE || range === 0 ? 0 : step;
    console.log('----------单元value:', this.unitValue);
    if (this.autoScroll) timers.frameOnce(1, this, this.startAutoScrollAd);
  }

  /** Marks three or four games, evenly spread over the list. */
  initHotIds(): void {
    const count = Math.random() < 0.5 ? 3 : 4;
    const part = Math.floor(this.adData.length / count);
    for (let at = 0; at < count; at++) this.hotIds.push(at * part + MathUtils.random(0, part));
  }

  startAutoScrollAd(): void {
    this.inAutoScroll = true;
  }

  onItemRender(cell: Panel, index: number): void {
    const row = this.adData[index];
    cell.visible = row !== undefined;
    if (!row) return;
    const { app_icon, app_title, app_desc } = row as Record<string, string | undefined>;
    fillCell(cell, { name: app_title ?? '', desc: app_desc ?? '' }, app_icon ?? '');
    const looks = this.looks.get(index) ?? { title: Math.random(), tag: Math.random() };
    this.looks.set(index, looks);
    markCell(cell, looks, this.hotIds.includes(index));
  }

  /** Starts the jump to a game of the list. */
  onSelectAd(index: number): void {
    const row = this.adData[index];
    if (row) jumpTo(row);
  }

  /** Names and values, one after the other, as an address has them. Pledged. */
  params2String(params: readonly unknown[]): string {
    const pairs = Array.from({ length: Math.ceil(params.length / 2) }, (_, at) =>
      params.slice(at * 2, at * 2 + 2),
    );
    return pairs.map((pair) => pair.join('=')).join('&');
  }

  /** A finger goes down on the list, or has left it. */
  onDragStateChanged(state: 0 | 1): void {
    this.inAutoScroll = false;
    if (state === 0 && this.autoScroll) this.passedTime = 0;
  }

  override onUpdate(): void {
    const { owner } = this;
    if (this.autoScroll && this.inAutoScroll && owner.range > 0) this.wander();
    else if (this.autoScroll && !this.inAutoScroll) {
      this.passedTime += TICK;
      if (this.passedTime > this.dragSleep) this.startAutoScrollAd();
    }
  }

  private onMouseAd(event: FederatedPointerEvent): void {
    this.touchIndex = this.owner.indexAt(event.global);
    this.onDragStateChanged(1);
    followFinger(event.pointerId, {
      up: () => {
        this.onDragStateChanged(0);
        this.touchIndex = NONE;
      },
    });
  }

  /** Goes on by a frame's way, and turns at the ends. */
  private wander(): void {
    const { owner } = this;
    if (owner.scroll >= owner.range || owner.scroll <= 0) {
      const isAtStart = owner.scroll <= 0;
      // The first step leads away from the end at which the list stands.
      if (this.scrollSpeed > 0 !== isAtStart) {
        this.scrollSpeed = -this.scrollSpeed;
        this.isEnd = true;
      }
    }
    owner.scroll += this.scrollSpeed;
    if (this.isClockPendulum && this.unitValue > 0) this.restAfterRow();
  }

  private restAfterRow(): void {
    this.isEnd &&= this.changeValue > 0;
    this.changeValue += Math.abs(this.scrollSpeed);
    if (this.changeValue < this.unitValue && !this.isEnd) return;
    this.autoScroll = false;
    this.isEnd = false;
    this.changeValue = 0;
    timers.once(this.waitTime, this, this.goOn);
  }
  private goOn(): void {
    this.autoScroll = true;
  }
}

/** Makes a list so long: with games that come twice, or without some. */
function takeSoMany(rows: ExportRow[], length: number): void {
  while (rows.length < length) rows.push(rows[MathUtils.random(0, rows.length)]!);
  while (rows.length > length) rows.splice(MathUtils.random(0, rows.length), 1);
}
