/*
 * Takes a level from the press of start to its verdict, almost wholly by answering messages of the
 * bus. OnGameStart resets the flags and has LevelManager build a level or the treasure room; two
 * ready messages must then come before OnClickStart lets a level begin. Villains and friends enter
 * the shared roster as they spawn. When the last villain is gone, GameEnd follows after WIN_MS,
 * while the loss of a friend fails the level. The first verdict holds until the next start or a
 * revival, and the outcome goes into the record of MainDataProxy.
 */
import type { Object3D, Vector3 } from 'three';
import { timers } from '../../../../engine/time/Timers.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { InstanceT } from '../../tool/InstanceT.ts';
import { MathUtils } from '../../tool/MathUtils.ts';
import type { Bullet } from '../air/Bullet.ts';
import type { Agent } from '../person/Agent.ts';
import type { NPC } from '../person/NPC.ts';
import type { Explosive } from '../prop/Explosive.ts';
import { KEYS, SHOOTER, SHOP, SLOT_LEVELS, WIN_MS } from '../rules.ts';
import { ShopManager } from '../shop/ShopManager.ts';
import { TreasureBoxManager } from '../treasure/TreasureBoxManager.ts';
import { Combo } from './Combo.ts';
import { LevelManager } from './LevelManager.ts';
import { Magnet } from './Magnet.ts';
import { clearRoster, isAllBeaten, isFriendStruck, roster, type Villain } from './roster.ts';

/** Leads through the levels: begins them, counts who is left, and says when one is won or lost. */
@InstanceT.DecorateInstance
export class GameManager {
  static readonly instance: GameManager;

  private readonly combo = new Combo();
  private readonly magnet = new Magnet();
  /**
   * Both ready flags have to be true before OnClickStart sends StartGame; their messages may come
   * in either order.
   */
  private _isLevelReady = false;
  private _isEnvReady = false;
  /** A shop stand belongs to this level, and hasn't been asked for yet. */
  private _isLoadShop = false;
  /**
   * This flag and _isGameCom shut each other out: a lost level can't be won later, nor a won one
   * lost, until a start or a revival clears both.
   */
  private _isGameFail = false;
  private _isGameCom = false;
  private _lastShootTime = 0;
  /** The row that is played behind the end of the table. */
  private _randomLevel = 0;

  Init(): void {
    MesManager.on(ESceneEvent.NPC_Destroy, this, this.OnNpcDestroy);
    MesManager.on(ESceneEvent.NPC_Spawn, this, this.OnNpcSpawn);
    MesManager.on(ESceneEvent.LevelDestroy, this, this.OnLevelDestroy);
    MesManager.on(ESceneEvent.GameStart, this, this.OnGameStart);
    MesManager.on(ESceneEvent.GameRestart, this, this.OnGameRestart);
    MesManager.on(ESceneEvent.GameCom, this, this.OnGameComplete);
    MesManager.on(ESceneEvent.GameFail, this, this.OnGameFail);
    MesManager.on(ESceneEvent.TryShoot, this, this.ManagerShoot);
    MesManager.on(ESceneEvent.ReflectBullet, this, this.OnReflectBullet);
    MesManager.on(ESceneEvent.MagnetEffect, this, this.MagnetEffect);
    MesManager.on(ESceneEvent.MagnetBackEffect, this, this.OnBackMagnet);
    MesManager.on(EUIEvent.UIClickStart, this, this.OnClickStart);
    MesManager.on(ESceneEvent.LevelLoadComplete, this, this.OnLevelLoadComplete);
    MesManager.on(ESceneEvent.EnvLoadComplete, this, this.OnLoadEnvComplete);
    MesManager.on(ESceneEvent.GetRandomLevel, this, this.GetRandomLevel);
    MesManager.on(ESceneEvent.Explosive_Create, this, this.OnExplosiveCreate);
  }

  GameStart(): void {
    this.OnGameStart();
  }

  getEnemyList(): Villain[] {
    return roster.enemies;
  }

  getExplosiveList(): Explosive[] {
    return roster.barrels;
  }

