import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { wireSwitches } from '../../../common/screens/switchRows.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { gameSound } from '../sound/switches.ts';

const ON = 'UIRes/set/common_set_on.png';
const OFF = 'UIRes/set/common_set_off.png';

const setUI = {
  panel: Node2D,
  closeBtn: Button,
  hall: Node2D,
  hallRow: Button,
  music: Button,
  sound: Button,
  shake: Button,
};

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingUI extends screenWith(setUI) {
  override onEnable(): void {
    this.onTap(this.closeBtn, () => closeBox(this.owner));
    this.onTap(this.panel, () => closeBox(this.owner));
    const { music, sound, shake: vibrate } = this;
    wireSwitches(this, {
      buttons: { music, sound, vibrate },
      switches: gameSound.switches,
      turn: (name) => {
        gameSound.turn(name);
        SoundPlayer.heedSwitch(name);
      },
      show: (row, isOn) => Object.assign(row.part('set', Picture), { skin: isOn ? ON : OFF }),
    });
    this.hallRow.visible = Boolean(globalThis.tavoSdk?.isWebsub);
    this.onTap(this.hallRow, () => globalThis.tavoSdk?.h5back());
    globalThis.tavoSdk?.showH5ReturnBtn(this.hall);
  }
}

registerScript('script/core/settingUI', SettingUI);
