import type { Object3D } from 'three';
import { Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { partNamed } from '../find.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { LevelActionState } from '../level/LevelActionState.ts';
import { GUNS, type Gun, PLAYER } from '../rules.ts';
import { placeOf, putAt } from '../space.ts';
import { Fall } from './Fall.ts';
import { fireGun } from './fireGun.ts';
import { Turret } from './Turret.ts';
import type { TurretState } from './TurretState.ts';

/** The bar fills in steps of so many milliseconds. */
const RELOAD_STEP = 10;

/** The player's tank: its skin, its shells and its health. */
export class PlayerTank extends Script3D {
  declare level: LevelDirector;
  /** Name of the skin that is shown; 0 when there is none. */
  selfId: string | 0 = 0;
  power = 0;
  selfHealthMax: number = PLAYER.health;
  selfHealth: number = PLAYER.health;
  ziDanNumMax: number = PLAYER.shells;
  /** Shells left. */
  ziDanNum: number = PLAYER.shells;
  /** Milliseconds of rest after a burst, and whether the gun rests now. */
  attackCD: number = PLAYER.restMs;
  attackCDState: 0 | 1 = 0;
  /** Shots since the last burst ended. */
  sanlianjishu = 0;
  /** Steps until the gun is loaded, and those that are done. */
  tankReloadCd = PLAYER.reloadMs / RELOAD_STEP;
  tankReloadCdT = 0;
  /** Where the tank hides. */
  playerPos = new Vector3();
  declare private turret: Turret;
  private readonly fall = new Fall(this);

  get gun(): Gun | undefined {
    return GUNS[this.selfId];
  }

  /** Milliseconds until the empty gun has its shells again; none while it has some. */
  get loadsFor(): number {
    return this.ziDanNum > 0 ? 0 : (this.tankReloadCd - this.tankReloadCdT) * RELOAD_STEP;
  }

  get selfState(): TurretState {
    return this.turret.state;
  }

  initData(_record: { roleType: number }): void {
    const { owner, level } = this;
    UserStore.gameState = true;
    this.turret = new Turret(owner, {
      attackPosNode: partNamed(level.owner, 'attackPos')!,
      PaoTaiLookPosNode: partNamed(owner, 'paoTaiLookPos')!,
    });
    this.resetSkin();
    placeOf(owner, this.playerPos);
    this.resetXt(1);
  }

  /** Shows the skin that is equipped. */
  resetSkin(): void {
    this.selfId = 0;
    const skins = UserStore.getUserData('shopDatas');
    skins.forEach(({ selfId, isTrue }, at) => {
      if (!isTrue) return;
      this.selfId = selfId;
      UserStore.tuisongId = at;
    });
    this.showSkin((model) => model.name === this.selfId);
  }

  /** Shows the skin that is on offer. */
  tuisong(): void {
    this.selfId = 0;
    this.showSkin((_, at) => at === UserStore.tuisongId);
  }

  addZiDan(target: Vector3, isCameraTrack: boolean): void {
    if (this.attackCDState === 0) fireGun(this, target, isCameraTrack);
  }

  tankReload(): void {
    this.level.hud?.fireButUiShow(false);
    this.level.hud?.reloadRootShow(true);
    timers.loop(RELOAD_STEP, this, this.tankReloadFunction);
  }

  setSelfState(state: TurretState): void {
    this.turret.state = state;
  }

  /** The tank comes out to its firing spot. */
  attackPosReset(): void {
    this.turret.takeAim(this.selfId);
  }

  hit(power: number): void {
    this.selfHealth -= power;
    if (this.selfHealth > 0) {
      this.resetXt(this.selfHealth / this.selfHealthMax);
      SoundPlayer.playSound('playerHit');
      return;
    }
    SoundPlayer.playSound('lose');
    this.level.miaoZhunLiKai();
    UserStore.gameState = false;
    this.level.setActiionState(LevelActionState.PlayerDead);
  }

  /** The beaten tank is seen to go down. */
  goDown(): void {
    this.fall.begin();
  }

  /** The player goes on after a defeat. */
  resetPlayerData(): void {
    UserStore.gameState = true;
    this.fall.undo();
    timers.clearAll(this);
    // What those timers would have ended.
    this.attackCDState = 0;
    this.sanlianjishu = 0;
    this.tankReloadCdT = 0;
    this.level.hud?.reloadRootShow(false);
    putAt(this.owner, this.playerPos);
    this.turret.rest(this.selfId);
    this.ziDanNum = this.ziDanNumMax;
    this.selfHealth = this.selfHealthMax;
    this.resetXt(1);
    this.level.setActiionState(LevelActionState.Battle);
  }

  override onUpdate(): void {
    this.turret.update(this.playerPos);
  }

  private tankReloadFunction(): void {
    const { hud } = this.level;
    this.tankReloadCdT++;
    hud?.reloadRootValue(this.tankReloadCdT / this.tankReloadCd);
    if (this.tankReloadCdT < this.tankReloadCd) return;
    timers.clear(this, this.tankReloadFunction);
    hud?.reloadRootShow(false);
    hud?.fireButUiShow(!this.level.levelCameraTrackNode);
    this.tankReloadCdT = 0;
    this.ziDanNum = this.ziDanNumMax;
    hud?.loaded();
  }

  private showSkin(isIt: (model: Object3D, at: number) => boolean): void {
    childNamed(this.owner, 'Players')?.children.forEach((model, at) => {
      const shown = isIt(model, at);
      setActive(model, shown);
      if (!shown) return;
      this.selfId = model.name;
      UserStore.tuisongId = at;
    });
    this.peizhidata();
  }

  /** A fresh skin comes with full health and all shells. */
  private peizhidata(): void {
    const { selfId } = this;
    this.power = this.gun?.power ?? this.power;
    this.selfHealth = this.selfHealthMax;
    this.ziDanNum = this.ziDanNumMax;
    this.attackCDState = 0;
    this.tankReloadCdT = 0;
    this.sanlianjishu = 0;
    this.turret.mount(selfId);
  }

  /** Fills the health bar to this share. */
  private resetXt(share: number): void {
    const { hud } = this.level;
    if (hud) hud.xtMask.width = hud.xtRoot.width * share;
  }
}
