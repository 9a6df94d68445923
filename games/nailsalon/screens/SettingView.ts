import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { followHall, tellHall } from '../../../common/sound/hallSwitches.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { switches } from '../sound/switches.ts';
import { GameGlobals } from '../state/GameGlobals.ts';

const MS = 250;
/** The rows, and the switch that each one turns. */
const ROWS = { music: 'music', sound: 'sound', shake: 'vibrate' } as const;
type Row = keyof typeof ROWS;

const parts = { bg: Node2D, closeBtn: Button, music: Button, sound: Button, shake: Button };

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingView extends screenWith(parts) {
  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
    this.onTap(this.closeBtn, this.leave);
    for (const row of Object.keys(ROWS) as Row[]) this.onTap(this[row], () => this.turn(row));
    this.show();
    followHall(switches, () => this.live && this.show());
    this.bg.scale.set(0);
    screenTweens.to(this.bg.scale, { x: 1, y: 1 }, MS, { ease: 'backOut' });
  }

  override onDisable(): void {
    GameGlobals.bBtnClicked = false;
  }

  private turn(row: Row): void {
    const name = ROWS[row];
    switches[name] = !switches[name];
    if (row === 'shake') AudioManager.inst.playVibrator(1, true);
    this.show();
    tellHall(switches);
  }

  private show(): void {
    for (const [row, name] of Object.entries(ROWS) as [Row, (typeof ROWS)[Row]][])
      this[row].part('switch', Picture).skin = `com/${row}${switches[name] ? '' : '_02'}.png`;
  }

  private leave(): void {
    if (screenTweens.isMoving(this.bg.scale)) return;
    screenTweens.to(this.bg.scale, { x: 0, y: 0 }, MS, { ease: 'backIn', done: () => this.owner.destroy() });
  }
}

registerScript('script/core/SettingView', SettingView);
