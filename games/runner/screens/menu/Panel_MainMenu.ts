import { followHall, tellHall } from '../../../../common/sound/hallSwitches.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import type { Picture } from '../../../../engine/flat/Picture.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { SpotMoment } from '../../../../sdk/index.ts';
import { RACE_VIEW } from '../../camera/views.ts';
import { showHostLogo } from '../../host/hostLogo.ts';
import { SdkMsg } from '../../host/SdkMsg.ts';
import { DAILY_BUTTON_SLOT, UICameraController } from '../../preview/UICameraController.ts';
import { GameController } from '../../race/GameController.ts';
import { LevelState } from '../../race/LevelState.ts';
import { DAILY_FROM_LEVEL, GOLD_FOR_DAILY } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { modelName } from '../../runner/files.ts';
import { Global } from '../../save/Global.ts';
import { writeNumber } from '../../save/texts.ts';
import { AudioController } from '../../sound/AudioController.ts';
import { TouchController } from '../../touch/TouchController.ts';
import { bringGold, showGold } from '../gold.ts';
import { levelText } from '../levelText.ts';
import { untilMidnight } from '../midnight.ts';
import { PUiPanel_Name } from '../names.ts';
import { clickSound, Panel_ParentClass } from '../Panel_ParentClass.ts';
import { UiManager } from '../UiManager.ts';
import { cupOfToday, isOwned, prizeModel, showPercent, showPrizes } from './DailyPrizes.ts';
import { addHostWidgets } from './hostWidgets.ts';
import { RaceDisplay } from './RaceDisplay.ts';
import { TryOutOffer } from './TryOutOffer.ts';

/** Pages of `isFirst`: which start buttons there are. */
const ONE_START = 0;
const PAID_STARTS = 1;
const NO_START = 2;
const CLASSIC_START = 3;

/** The menu between races. It stays on the screen as the display of the race, and holds the try-out offer. */
export class Panel_MainMenu extends Panel_ParentClass {
  /** The menu has come in and shows itself. Opening it again only refreshes it. */
  isOpen = false;
  m_isFiestEnter = true;
  /** Holds the keys that the host asks for ("xieyi": agreement). */
  readonly xieyiRoot = new Node2D();

  /** What a hurried player asked for last, before all was ready: a start, or the other kind of race. */
  private wish: (() => void) | undefined;
  private readonly display: RaceDisplay;
  private readonly offer: TryOutOffer;

  constructor() {
    super('MainMenu');
    this.bindButtons();
    this.display = new RaceDisplay(this.part('race'));
    this.offer = new TryOutOffer(this.part('C_shiyong'), (...asked) => this.watchVideo(...asked));
    stage.events.on('OpenShiyong', this, this.OpenShiyong);
    stage.events.on('saved', this, this.showSaved);
    this._view.addChild(this.xieyiRoot);
    addHostWidgets(this.xieyiRoot);
    showHostLogo(this.part<Picture>('logo'));
    this.takeHallSettings();
    tavoSdk?.showBanner();
  }

  override InitUi(): void {
    super.InitUi();
    SdkMsg.Instance.showBanner();
    this.xieyiRoot.visible = true;
    this.showGold();
    this.chooseStart();
    this.showDaily();
    if (!this.isOpen) this.comeIn();
  }

  override CloseUi(): void {
    this.isOpen = false;
    this.wish = undefined;
    super.CloseUi();
  }

  /** Writes the course's number on the race's bar; daily courses have none. */
  SetLevelId(level: number): void {
    this.label('Level_Bar/levelid').text = race.isDaily ? '' : level;
    this.part<Slot>('Level_Bar/cup').url = race.isDaily ? `emblem_${cupOfToday()}` : '';
  }

  /** What the player has, and whether it is enough for another daily race. */
  showGold(): void {
    showGold(this.part('n33'));
    this.part<Button>('btn_lai_jinbi').enabled = Global.Gold >= GOLD_FOR_DAILY;
  }

  /** What a race has earned comes in from where the player has just seen it. */
  bringGold(from: Node2D, before: number): void {
    bringGold(from, this.part('n33'), before);
  }

  Closestudy(): void {
    this.part('study').visible = false;
  }

  /** Called each tick with the place of the player's runner. */
  updataUi(position: { z: number }): void {
    this.display.update(position.z);
    if (race.state === LevelState.Playing) {
      if (race.isDaily) Global.spendDailyRun();
      return;
    }
    if (race.state === LevelState.WaitPlay) this.wish?.();
    this.label('n47').text = untilMidnight();
    if (Global.newDay()) this.showNewDay();
  }

  BtnStartClick(): void {
    if (race.isDaily || TouchController.instance.isTouchActive) return;
    // Whose new clothes are late changes on the way.
    const areThere = Global.runners.every(({ body }) => body.model);
    if (!this.mayStart(this.BtnStartClick, areThere)) return;
    Global.player._Zoffset = RACE_VIEW.ahead;
    GameController.instance.OnTapPerformed();
  }

