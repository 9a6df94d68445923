/*
 * Shows the publisher's other games in a list and takes the player to the one that is tapped. The
 * rows are fetched once, when the script is made, and drawing and tapping both find a game there
 * by its index. On the OP host the banner gives way while the board is enabled.
 */
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { List } from '../../../../engine/flat/List.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { Utils } from '../../screens/Utils.ts';
import { DataModule, JumpScene } from '../config/DataModule.ts';
import { type ExportRow, nameOf, pictureOf } from '../config/rows.ts';
import { fillCell } from '../lists/cells.ts';

/** The publisher's other games on a board. */
export class MoreGameDialog extends screenWith({ list: List, closeBtn: Node2D, closeBtn2: Node2D }) {
  private readonly rows: ExportRow[] = DataModule.Ins.getGameList();

  override onAwake(): void {
    super.onAwake();
    // Both buttons destroy the owner directly, without telling SceneManager.
    for (const button of [this.closeBtn, this.closeBtn2]) this.onTap(button, () => this.owner.destroy());
    this.list.render = (index, cell) => this.renderrr(cell, index);
    this.list.onPick = (_, index) => this.itemhander(index);
  }

  override onEnable(): void {
    if (gSdk.isOP) gSdk.sdk.hideBanner();
    this.list.count = this.rows.length;
    Utils.twMoveList(this.list);
    this.btnMove();
  }
  override onDisable(): void {
    // The counterpart of the hiding in onEnable; the two must stay under the same condition, or
    // the banner would be left in the wrong state.
    if (gSdk.isOP) gSdk.sdk.showBanner();
  }

  /** Shows the way back. */
  private btnMove(): void {
    this.closeBtn.visible = true;
  }

  private renderrr(cell: Panel, index: number): void {
    const row = this.rows[index];
    if (row) fillCell(cell, { nameTxt: nameOf(row) }, pictureOf(row));
  }

  /** Goes to the game that was tapped, and reports that. */
  private itemhander(index: number): void {
    const row = this.rows[index];
    if (!row) return;
    // The report is handed over as a callback, so it is the host's call that decides when it is
    // made.
    gSdk.sdk.navigateToMiniProgram(row, () => DataModule.Ins.clickGameReqPelvo(row, JumpScene.moreGames));
  }
}
