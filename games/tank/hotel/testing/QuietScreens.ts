import type { HotelHud, RideDisplay } from '../outside/HotelHud.ts';
import type { HotelOffer, HotelScreens, StyleChoice } from '../outside/HotelScreens.ts';

/** A display that nobody sees. A test pushes its stick. */
export class QuietHud implements HotelHud {
  joystickVector = { x: 0, y: 0 };
  guide = 0;
  ride: RideDisplay | null = null;

  refreshGoldUI(): void {}
  refreshStarUI(): void {}
  refreshPlayerHealthUI(): void {}
  addMoneyEffectUI(): void {}
  showGuideUI(on: boolean, { guideId } = { guideId: 0 }): void {
    this.guide = on ? guideId : 0;
  }
  showRide(ride: RideDisplay): void {
    this.ride = ride;
  }
}

/** Boxes that nobody sees. They wait until a test answers them. */
export class QuietScreens implements HotelScreens {
  readonly gameUI = new QuietHud();
  offer: HotelOffer | null = null;
  choice: StyleChoice | null = null;

  openOffer(offer: HotelOffer): void {
    this.offer = offer;
  }
  chooseStyle(choice: StyleChoice): void {
    this.choice = choice;
  }
  /** Takes what is offered, or leaves it. */
  answer(taken: boolean): void {
    const { offer } = this;
    this.offer = null;
    offer?.answer(taken);
  }
  choose(style: number): void {
    const { choice } = this;
    this.choice = null;
    choice?.preview(style);
    choice?.done();
  }
}
