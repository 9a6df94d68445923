import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { payGold } from '../../save/gold.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SceneHub } from '../../scene/SceneHub.ts';
import { Stick } from '../hud/Stick.ts';
import { UiHub } from '../UiHub.ts';

/** What the player does: he runs, he aims a gun, or he steers a drone. */
export enum GameType {
  Run = 0,
  Aim = 1,
  Drone = 2,
}

/** A bar that is empty still shows that it is one. */
const LEAST = 0.01;
/** Pixels that the mark of progress goes from the beginning to the end. */
const PROGRESS = 364;
/** The guide that is shown once for a while, and for how many milliseconds. */
const SECOND_GUIDE = { id: 41, ms: 2000 };

const parts = {
  /** Wherever a finger may go down to run, and the stick that comes there. */
  touchRoot: Node2D,
  joystickRoot: Node2D,
  joystickFg: Button,
  healthFg: Node2D,
  healthMask: Node2D,
  healthLabel: Label,
  baseLevelLabel: Label,
  baseBulletLabel: Label,
  baseReloadRoot: Node2D,
  reloadMask: Node2D,
  zombieTotalLabel: Label,
  gameValueBar: Node2D,
  droneRoot: Node2D,
  droneAim: Node2D,
  droneBulletLabel: Label,
  aimRoot: Node2D,
  timeRoot: Node2D,
  gameTips: Node2D,
  secondGuide: Node2D,
  outInfo: Label,
  towerLevelUp: Node2D,
  moneyLevelUp: Button,
  adLevelUp: Button,
};

/**
 * What is seen over levels in which a base has to be held: it opens over the battle's display. No level is of that
 * kind yet, so nothing fetches it. Pledged.
 */
export class Defence extends screenWith(parts) {
  /** What each next level of the base costs; the first entry leads to level 2. */
  costs: readonly { costMoney: number }[] = [];
  declare private stick: Stick;

  override onEnable(): void {
    this.stick = new Stick(this.owner as Panel, this.touchRoot, this.joystickRoot, this.joystickFg);
    this.baseLevelLabel.text = UserStore.getUserData('baseLevel');
    this.onTap(this.moneyLevelUp, this.baseGoldLevelUpActive);
    this.onTap(this.adLevelUp, () =>
      this.watchVideo(this.baseAdLevelUpActive, { late: this.baseAdLevelUpActive }),
    );
  }

  showGameTypeUI(type: GameType): void {
    this.droneRoot.visible = type === GameType.Drone;
    this.aimRoot.visible = type === GameType.Aim;
    for (const part of [this.touchRoot, this.joystickRoot, this.joystickFg, this.towerLevelUp])
      part.visible = type === GameType.Run;
    const { width, height } = this.droneAim;
    this.droneAim.position.set((stage.width - width) / 2, (stage.height - height) / 2);
  }

  /** How far the stick is pushed, aside and down: at most 100. */
  get joystickVector(): { x: number; y: number } {
    return this.stick.vector;
  }

  refreshBaseHealthUI({ healthValue, healthMax }: { healthValue: number; healthMax: number }): void {
    this.healthMask.width = this.healthFg.width * Math.max(healthValue / healthMax, LEAST);
    this.healthLabel.text = healthValue;
    this.baseLevelLabel.text = UserStore.getUserData('baseLevel');
  }
  refreshBaseBulletUI(count: number): void {
    this.baseBulletLabel.text = count;
  }
  refreshDroneBulletUI(count: number): void {
    this.droneBulletLabel.text = count;
  }
  /** How much of the reload is done, from 0 to 1. */
  showBaseReloadUI(on: boolean, { reloadValue } = { reloadValue: 0 }): void {
    this.baseReloadRoot.visible = on;
    if (on) this.reloadMask.width = this.baseReloadRoot.width * Math.max(reloadValue, LEAST);
  }

  /** How many are still to come. */
  refreshLevelValue(count: number): void {
    this.zombieTotalLabel.text = count;
  }
  /** How much of the level is done, from 0 to 1. */
  refreshGameValue(value: number): void {
    this.gameValueBar.x = PROGRESS * value;
  }

  showTimeHoldUI(on: boolean): void {
    this.timeRoot.visible = on;
  }
  showGameTipUI(on: boolean): void {
    this.gameTips.visible = on;
  }
  showSecondGuideUI(on: boolean, { guideId }: { guideId: number }): void {
    this.secondGuide.visible = on && guideId === SECOND_GUIDE.id;
    screenTimers.once(SECOND_GUIDE.ms, this, () => {
      this.secondGuide.visible = false;
    });
  }
  /** Opens the shop while the level goes on. */
  showShopUI(): void {
    void UiHub.ShowUIPanel('Shop', false);
  }
  /** An offer has closed: the level begins. */
  pushOver(): void {
    SceneHub.levelManager?.gameStart();
  }
  /** A word to whoever tries the level out. */
  tempOut(text: string): void {
    this.outInfo.text = text;
  }

  /** The base's next level, for gold. */
  baseGoldLevelUpActive(): void {
    const cost = this.costs[UserStore.getUserData('baseLevel') - 1]?.costMoney;
    if (cost === undefined || UserStore.getUserData('gold') < cost) return;
    payGold(-cost);
    this.baseAdLevelUpActive();
    UiHub.gameUI?.refreshGoldUI();
  }
  /** The same for nothing. */
  baseAdLevelUpActive(): void {
    UserStore.setUserData('baseLevel', UserStore.getUserData('baseLevel') + 1);
    UserStore.saveData();
    this.baseLevelLabel.text = UserStore.getUserData('baseLevel');
  }
}

registerScript('script/core/Defence', Defence);