  /** Builds the level that the record names, or the treasure room for three keys. */
  private OnGameStart(): void {
    const { data } = MainDataProxy.instance;
    // This has to come before LoadLevel: surroundings that stand already report EnvLoadComplete
    // within that very call, and a later reset would wipe it out.
    Object.assign(this, { _isLevelReady: false, _isEnvReady: false, _isGameFail: false, _isGameCom: false });
    // A GameEnd still waiting from the level before would otherwise end the new one.
    timers.clearAll(this);
    if (data.LastHook) {
      data.HookModel = data.LastHook;
      console.log('执行了方法');
    }
    if (data.keyNum >= KEYS) {
      // The keys are spent before the room is built, so the next start leads to a level again.
      Object.assign(data, { keyNum: 0, isRoomDue: true });
      this._isLoadShop = false;
      LevelManager.LoadBox('TreasureBox', (node) => {
        TreasureBoxManager.GetInstancle().LodeBox(node);
        // The room has no start screen to press, so shooting is allowed as soon as it stands.
        MesManager.event(ESceneEvent.CanShoot);
      });
      return;
    }
    this.openSlot();
    // Were every 5 and first 2, levels 2, 7 and 12 would have a stand. First has to be below
    // every, or no remainder could match it.
    this._isLoadShop = data.level % SHOP.every === SHOP.first;
    // Behind the end of the table the row is the one GetRandomLevel drew last. It isn't drawn
    // here, so starting again without that message plays the same row.
    LevelManager.LoadLevel(LevelDataProxy.instance.isBehindLast(data.level) ? this._randomLevel : data.level);
    MesManager.event(EUIEvent.ShowUIStart);
  }

  private openSlot(): void {
    const { data } = MainDataProxy.instance;
    // The level has to match exactly, and the record must hold fewer slots than the step gives:
    // playing the same level twice opens nothing the second time.
    const step = SLOT_LEVELS.find(({ level, slots }) => data.level === level && data.HookNumber < slots);
    if (!step) return;
    data.HookNumber = step.slots;
    MesManager.event(EUIEvent.ShowUIUnlock, step.slots);
    MesManager.event(EUIEvent.ChangeHook, data.HookModel);
  }

  /** The player has pressed start: everybody begins to move, if everything is there. */
  private OnClickStart(): void {
    if (this._isLoadShop) {
      // Cleared before loading, so that a second press, after one that came too early, doesn't
      // bring a second stand.
      this._isLoadShop = false;
      console.log('加载SHOP');
      LevelManager.LoadShop('Shop', (node) => ShopManager.GetInstancle().LodeShop(node));
    }
    // A press that comes too early isn't remembered. HideUIStart hasn't been sent yet, so the
    // player can press again.
    if (!this._isLevelReady || !this._isEnvReady) {
      console.log('环境和关卡未加载完成，等待中。。。');
      return;
    }
    MesManager.event(ESceneEvent.StartGame);
    MesManager.event(EUIEvent.HideUIStart);
    MesManager.event(EUIEvent.ShowUIGame);
    MesManager.event(ESceneEvent.CanShoot);
    globalThis.tavoSdk?.onGameStart('level', MainDataProxy.instance.data.level);
    // Without their files there are no villains: nobody should wait for them.
    if (isAllBeaten()) timers.once(WIN_MS, this, this.GameEnd);
  }

  private OnNpcSpawn(character: Villain, isEnemy: boolean): void {
    if (isEnemy) roster.enemies.push(character);
    else roster.friends.push(character as NPC);
  }

  private OnNpcDestroy(character: Villain, isEnemy: boolean): void {
    if (!isEnemy) {
      MesManager.event(ESceneEvent.GameFail);
      return;
    }
    const at = roster.enemies.indexOf(character);
    // Without the check, an index of -1 would make splice take out the last villain in the list,
    // who is still there.
    if (at >= 0) roster.enemies.splice(at, 1);
    else console.error('删除敌人Npc失败：', character.owner.name, character);
    // Villains who go after a fail, or while a friend is struck, don't add to the combo.
    if (!this._isGameFail && !isFriendStruck()) this.combo.add(performance.now());
    console.log('剩余敌人：', roster.enemies.length);
    if (!isAllBeaten()) return;
    MesManager.event(ESceneEvent.NoShoot);
    // Who was flung before the end may go after it: the level is decided by then.
    if (this._isGameCom || this._isGameFail) return;
    // The win is recorded at once, not after WIN_MS. If a friend is lost in between, OnGameFail
    // sets it back to false.
    MainDataProxy.instance.data.isWon = true;
    timers.once(WIN_MS, this, this.GameEnd);
  }

