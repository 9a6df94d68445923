import { MathUtils } from 'three';
import type { Bar } from '../../../../engine/flat/Bar.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { LevelController } from '../../course/LevelController.ts';
import { race } from '../../race/Race.ts';
import { MOST_TURN, SPEED_UP_PROP } from '../../runner/speeds.ts';
import { Global } from '../../save/Global.ts';
import { JoystickModule } from '../../touch/JoystickModule.ts';

/** The player's place is shown so much worse until the last two rivals have caught up. */
const UNTIL_CAUGHT_UP = 2;
/** Width of the full jump bar. */
const JUMP_BAR = 355;
/** So many steps fill the bar of the way: it is drawn anew only when it has grown by what can be seen. */
const WAY_STEPS = 500;
/** Two releases of the joystick within this time (ms) use a speed-up prop. */
const DOUBLE_RELEASE = 500;

/** What is seen of a running race: place, way, speed-up props, and the joystick that steers. */
export class RaceDisplay {
  private playerRanking = 0;
  private lastLeftTick_upTime = 0;

  private readonly joystick: JoystickModule;
  /** How much of the course lies behind the player, and his face on it. */
  private readonly way: Bar;
  private readonly face: Node2D;
  /** Where the face stands before a start: beside the number of the course. */
  private readonly faceFrom: number;

  constructor(private readonly view: Panel) {
    this.way = view.child('Level_Bar') as Bar;
    this.face = this.way.child('face')!;
    this.faceFrom = this.face.x;
    this.joystick = new JoystickModule(view, 'left');
    this.joystick.on('MouseDown', this, this.endGuide);
    this.joystick.on(JoystickModule.JoystickMoving, this, this.onLeftTick_moving);
    this.joystick.on(JoystickModule.JoystickUp, this, this.onLeftTick_up);
    stage.events.on('updateSpeedUpItem', this, this.updateSpeedUpItem);
    this.updateSpeedUpItem();
  }

  update(z: number): void {
    this.showPlace();
    const { way, face } = this;
    const share = z / LevelController.instance.EndPos.z;
    way.value = Math.round(share * WAY_STEPS) * (way.max / WAY_STEPS);
    this.joystick.seen = share < 1;
    this.showHint();
    face.x = MathUtils.lerp(this.faceFrom, way.width - face.width / 2, MathUtils.clamp(share, 0, 1));
  }

  /** Who has taken the stick once knows how. */
  private endGuide(): void {
    this.view.transition('Guide').stop();
    this.view.find('stick_left')!.shiftX = 0;
    this.view.find('guide')!.visible = false;
  }

  onLeftTick_moving(x: number): void {
    Global.player.m_speedAD = -x * Global.player.m_speedADCoefficient;
    Global.player.m_localRotationEulerY = -x * MOST_TURN;
  }

  onLeftTick_up(): void {
    Global.player.m_speedAD = 0;
    Global.player.m_localRotationEulerY = 0;
    this.Use_SpeedUpProp(performance.now());
  }

  /** A double release of the joystick uses a prop. */
  Use_SpeedUpProp(now: number): void {
    if (now - this.lastLeftTick_upTime >= DOUBLE_RELEASE) {
      this.lastLeftTick_upTime = now;
      return;
    }
    if (Global.speedUpProp === 0) return;
    this.lastLeftTick_upTime = 0;
    Global.speedUpProp--;
    Global.player.speedWAdd(SPEED_UP_PROP.boost);
    this.updateSpeedUpItem();
  }

  updateSpeedUpItem(): void {
    this.showHint();
    const props = this.view.child('jump_speedUpUi') as Panel;
    const bar = props.child('jumpProgress') as Bar;
    if (race.isOn && bar.value < Global.jumptimes) this.view.transition('Charging').play();
    bar.value = Global.jumptimes;
    bar.find('mask')!.width = Math.max((JUMP_BAR * Global.jumptimes) / SPEED_UP_PROP.jumps, 1);
    const charged = props.controller('c1');
    if (race.isOn && charged.page !== Global.speedUpProp)
      this.view.transition(charged.page < Global.speedUpProp ? 'Charged' : 'Spent').play();
    charged.page = Global.speedUpProp;
  }

  /** Says how to use a battery, as long as there is one and a way to run. */
  private showHint(): void {
    this.view.child('speedUpTxt')!.visible = race.way < 1 && Global.speedUpProp > 0;
  }

  private showPlace(): void {
    const place = race.place + (Global.player.m_isAiF ? 0 : UNTIL_CAUGHT_UP);
    if (place === this.playerRanking) return;
    if (race.isOn) this.view.transition(place < this.playerRanking ? 'PlaceWon' : 'PlaceLost').play();
    this.playerRanking = place;
    (this.view.find('mingci') as Label).text = `第${place}名`;
  }
}
