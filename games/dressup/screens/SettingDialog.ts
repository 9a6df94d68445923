import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { followHall, heedSwitches, tellHall } from '../../../common/sound/hallSwitches.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { switches } from '../save/switches.ts';
import { SoundManager } from '../sound/SoundManager.ts';

const ON = 'main/9-04.png';
const OFF = 'main/9-05.png';

/** The rows, and the switch that each one turns. */
const ROWS = { btnSound: 'sound', btnMusic: 'music', btnRock: 'vibrate' } as const;
type Row = keyof typeof ROWS;

const parts = { btnSound: Button, btnMusic: Button, btnRock: Button, btnClose: Button };

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingDialog extends screenWith(parts) {
  override onAwake(): void {
    super.onAwake();
    for (const row of Object.keys(ROWS) as Row[]) this.onTap(this[row], () => this.turn(row));
    this.onTap(this.btnClose, () => closeBox(this.owner));
    this.show();
    followHall(switches, () => this.live && this.show());
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
  }

  private turn(row: Row): void {
    const name = ROWS[row];
    switches[name] = !switches[name];
    heedSwitches(switches);
    if (name === 'music') {
      if (switches.music) SoundManager.getIns().playGameMusic();
      else SoundManager.getIns().stopGameMusic();
    }
    if (name === 'vibrate' && switches.vibrate) globalThis.tavoSdk?.vibrateShort();
    this.show();
    tellHall(switches);
  }

  private show(): void {
    for (const [row, name] of Object.entries(ROWS) as [Row, (typeof ROWS)[Row]][])
      this[row].part('switch', Picture).skin = switches[name] ? ON : OFF;
  }
}

registerScript('scene/SettingDialog', SettingDialog);
