import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { TICK } from '../../../../engine/time/Clock.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { DataModule, JumpScene } from '../config/DataModule.ts';
import { type ExportRow, nameOf, pictureOf } from '../config/rows.ts';
import { drawBand, getClor } from './band.ts';
import { fillCell } from './cells.ts';
import { jumpTo } from './jump.ts';
import { openMoreGames } from './openMoreGames.ts';

/** ms for which a game is shown, and between two looks at an empty list. */
const INTERVAL_TIME = 5000;
const INTERVAL_DATA = 1000;
const ROCKS = { degrees: 10, ms: 300 };

/** The icon of another game, which rocks and is another one every few seconds. */
export class ElectItem extends ScreenScript {
  /** 0 shows the whole list in turn, 1 its first three games. */
  itemType = 0;
  /** 0 begins with the first game, 1 with the one in the middle. */
  looptype = 0;
  private list: ExportRow[] = [];
  private index = 0;
  private shownFor = 0;
  private waitedFor = 0;
  private isWorking = false;

  override onAwake(): void {
    this.owner.visible = false;
    this.onTap(this.owner, this.click);
    this.itemShake();
  }

  override onUpdate(): void {
    if (!this.isWorking) {
      this.isWorking = this.mayWork();
      // One host begins in the same frame.
      if (!this.isWorking || !gSdk.isTT) return;
    }
    if (this.list.length === 0) {
      this.waitedFor += TICK;
      if (this.waitedFor < INTERVAL_DATA) return;
      this.waitedFor = 0;
      this.fetch();
      return;
    }
    this.shownFor += TICK;
    if (this.shownFor < INTERVAL_TIME) return;
    this.shownFor = 0;
    this.index++;
    this.updateItemUI();
  }

  /** The game that is shown. */
  getData(): ExportRow | undefined {
    if (this.list.length === 0) console.log('no other games');
    return this.list[this.index % this.list.length];
  }

  /** The colour behind a game's name, by its place in the list. */
  getClor(index: number): string {
    return getClor(index);
  }

  updateItemUI(): void {
    const row = this.getData();
    if (!row) return;
    fillCell(this.owner, { nameTxt: nameOf(row) }, pictureOf(row));
    drawBand(this.owner, this.index);
    const hot = this.owner.find('hot');
    if (hot) hot.visible = false;
  }

  /** Rocks to one side and the other for as long as the icon is there. */
  itemShake(side: 1 | -1 = 1): void {
    const { degrees, ms } = ROCKS;
    const { owner } = this;
    const turn = (angle: number, done: () => void) => screenTweens.to(owner, { angle }, ms, { done });
    turn(side * degrees, () => turn(0, () => this.itemShake(side === 1 ? -1 : 1)));
  }

  private mayWork(): boolean {
    if (gSdk.isWX) return ADConfig.isPublicVersion() && ADConfig.qx_jump_switch;
    if (gSdk.isOP) return this.looptype === 0 && DataModule.Ins.qx_click_award_city();
    return gSdk.isTT;
  }

  private fetch(): void {
    if (gSdk.isWX) DataModule.Ins.getQXNewGameData((rows) => !this.destroyed && this.take(rows));
    else this.take(DataModule.Ins.getGameList(false));
  }
  private take(rows: ExportRow[]): void {
    this.list = this.itemType === 1 ? rows.slice(0, 3) : rows;
    if (this.list.length === 0) return;
    if (this.looptype === 1) this.index = Math.floor(this.list.length / 2);
    this.owner.visible = true;
    this.updateItemUI();
  }

  private click(): void {
    const row = this.getData();
    if (gSdk.isTT) openMoreGames(DataModule.Ins.getGameList(false));
    else if (!row) return;
    else if (gSdk.isWX) jumpTo(row);
    else gSdk.sdk.navigateToMiniProgram(row, () => DataModule.Ins.clickGameReqPelvo(row, JumpScene.icon));
  }
}