  /**
   * While a friend is struck this asks again each frame. If she goes, OnGameFail clears that timer
   * and no win follows.
   */
  private GameEnd(): void {
    // She has yet to fall: that loses the level.
    if (isFriendStruck()) return void timers.frameOnce(1, this, this.GameEnd);
    if (!ShopManager.GetInstancle().IsLode) {
      MesManager.event(ESceneEvent.GameCom);
      return;
    }
    // With a shop loaded GameCom isn't sent here, so the flag is set by hand: from now on a fail
    // no longer counts.
    this._isGameCom = true;
    MesManager.event(ESceneEvent.MoveCamera);
    MesManager.event(EUIEvent.HideUIGame);
  }

  private OnGameComplete(): void {
    this.magnet.stop();
    // GameCom also comes from a revival, and a GameEnd that still waits would then announce the
    // win twice.
    timers.clear(this, this.GameEnd);
    if (this._isGameFail) return;
    this._isGameCom = true;
    MesManager.event(EUIEvent.ShowUICom);
    console.warn('Game Win!');
  }

  /** One fail is enough: a blast may strike two friends. */
  private OnGameFail(): void {
    if (this._isGameCom || this._isGameFail) return;
    this._isGameFail = true;
    MainDataProxy.instance.data.isWon = false;
    this.magnet.stop();
    // Drops a waiting GameEnd, which would otherwise turn the lost level into a won one.
    timers.clearAll(this);
    // Reviving makes sense only if somebody is left to beat: a wave to come, or a villain not yet
    // hit. With no waves and two villains who are both hit, it is false.
    const canRelive = roster.waves.length > 0 || roster.enemies.some(({ isHit }) => !isHit);
    MesManager.event(EUIEvent.ShowUIFail, canRelive);
    console.warn('Game Fail!!!');
  }

  /** The player was revived. Should nobody be left, he has won. */
  private OnGameRestart(): void {
    // This has to be cleared before GameCom is sent below, since OnGameComplete shows no win while
    // it is set.
    this._isGameFail = false;
    this._isGameCom = false;
    if (isAllBeaten()) MesManager.event(ESceneEvent.GameCom);
  }

  private OnLevelDestroy(): void {
    this.magnet.stop();
    clearRoster();
  }

  /** Villains shoot one after the other. */
  private ManagerShoot(agent: Agent): void {
    const now = performance.now();
    // A refused shot doesn't move _lastShootTime, so the pause runs from the last real one. Were
    // it 400 ms, a shot at 1000 would bar one at 1400 and allow one at 1401.
    if (now - this._lastShootTime <= SHOOTER.pauseMs) {
      agent.CantShoot();
      return;
    }
    this._lastShootTime = now;
    agent.Shoot();
  }

  private OnReflectBullet(bullet: Bullet): void {
    bullet.SetReflectTarget(MathUtils.RandomFromArray(roster.enemies));
  }

  private MagnetEffect(at: Vector3, _target: Object3D, hook: Object3D): void {
    this.magnet.pull(at, hook, roster.enemies);
  }

  private OnBackMagnet(force?: Vector3): void {
    this.magnet.letGo(force);
  }

  private OnLevelLoadComplete(): void {
    this._isLevelReady = true;
    this.sayReady();
  }

  private OnLoadEnvComplete(): void {
    this._isEnvReady = true;
    this.sayReady();
  }

  /**
   * Called from both sides, as either may be last. It only logs: the level still waits for the
   * press of start.
   */
  private sayReady(): void {
    if (this._isLevelReady && this._isEnvReady) console.log('环境和关卡加载完成');
  }

  private OnExplosiveCreate(barrel: Explosive): void {
    roster.barrels.push(barrel);
  }

  /** Behind the end of the table any row may follow, also the one that was just played. */
  private GetRandomLevel(): void {
    const levels = LevelDataProxy.instance;
    if (levels.isBehindLast(MainDataProxy.instance.data.level))
      this._randomLevel = MathUtils.RandomInt(0, levels.dataList.length);
  }
}
