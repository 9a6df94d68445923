import type { Slot } from '../../../../engine/flat/Slot.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { LevelController } from '../../course/LevelController.ts';
import { CLASSIC, DAILY } from '../../race/LevelState.ts';
import { GOLD_FOR_DAILY } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { Global } from '../../save/Global.ts';
import { AudioController } from '../../sound/AudioController.ts';
import { SoundFile } from '../../sound/files.ts';
import { Util } from '../../tool/Util.ts';
import { showGold } from '../gold.ts';
import { cupOfToday, isOwned, showPercent, showPrizes } from '../menu/DailyPrizes.ts';
import { untilMidnight } from '../midnight.ts';
import { PUiPanel_Name } from '../names.ts';
import { Panel_ParentClass } from '../Panel_ParentClass.ts';
import { UiManager } from '../UiManager.ts';
import { type HostParts, hostResult } from './hosts.ts';

/** Milliseconds after which the player may leave. */
const LEAVE_AFTER = 7000;

const ON_HOSTS: HostParts = {
  leave: 'btn_noThanks',
  note: 'n52',
  interstitial: { after: LEAVE_AFTER, on: 'oppo' },
  moreGames: ['qq', 'wechat', 'oppo'],
};

/** The result of a daily race: what its place has added to today's percent, the prizes, and another run. */
export class Panel_End_mode2 extends Panel_ParentClass {
  private readonly onHost = hostResult(this._view, ON_HOSTS);

  constructor() {
    super('Panel_End_mode2');
    this.button('btn_onceVedio', this.specialLevel);
    this.button('btn_onceCoin', this.jinbiAgain);
    this.button('btn_again', this.runAgain);
    this.button('btn_noThanks', this.LevelEndReal);
    AudioController.instance?.playSound(SoundFile.win);
    stage.events.on('saved', this, this.showGold);
  }

  override InitUi(): void {
    super.InitUi();
    Global.clearSpeedUpProp();
    this.part('btn_noThanks').visible = false;
    const arrival = this._view.transition('End_mode1');
    this.showGold();
    const percent = Global.GetRanking(Global.specialLevel);
    this.part<Slot>('emblem').url = `emblem_${cupOfToday()}`;
    showPrizes(this.part('board'), isOwned);
    this.label('n35').text = showPercent(this.part('board'), percent);
    this.label('board/place').text = `第${race.place}名`;
    this.label('board/won').text = `+${race.percentWon.toFixed(2)}%`;
    this.updataUi();
    arrival.play();
    void this.onHost?.then((host) => host.open());
    timers.once(LEAVE_AFTER, this, () => {
      this.part('btn_noThanks').visible = true;
    });
  }

  /** What the player has, and what another run costs him: nothing while one waits. */
  showGold(): void {
    const { waits } = this;
    const pays = !waits && Global.Gold >= GOLD_FOR_DAILY;
    const saves = !waits && !pays;
    const arrival = this._view.transition('End_mode1');
    arrival.setValue('zugou', pays);
    arrival.setValue('mianfei', saves);
    // When the race pays, they are on their way in already.
    this.part('btn_onceCoin').visible = pays;
    this.part('note').visible = saves;
    this.part('btn_onceVedio').visible = !waits;
    this.part('btn_again').visible = waits;
    showGold(this.part('coin'));
  }

  /** Writes how long the challenge still lasts that was run. */
  updataUi(): void {
    this.label('timeText').text = this.isOver ? '00:00:00' : untilMidnight();
    if (this.isOver && !this.part('btn_again').visible) this.showGold();
  }

  /** Another run for a video. */
  specialLevel(): void {
    this.watchVideo(this.specialLevelReal, { late: () => this.menu.keepDailyRun() });
  }

  /** Another run for gold ("jinbi": gold coins). */
  jinbiAgain(): void {
    if (!this._view.visible || Global.Gold < GOLD_FOR_DAILY) return;
    Global.Gold -= GOLD_FOR_DAILY;
    Global.saveScore();
    this.specialLevelReal();
  }

  specialLevelReal(): void {
    Global.payDailyRun();
    this.runAgain();
  }

  LevelEndReal(): void {
    if (!this._view.visible) return;
    this.leave();
    this.menu.m_GameMode1.play();
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
  }

  /** A run waits: a late video has brought it, or midnight. */
  private get waits(): boolean {
    return Global.mianfei === 0 || this.isOver;
  }

  private get isOver(): boolean {
    return Util.getDateNum() !== Global.nowTimeNum;
  }

  private runAgain(): void {
    // After midnight it is the next cup's turn.
    Global.newDay();
    this.leave();
    this.menu.m_GameMode2.play();
    LevelController.instance.newloadLevel(Global.specialLevel, DAILY);
  }

  private leave(): void {
    timers.clearAll(this);
    void this.onHost?.then((host) => host.close());
    this.CloseUi();
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_MainMenu);
  }

  private get menu() {
    return UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu)!;
  }
}
