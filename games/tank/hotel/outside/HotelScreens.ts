import type { VideoOptions } from '../../../../common/screens/answers.ts';
import type { HotelHud } from './HotelHud.ts';

/** Something that the player may take for a video or leave, with what a late video brings. */
export type HotelOffer = VideoOptions & {
  /** 0 flying carpet, 1 unicycle, 2 wooden horse, 3 money box, 4 safe, 5 guest of honour. */
  gameBuffId: number;
  /** The gold that goes with it; −1 without. */
  gameBuffGoldNum: number;
  /** It is called once, however the box closes: closing is a refusal. */
  answer(taken: boolean): void;
};

/** The choice of a room's new look. */
export interface StyleChoice {
  /** The level that the room has reached, 2 or 3. */
  level: number;
  /** Shows a look (0 to 2) in the room. */
  preview(style: number): void;
  /** The look that was shown last stays. */
  done(): void;
}

/** What the hotel asks of the screens. */
export interface HotelScreens {
  readonly gameUI: HotelHud | null;
  openOffer(offer: HotelOffer): void;
  chooseStyle(choice: StyleChoice): void;
}
