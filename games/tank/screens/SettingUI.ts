import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { followHall, type Switches } from '../../../common/sound/hallSwitches.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { switches, turnSwitch } from '../sound/switches.ts';

const ON = 'UIRes/set/common_set_on.png';
const OFF = 'UIRes/set/common_set_off.png';

/** The rows of the box, and the switch that each one turns. */
const ROWS: Record<'music' | 'sound' | 'shake', keyof Switches> = {
  music: 'music',
  sound: 'sound',
  shake: 'vibrate',
};

const parts = { panel: Node2D, closeBtn: Button, hall: Node2D, music: Button, sound: Button, shake: Button };

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingUI extends screenWith(parts) {
  override onEnable(): void {
    for (const way of [this.closeBtn, this.panel]) this.onTap(way, () => closeBox(this.owner));
    for (const [row, name] of this.rows())
      this.onTap(row, () => {
        turnSwitch(name);
        this.show();
      });
    this.show();
    followHall(switches, () => this.show());
    globalThis.tavoSdk?.showH5ReturnBtn(this.hall);
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
  }

  private show(): void {
    for (const [row, name] of this.rows()) row.part('set', Picture).skin = switches[name] ? ON : OFF;
  }

  private rows(): [Button, keyof Switches][] {
    return Object.entries(ROWS).map(([row, name]) => [this[row as keyof typeof ROWS], name]);
  }
}

registerScript('script/core/settingUI', SettingUI);