  /** A tap on the runner starts, too, but not the second tap of who has just left a race: its button was there. */
  private tapOnRunner(): void {
    if (!this._view.transition('ReStartGame').playing) this.BtnStartClick();
  }

  /** Starts the classic race, or today's free daily one. */
  startPlay(): void {
    if (!this.mayStart(this.startPlay)) return;
    this._view.transition('effcet_study').stop();
    if (race.isDaily) {
      if (Global.mianfei !== 0) return;
      Global.useDailyRun();
    }
    this.part<Panel>('setting_xiahua').controller('shake_shousuo').page = 0;
    this.begin();
  }

  /** Starts another daily race for gold ("kaishi": begin). */
  kaishi500(): void {
    if (!this.mayStart(this.kaishi500) || !race.isDaily || Global.Gold < GOLD_FOR_DAILY) return;
    Global.Gold -= GOLD_FOR_DAILY;
    writeNumber('Gold', Global.Gold);
    this._view.controller('isFirst').page = NO_START;
    this.begin();
  }

  /** Starts another daily race for a video ("zailaiyici": once more). */
  zailaiyici(): void {
    // Nobody watches a video for a race that can't begin yet.
    if (!this.mayStart(this.zailaiyici) || !race.isDaily) return;
    this.watchVideo(() => this.mayRaceDaily() && this.zailaiyiciReal(), { late: this.keepDailyRun });
  }

  /** A video has paid for a daily race that doesn't begin now: it waits for the player. */
  keepDailyRun(): void {
    Global.payDailyRun();
    // Who has asked to pay for one before the course stands starts with this one.
    if (this.wish === this.kaishi500 || this.wish === this.zailaiyici) this.wish = this.startPlay;
    if (race.state !== LevelState.Playing) this.chooseStart();
  }

  zailaiyiciReal(): void {
    if (!this.mayRaceDaily()) return;
    this._view.controller('isFirst').page = NO_START;
    this.begin();
  }

  /** Goes to today's daily challenge ("richang": daily). */
  btn_richang(): void {
    clickSound();
    if (Global.level >= DAILY_FROM_LEVEL) this.btn_richangReal();
  }

  btn_richangReal(): void {
    if (this.mustWait(race.isDaily ? undefined : this.btn_richangReal)) return;
    this._view.transition('Begin').stop();
    // Cut off halfway, the menu's parts would stay outside the screen.
    for (const name of ['StartGame', 'ReStartGame'] as const) this._view.transition(name).finish();
    this._view.transition('GameMode2').play();
    GameController.instance.specialLevel();
    // On a slow network the course comes later; who taps to start meanwhile is remembered.
    this.chooseStart();
  }

  /** Goes back to the classic race ("jingdian": classic). */
  btn_jingdianReal(): void {
    if (this.mustWait(race.isDaily ? this.btn_jingdianReal : undefined)) return;
    this._view.transition('GameMode1').play();
    this.jingdianReal();
  }

  /** The same without the menu's movement. */
  jingdianReal(): void {
    if (race.state !== LevelState.Waiting) GameController.instance.LevelEnd();
  }

  get m_GameMode1() {
    return this._view.transition('GameMode1');
  }
  get m_GameMode2() {
    return this._view.transition('GameMode2');
  }

