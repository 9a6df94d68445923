/*
 * Opens the hotel's display and its boxes through one shared list of open screens, which also
 * tells the display when the stick must rest. The imports without names register the scripts that
 * the screen files need. A box that doesn't come can't answer, so the caller is answered from here
 * instead.
 */
import { OpenScreens } from '../../../../common/screens/OpenScreens.ts';
import { getScript } from '../../../../engine/script/life.ts';
import type { HotelOffer, HotelScreens, StyleChoice } from '../outside/HotelScreens.ts';
import { Display } from './Display.ts';
import { screenFile } from './files.ts';
import './OfferBox.ts';
import './StyleBox.ts';
import '../../../../common/screens/GoldPill.ts';
import '../../screens/SettingUI.ts';

const DISPLAY = screenFile('Display');
const SETTINGS = 'UIPanel/set.json';

/** The display over the hotel, and the boxes that ask the player something. */
export class Screens implements HotelScreens {
  gameUI: Display | null = null;
  private readonly screens = new OpenScreens();

  /** Brings the display. */
  async open(): Promise<void> {
    const given = {
      openSettings: () => void this.ask(SETTINGS),
      // The display is in the same list. Without leaving it out, it would count as a box itself
      // and hold the player still.
      isAsked: () => this.screens.isAnyComing((file) => file !== DISPLAY),
    };
    const screen = await this.screens.open(DISPLAY, { given, needed: true });
    this.gameUI = (screen && getScript(screen, Display)) ?? null;
  }

  openOffer(offer: HotelOffer): void {
    // Buff 3 opens the screen Offer3. Once the box has come, giving the answer is its own task.
    void this.ask(screenFile(`Offer${offer.gameBuffId}`), { offer }).then(
      (came) => came || offer.answer(false),
    );
  }
  chooseStyle(choice: StyleChoice): void {
    void this.ask(screenFile('Styles'), { choice }).then((came) => came || choice.done());
  }

  private async ask(file: string, given = {}): Promise<boolean> {
    return Boolean(await this.screens.open(file, { given }));
  }
}
