/*
 * Fills a list with the publisher's other games and moves it to and fro without the player's help.
 * Enabling ties drawing and picking to the list, then sets the rows, and after a rest a timer
 * starts the slide. A flag and a timer share the work of stopping: the flag keeps a start that is
 * still pending from taking effect, and clearing the timer ends a slide that is under way. OnShow
 * lifts the flag again.
 */
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { List } from '../../../../engine/flat/List.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { DataModule, JumpScene } from '../config/DataModule.ts';
import { type ExportRow, nameOf, pictureOf } from '../config/rows.ts';
import { drawBand } from './band.ts';
import { fillCell } from './cells.ts';
import { openMoreGames } from './openMoreGames.ts';

const REST_MS = 1000;
const STEP_MS = 10;
/** The first games of the list are hot, and new. */
const BADGES = ['hot', 'new'];
const BACK_MS = 500;
/** A calm way through the list: so long for each row. */
const ROW_MS = 1500;

/** A strip of other games that slides to and fro. */
export class MoreGame1 extends ScreenScript {
  private rows: ExportRow[] = [];
  private isSideways = false;
  private isStopped = false;
  private step: 1 | -1 = 1;

  override onEnable(): void {
    const { list } = this;
    list.render = (index, cell) => this.rederer(cell, index);
    // Drawing and picking both look the game up in rows by its index, so rows has to match the
    // list's count.
    list.onPick = (_, index) => this.click(index);
    this.setData(DataModule.Ins.getGameList(), gSdk.isTT);
  }

  setData(rows: ExportRow[], isSideways: boolean): void {
    Object.assign(this, { rows, isSideways });
    this.list.sideways = isSideways;
    this.list.count = rows.length;
    screenTimers.once(REST_MS, this, this.scrollEffect);
  }

  scrollEffect(): void {
    if (!this.isStopped) screenTimers.loop(STEP_MS, this, this.slide);
  }
  stopMove(): void {
    this.isStopped = true;
    screenTimers.clear(this, this.slide);
  }

  /** Begins anew from the first game. Pledged. */
  OnShow(): void {
    // The old slide has to end first, or it would go on moving the list while that scrolls back.
    // The new one starts after BACK_MS too, just when the way back is done.
    this.stopMove();
    this.list.scrollTo(0, BACK_MS);
    this.isStopped = false;
    screenTimers.once(BACK_MS, this, this.scrollEffect);
  }

  /** Leads through a whole list once, but for some rows at its end. Pledged. */
  tweenList(list: List, isSideways: boolean, startIndex = 0): void {
    const cell = list.items[0];
    if (!cell) return;
    const row = isSideways ? cell.width + list.gap[0] : cell.height + list.gap[1];
    const rows = Math.ceil(list.range / row) - startIndex;
    if (rows <= 0) return;
    // Counts the cells in line with the first one, as scrollTo takes a game's index and not a
    // row's. With cells 100 high, no gap, three to a row and a range of 750, rows is 8, and the
    // list goes to index 24 in 12000 ms.
    const inRow = list.items.filter((item) => (isSideways ? item.x === cell.x : item.y === cell.y)).length;
    list.scrollTo(rows * inRow, rows * ROW_MS);
  }

  /** A game as lists want it. Pledged. */
  createGameInfo(appid: string, name: string, icon: string): ExportRow {
    return { appid, app_icon: icon, app_title: name, app_desc: name };
  }

  private get list(): List {
    return this.part('list', List);
  }

  private rederer(cell: Panel, index: number): void {
    const row = this.rows[index];
    if (!row) return;
    fillCell(cell, { nameTxt: nameOf(row) }, pictureOf(row));
    drawBand(cell, index);
    for (const [at, name] of BADGES.entries()) {
      const badge = cell.find(name);
      if (badge) badge.visible = at === index;
    }
  }

  private click(index: number): void {
    const row = this.rows[index];
    // A strip that isn't sideways answers taps on the WX host alone.
    if (!row || !(this.isSideways || gSdk.isWX)) return;
    if (gSdk.isTT) openMoreGames(row, this.owner);
    else this.jump(row);
    if (gSdk.isWX) this.stopMove();
  }

  private jump(row: ExportRow): void {
    const scene = this.isSideways ? JumpScene.rowList : JumpScene.columnList;
    gSdk.sdk.navigateToMiniProgram(row, () => DataModule.Ins.clickGameReqPelvo(row, scene));
  }

  private slide(): void {
    const { list } = this;
    // One unit every 10 ms makes 100 a second, so a range of 750 takes 7.5 seconds each way.
    const to = list.scroll + this.step;
    if (to >= list.range) this.step = -1;
    else if (to <= 0) this.step = 1;
    list.scroll = to;
  }
}
