import { markVideo } from '../../../common/screens/claim.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { getScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { type DuobeiOptions, endWheel, SpotMoment } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { between, dress } from '../publisher/between.ts';
import { GameManager } from '../save/GameManager.ts';
import { keepLevel, keepWin, type MysteryStep } from '../save/mystery.ts';
import { FAIL_GOLD, SKIP_LEVEL, SKIP_POINTS } from '../save/pay.ts';
import { targetCard } from '../scene/cards.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { Helper } from './Helper.ts';
import { UIManager } from './UIManager.ts';

/** So long the ways on come in. They pass where the photo was left: a second tap there is no wish for a video. */
const COMES_MS = 500;

const parts = {
  won: Node2D,
  lost: Node2D,
  spPurpose: Node2D,
  coinLayer: Node2D,
  btnSkip: Button,
  btnRestart: Button,
  endWheel: Node2D,
};

/** What a level was worth. Without a point, it can be made again, or passed for a video. */
export class ResultDialog extends screenWith(parts) {
  private readonly game = GameManager.getIns();
  /** What is paid for a plain claim. */
  private gold = FAIL_GOLD;

  override onAwake(): void {
    super.onAwake();
    const { game } = this;
    const gameresult = game.isWon;
    for (const part of [this.won, this.endWheel]) part.visible = gameresult;
    for (const part of [this.lost, this.coinLayer, this.btnSkip, this.btnRestart]) part.visible = !gameresult;
    this.showPurpose();
    if (gameresult) this.win();
    else this.fail();
    for (const part of [this.endWheel, this.btnSkip]) this.holdBack(part);
    const award = gameresult ? this.won : this.coinLayer;
    award.part('txtAward', Label).text = `+${this.gold}`;
    game.specialLevel = 0;
    game.isTrail = false;
    globalThis.tavoSdk?.showSpot(SpotMoment.result);
    void dress('result', this, {
      isWon: gameresult,
      gold: this.gold,
      leave: (rate) => this.leave(rate),
      payLate: (rate) => this.payLate(rate),
    });
  }

  /** Whoever has missed something sees beside her what she had in mind, and which of it she hasn't got. */
  private showPurpose(): void {
    const { spPurpose, game } = this;
    spPurpose.visible = game.wishes.some(({ isMet }) => !isMet);
    spPurpose.part('imgPurpose', Picture).skin = targetCard();
    for (const { ware, isMet } of game.wishes) {
      const wish = spPurpose.part(ware, Node2D);
      wish.visible = true;
      wish.part(isMet ? 'met' : 'missed', Node2D).visible = true;
    }
  }

  private holdBack(part: Node2D): void {
    const { touch } = part;
    part.touch = 'none';
    screenTimers.once(COMES_MS, part, () => {
      part.touch = touch;
    });
  }

  private win(): void {
    keepWin();
    globalThis.tavoSdk?.onGameSuccess();
    SoundManager.getIns().playSound(SoundManager.SUCCESS);
    this.gold = this.game.gameInfo.due;
    // Without the wheel's own beginning: this screen offers no check box, which could hide the plain claim.
    Object.assign(getScript(this.endWheel, endWheel)!, {
      btnSoundFun: ScreenScript.click,
      coinNum: this.gold,
      onDuobeilingquComplete: (rate) => this.leave(rate),
      onLateVideo: (rate) => this.payLate(rate),
      onPutonglingquComplete: () => this.GameContinue(),
    } satisfies DuobeiOptions);
  }

  private fail(): void {
    globalThis.tavoSdk?.onGameFail();
    SoundManager.getIns().playSound(SoundManager.FAIL);
    markVideo(this.btnSkip, 'video_ad', SKIP_LEVEL);
    this.onTap(this.btnRestart, () => this.GameContinue());
    this.onTap(this.btnSkip, () =>
      this.watchVideo(this.onSkip, { next: SKIP_LEVEL, tip: '观看完整视频才能获得钻石' }),
    );
  }

  /** The level counts as made. */
  private onSkip(): void {
    this.isClosing = true;
    void this.pass(keepLevel(SKIP_POINTS));
  }

  /** It may have been the last one before the mystery garment, which shows itself then. */
  private async pass({ garment }: MysteryStep): Promise<void> {
    const goesOn = () => void this.goOn();
    if (!garment || !(await UIManager.open(UIManager.MYSTERY, { goesOn }))) goesOn();
  }

  /** Pays what the level was worth, and goes on. */
  private GameContinue(): void {
    this.leave();
  }

  /** Pays so many times, once, and goes on when the coins are in. Until then, nothing else can be claimed. */
  private leave(rate = 1): void {
    if (this.isClosing) return;
    this.isClosing = true;
    const { endWheel, coinLayer } = this;
    this.game.gameInfo.due = 0;
    const from = endWheel.visible ? { x: 360, y: endWheel.y + 300 } : { x: 360, y: coinLayer.y + 30 };
    Helper.getIns().updateGold(this.gold * rate, from, this.owner, () => this.live && this.goOn());
  }

  /** Pays what the plain claim lacks to so many times as much, and lets the player go on with what he does by then. */
  private payLate(rate: number): void {
    Helper.getIns().payGold(this.gold * (rate - 1));
  }

  /** A lost level comes again, unless a video has passed it. */
  private async goOn(): Promise<void> {
    const { game } = this;
    this.owner.destroy();
    if (!(await between('paid', game.isWon))) return;
    const isMade = game.isWon || game.mystery;
    EventManager.getIns().emit('EVENT_INIT', isMade ? undefined : game.realLevel + 1);
  }
}

registerScript('scene/ResultDialog', ResultDialog);
