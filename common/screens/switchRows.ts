import type { Button } from '../../engine/flat/Button.ts';
import { SpotMoment } from '../../sdk/index.ts';
import { followHall, type Switches } from '../sound/hallSwitches.ts';
import { ScreenScript } from './ScreenScript.ts';

type Name = keyof Switches;

interface Rows {
  /** The button that turns each of the player's switches. */
  buttons: Readonly<Record<Name, Button>>;
  switches: Switches;
  turn(name: Name): void;
  /** Shows whether a switch is on. */
  show(button: Button, isOn: boolean, name: Name): void;
}

/** Lets a settings box turn the player's switches, and shows what they say; also when the hall tells it late. */
export function wireSwitches(box: ScreenScript, { buttons, switches, turn, show }: Rows): void {
  const rows = Object.entries(buttons) as [Name, Button][];
  const showAll = () => {
    for (const [name, button] of rows) show(button, switches[name], name);
  };
  for (const [name, button] of rows)
    button.onTap(box, () => {
      ScreenScript.click();
      turn(name);
      showAll();
    });
  showAll();
  followHall(switches, () => box.live && showAll());
  globalThis.tavoSdk?.showSpot(SpotMoment.pause);
}