  OpenStore(): void {
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_Store);
    this.CloseUi();
    tavoSdk?.showSpot();
  }

  BtnSetting(): void {
    this.wish = undefined;
    // No race begins behind the settings: one that a video pays for meanwhile waits.
    this.beginAnew();
    const drop = this.part<Panel>('setting_xiahua').controller('shake_shousuo');
    drop.page = 1 - drop.page;
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_set);
  }

  /** Shows on the drop-down's switch whether the phone may vibrate. */
  showShake(): void {
    this.part<Button>('setting_xiahua/n0').selected = AudioController.instance.isShake;
  }

  BtnIsShake(): void {
    const toggle = this.part<Button>('setting_xiahua/n0');
    toggle.selected = !toggle.selected;
    AudioController.instance.isShake = toggle.selected;
    // Or its old value would come back with the settings.
    tellHall(AudioController.instance.switches);
  }

  Btn_stopPanel(): void {
    this.part('Panel_stop').visible = true;
    this.part('Panel_stop').transition('open').play();
    tavoSdk?.showSpot(SpotMoment.pause);
    clock.pause();
  }

  Btn_Stop_no(): void {
    this.part('Panel_stop').visible = false;
    clock.resume();
  }

  /** Leaves the race for the menu. */
  Btn_Stop_yes(): void {
    if (!this.part('Panel_stop').visible) return;
    this.Btn_Stop_no();
    GameController.instance.payLeaver();
    Global.clearSpeedUpProp();
    this.isOpen = false;
    TouchController.instance.Deactivate();
    GameController.instance.LevelEnd();
  }

  private OpenShiyong(): void {
    if (this.offer.OpenShiyong()) this.xieyiRoot.visible = false;
  }

  private bindButtons(): void {
    this.button('btn_start', this.tapOnRunner);
    this.button('btn_kaishitiaozhan', this.BtnStartClick);
    this.button('btn_begin', this.startPlay);
    // Silent, unlike the others.
    this.part('btn_lai_jinbi').onTap(this, this.kaishi500);
    this.button('btn_lai_shipin', this.zailaiyici);
    this.part('btn_richang').onTap(this, this.btn_richang);
    this.button('btn_jingdian', this.btn_jingdianReal);
    this.button('btn_store', this.OpenStore);
    this.button('n31', this.BtnSetting);
    this.button('setting_xiahua/n0', this.BtnIsShake);
    this.button('btn_stop', this.Btn_stopPanel);
    this.button('Panel_stop/box/btn_stop_no', this.Btn_Stop_no);
    this.button('Panel_stop/box/btn_stop_yes', this.Btn_Stop_yes);
    this.showShake();
  }

  private takeHallSettings(): void {
    followHall(AudioController.instance.switches, () => this.showShake());
  }

  /** Shows the start buttons that this course has. */
  private chooseStart(): void {
    const starts = this._view.controller('isFirst');
    const hint = this._view.transition('effcet_study');
    if (race.isDaily) {
      starts.page = Global.mianfei === 0 ? ONE_START : PAID_STARTS;
      this.part('btn_begin').visible = Global.mianfei === 0;
      this.part<Button>('btn_begin').title = Global.paidRun ? '再跑一次' : '免费开跑';
      hint.stop();
      this.part('study').visible = false;
      this.part('btn_kaishitiaozhan').visible = false;
    } else {
      starts.page = Global.level >= DAILY_FROM_LEVEL ? CLASSIC_START : ONE_START;
      hint.play({ times: 0 });
      this.part('study').visible = true;
      this.part('btn_kaishitiaozhan').visible = true;
    }
  }

  private comeIn(): void {
    this.isOpen = true;
    this.part('menu').touch = 'through';
    Global.player.huifu();
    this._view.transition('Begin').stop();
    this._view.transition(this.m_isFiestEnter ? 'StartGame' : 'ReStartGame').play();
    this.m_isFiestEnter = false;
    this.label('level').text = levelText();
    this.part<Panel>('btn_richang').controller('rc_jiesuo').page = Global.level >= DAILY_FROM_LEVEL ? 0 : 1;
  }

  /** Midnight has passed while the menu is open: the next cup is on. */
  private showNewDay(): void {
    // Nobody pays for what has just become free.
    this.wish = undefined;
    this.chooseStart();
    this.showDaily();
    // Yesterday's course stands behind the menu.
    if (race.isDaily) GameController.instance.specialLevel();
  }

  /** A late video may have brought gold, or one of today's prizes. After a race the result shows them. */
  private showSaved(): void {
    if (!this.isOpen || race.state > LevelState.WaitPlay) return;
    this.showGold();
    this.showDaily();
  }

  /** Today's prizes; the third also stands on the daily button. */
  private showDaily(): void {
    showPrizes(this.part('board'), isOwned);
    showPercent(this.part('board'), Global.GetRanking(Global.specialLevel));
    this.part<Slot>('logo2').url = `logo_${cupOfToday()}`;
    const model = prizeModel();
    if (model) {
      const holder = this.holder('btn_richang/holder');
      UICameraController.instance.GetOrInitCamera(DAILY_BUTTON_SLOT, modelName(model), holder, 0);
    }
  }

  /** All ways to start end here: the menu leaves, everybody runs, and the offers hold them once more. */
  private begin(): void {
    if (race.isDaily) Global.holdDailyRun();
    this._view.transition('Begin').play();
    this.stopComing();
    // It takes a moment to leave: nobody means its buttons any more.
    this.part('menu').touch = 'none';
    this.xieyiRoot.visible = false;
    GameController.instance.startPlayerGame();
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_SpeedUpView);
  }

  /** Whether to start now. Where the course still rises or a runner is missing, the start comes with them. */
  private mayStart(start: () => void, ready = true): boolean {
    if (this.mustWait(start) || race.state !== LevelState.WaitPlay) return false;
    if (!ready) this.wish = start;
    return ready;
  }

  /** A course that still rises holds everything up; what the player wished last comes true when it stands. */
  private mustWait(wish: (() => void) | undefined): boolean {
    const rises = race.state === LevelState.Waiting;
    this.wish = rises ? wish : undefined;
    return rises;
  }

  private stopComing(): void {
    for (const name of ['StartGame', 'ReStartGame'] as const) this._view.transition(name).stop();
  }

  private mayRaceDaily(): boolean {
    return race.state === LevelState.WaitPlay && race.isDaily;
  }
}
