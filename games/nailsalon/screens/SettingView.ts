import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { wireSwitches } from '../../../common/screens/switchRows.ts';
import { type Switches, tellHall } from '../../../common/sound/hallSwitches.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { switches } from '../sound/switches.ts';
import { GameGlobals } from '../state/GameGlobals.ts';

const MS = 250;

const parts = { bg: Node2D, closeBtn: Button, music: Button, sound: Button, shake: Button };

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingView extends screenWith(parts) {
  override onAwake(): void {
    super.onAwake();
    this.onTap(this.closeBtn, this.leave);
    wireSwitches(this, {
      buttons: { music: this.music, sound: this.sound, vibrate: this.shake },
      switches,
      turn: (name) => this.turn(name),
      show: (row, isOn) =>
        Object.assign(row.part('switch', Picture), { skin: `com/${row.name}${isOn ? '' : '_02'}.png` }),
    });
    this.bg.scale.set(0);
    screenTweens.to(this.bg.scale, { x: 1, y: 1 }, MS, { ease: 'backOut' });
  }

  override onDisable(): void {
    GameGlobals.bBtnClicked = false;
  }

  private turn(name: keyof Switches): void {
    switches[name] = !switches[name];
    if (name === 'vibrate') AudioManager.inst.playVibrator(Tremble.File, true);
    tellHall(switches);
  }

  private leave(): void {
    if (screenTweens.isMoving(this.bg.scale)) return;
    screenTweens.to(this.bg.scale, { x: 0, y: 0 }, MS, { ease: 'backIn', done: () => this.owner.destroy() });
  }
}

registerScript('script/core/SettingView', SettingView);
