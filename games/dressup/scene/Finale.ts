import { timers } from '../../../engine/time/Timers.ts';
import { WAY_MS } from '../dressing/rules.ts';
import { dress } from '../publisher/between.ts';
import type { ClipName } from '../room/clips.ts';
import { playCelebrate } from '../room/effects.ts';
import { PersonAniManager } from '../room/PersonAniManager.ts';
import type { Room } from '../room/Room.ts';
import { ScreenshotManager } from '../room/ScreenshotManager.ts';
import { HOME } from '../room/views.ts';
import { GameManager } from '../save/GameManager.ts';
import { isMysteryDue } from '../save/mystery.ts';
import { unLockScreen } from '../screens/lock.ts';
import { UIManager } from '../screens/UIManager.ts';
import type { Stars } from './Stars.ts';
import { flash } from './veil.ts';

/** Clips of hers, with the milliseconds until the photo. */
type Clip = readonly [name: ClipName, hold: number];
const SULK: Clip = ['duojiao', 2000];
const failAniNameArray: Clip[] = [['cuo', 2400], SULK];
const succAniNameArray: Clip[] = [
  ['dui', 5200],
  ['ye', 1800],
];
/** With this piece of jewellery she always stamps her foot. */
const STAMPING_JEWEL = 4;
const CARD_MS = 200;

/** What comes after the last choice: the way back to her, the stars, her joy, and the photo. */
export class Finale {
  private readonly game = GameManager.getIns();

  constructor(
    private readonly room: Room,
    private readonly stars: Stars,
  ) {}

  /** Another level is set up. */
  cancel(): void {
    timers.clearAll(this);
    this.stars.hide();
  }

  goBackToModel(jewelryId: number): void {
    this.room.camera.moveTo(HOME, WAY_MS);
    timers.once(WAY_MS, this, this.judge, jewelryId);
  }

  private judge(jewelryId: number): void {
    const { score, isWon } = this.game;
    // She wears it now, and the stand is out of sight.
    this.room.stand.clear();
    this.stars.showStars(score);
    const clips = isWon ? succAniNameArray : failAniNameArray;
    const [clip, hold] =
      jewelryId === STAMPING_JEWEL ? SULK : clips[Math.floor(Math.random() * clips.length)]!;
    // From her joy she goes over into the pose for the photo.
    const isGlad = isWon && jewelryId !== STAMPING_JEWEL;
    PersonAniManager.getIns().playPerson(clip, isGlad ? () => this.room.poser.strike() : undefined);
    // Whatever she plays: her face says what she thinks of it.
    this.room.figure.show(isWon ? 'joy' : 'sulk');
    if (isWon) playCelebrate(this.room.caidai, true);
    timers.once(hold, this, this.takePhoto);
  }

  private takePhoto(): void {
    this.stars.hide();
    void dress('run', false);
    ScreenshotManager.getIns().screenshot();
    flash();
    if (isMysteryDue()) void this.showMystery();
    else timers.once(CARD_MS, this, this.showPhoto);
  }

  /** It leads on to the photo. Where it can't be had, the photo comes at once. */
  private async showMystery(): Promise<void> {
    unLockScreen();
    if (!(await UIManager.open(UIManager.MYSTERY))) this.showPhoto();
  }

  private showPhoto(): void {
    void UIManager.open(UIManager.PHOTO);
    unLockScreen();
  }
}
