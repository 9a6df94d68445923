import type { Button } from '../../../../engine/flat/Button.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { LevelController } from '../../course/LevelController.ts';
import { CLASSIC } from '../../race/LevelState.ts';
import { goldFor, SHARE_GOLD, VIDEO_TIMES } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { Global } from '../../save/Global.ts';
import { AudioController } from '../../sound/AudioController.ts';
import { SoundFile } from '../../sound/files.ts';
import { bringGold, showGold } from '../gold.ts';
import { levelText } from '../levelText.ts';
import { PUiPanel_Name } from '../names.ts';
import { Panel_ParentClass } from '../Panel_ParentClass.ts';
import { UiManager } from '../UiManager.ts';
import { type HostParts, hostResult } from './hosts.ts';
import { puiEndWheel } from './puiEndWheel.ts';

const MEDALS = ['crown', 'medal-2', 'medal-3'];
/** Milliseconds after which the player may leave without a further reward. */
const LEAVE_AFTER = 5800;

const ON_HOSTS: HostParts = {
  leave: 'btn_nothanks',
  note: 'n30',
  interstitial: { after: 3800 },
  moreGames: [],
};

/** The result of a classic race: the place, the gold, and ways to make more of it. */
export class Panel_End_mode1 extends Panel_ParentClass {
  private readonly wheel: puiEndWheel;
  private readonly onHost = hostResult(this._view, ON_HOSTS);
  /** The gold that the player has seen. */
  private shownGold = 0;

  constructor() {
    super('Panel_End_mode1');
    this.wheel = addScript(this.part('endWheel'), puiEndWheel);
    this.wheel.onPutonglingquComplete = () => this.CloseMode1Panel();
    this.button('btn_lingqu', this.LevelEnd);
    this.button('btn_lingqu_shipin', this.wallAdd3bei);
    this.button('btn_3bei', this.choose3bei);
    this.button('btn_share', this.btn_share);
    this.button('btn_nothanks', this.CloseMode1Panel);
  }

  override InitUi(): void {
    super.InitUi();
    AudioController.instance?.playSound(SoundFile.win);
    this.wheel.onDuobeilingquComplete = this.onlyNow((rate) => this.pay(rate));
    this.wheel.onLateVideo = this.latePay();
    this.wheel.start(this.base);
    Global.clearSpeedUpProp();
    this.part('btn_share').visible = true;
    this.part('btn_nothanks').visible = false;
    void this.onHost?.then((host) => host.open());
    this.showGold();
    this.showPlace();
    this.Initbei3();
    this._view.transition('End').play();
    timers.once(LEAVE_AFTER, this, () => {
      this.part('btn_nothanks').visible = true;
    });
  }

  /** What the player has. When the race pays he doesn't see it yet: it flies to the menu. */
  private showGold(): void {
    showGold(this.part('coin'));
    this.shownGold = Global.Gold;
  }

  /** Shows what the triple reward would be, or the plain one ("bei": times). */
  Initbei3(): void {
    const { selected } = this.part<Button>('btn_3bei');
    this.part('btn_3bei/checkMark').visible = selected;
    this.label('coinNumText').text = this.base * (selected ? VIDEO_TIMES : 1);
    this.part('btn_lingqu').visible = !selected;
    this.part('btn_lingqu_shipin').visible = selected;
  }

  /** Goes on, with the triple reward if it is chosen. */
  LevelEnd(): void {
    if (this.part<Button>('btn_3bei').selected) this.pay(VIDEO_TIMES);
    else this.CloseMode1Panel();
  }

  /** Claims three times the reward for a video. */
  wallAdd3bei(): void {
    const payLate = this.latePay();
    this.watchVideo(() => this.pay(VIDEO_TIMES), { late: () => payLate(VIDEO_TIMES) });
  }

  btn_share(): void {
    const pay = this.onlyNow(this.payShare);
    if (this.onHost) void this.onHost.then((host) => host.share(pay));
    else pay();
  }

  private payShare(): void {
    Global.Gold += SHARE_GOLD;
    Global.saveScore();
    bringGold(this.part('btn_share'), this.part('coin'), this.shownGold);
    this.shownGold = Global.Gold;
    this.part('btn_share').visible = false;
  }

  /** Every way out leads to the menu over the next classic course. */
  CloseMode1Panel(): void {
    if (!this._view.visible) return;
    this.wheel.stop();
    timers.clearAll(this);
    void this.onHost?.then((host) => host.close());
    this.CloseUi();
    this.part('endWheel').visible = false;
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_MainMenu);
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
    const menu = UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu);
    menu?.bringGold(this.part('endWheel/itemNum'), this.shownGold);
  }

  private choose3bei(): void {
    const choice = this.part<Button>('btn_3bei');
    choice.selected = !choice.selected;
    this.Initbei3();
  }

  /** What the race has paid already, and the screen can multiply. */
  private get base(): number {
    return goldFor(race.place);
  }

  /** Pays what is missing to `times` the reward. */
  private pay(times: number): void {
    multiply(this.base, times);
    this.CloseMode1Panel();
  }

  /** Pays the same for this race when he has gone on, perhaps as far as the next result. */
  private latePay(): (times: number) => void {
    const { base } = this;
    return (times) => {
      multiply(base, times);
      this.showGold();
    };
  }

  private showPlace(): void {
    const won = race.place === 1;
    const place = `第${race.place}名`;
    this.label('mignciText').text = place;
    this.label('mingciText2').text = place;
    this.label('level').text = levelText();
    this.part('text1').visible = won;
    this.part('text2').visible = !won;
    const isClose = race.place <= MEDALS.length;
    this.label('text2').text = isClose ? '差一点，再来一次!' : '别灰心，再来一次!';
    const tripled = this.part<Button>('btn_3bei').selected;
    this.part<Button>('btn_lingqu').title = tripled ? '立即领取' : won ? '继续挑战' : '重新挑战';
    this.part<Slot>('n18').url = MEDALS[race.place - 1] ?? '';
  }
}

function multiply(base: number, times: number): void {
  Global.Gold += (times - 1) * base;
  Global.saveScore();
}
