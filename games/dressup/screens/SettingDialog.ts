/*
 * Lets the player switch music, sound and vibration. The box keeps no state of its own: rows are
 * drawn from the switches in gameSound, and a turn goes back there. On closing, the hall is told
 * how they stand.
 */
import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { wireSwitches } from '../../../common/screens/switchRows.ts';
import { tellHall } from '../../../common/sound/hallSwitches.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { PlatformT } from '../../../sdk/index.ts';
import { gameSound } from '../sound/SoundManager.ts';

const ON = 'main/9-04.png';
const OFF = 'main/9-05.png';

const parts = { btnSound: Button, btnMusic: Button, btnRock: Button, btnClose: Button };

/** Music, sounds and vibration, as the hall knows them, too. */
export class SettingDialog extends screenWith(parts) {
  override onAwake(): void {
    super.onAwake();
    // As long as PlatformT isn't loaded, the box closes without a word to the hall.
    this.onTap(this.btnClose, () => {
      // A hall that still has to answer knows better.
      if (PlatformT.loaded) tellHall(gameSound.switches);
      closeBox(this.owner);
    });
    wireSwitches(this, {
      buttons: { music: this.btnMusic, sound: this.btnSound, vibrate: this.btnRock },
      switches: gameSound.switches,
      // The arrow keeps gameSound as the receiver, which a bare reference to its turn method would
      // lose.
      turn: (name) => gameSound.turn(name),
      show: (row, isOn) => Object.assign(row.part('switch', Picture), { skin: isOn ? ON : OFF }),
    });
  }
}

registerScript('scene/SettingDialog', SettingDialog);
