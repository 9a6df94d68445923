/*
 * Drives a tank along its path and fires at the player at the same time, the two being independent
 * of each other. The path goes through Pick, Go and Next until Done, with hum and tracks switched
 * on and off along the way. fireTurn aims turret and cannon and starts the firing once; from then
 * on fire and addZiDan call each other through timers, by the numbers of the gun that the tank's
 * tag selects. Losing the last health stops all this and turns the tank into its wreck.
 */
import type { Object3D, Vector3 } from 'three';
import { setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { getNpcChip } from '../damage/wreck.ts';
import { partNamed } from '../find.ts';
import { between } from '../random.ts';
import { tagOf } from '../roster/trace.ts';
import { ENEMIES } from '../rules.ts';
import { placeOf, towards, turnTowards } from '../space.ts';
import { aimPoint, roundIt, shoot } from './shared/aim.ts';
import { breakUp, leaveLater } from './shared/death.ts';
import { Enemy, UnitState } from './shared/Enemy.ts';
import { HealthStrip } from './shared/HealthStrip.ts';
import { Hum } from './shared/Hum.ts';
import { Move, moveOn, nextLegOrEnd, setOut } from './shared/path.ts';
import { Cannon } from './tank/Cannon.ts';
import { TANK_GUNS, type TankGun } from './tank/guns.ts';
import { Rack } from './tank/Rack.ts';

/** How much of the way to its wanted turn hull and turret go in a tick. */
const HULL_TURN = 0.05;
const TURRET_TURN = 0.1;
/** The gun is lifted when the turret is this close to its target, in radians. */
const ON_TARGET = 0.1;
/** How loud its gun is beside the player's own. */
const FAR = 0.45;

/** A tank: drives its path, and fires shells, volleys or rockets by its kind. */
export class EnemyTank extends Enemy {
  slefId = 0;
  isFire = true;
  /** Shots of this round. */
  fireNum = 0;
  /** Its wreck, once it has one. */
  chips: Object3D[] | null = null;
  declare private gun: TankGun;
  declare private bloodUi: HealthStrip;
  private turret: Object3D | undefined;
  private cannon: Cannon | undefined;
  private tracks: Object3D[] = [];
  private rack: Rack | null = null;
  override readonly hum = new Hum('tankMove');

  initData({ id }: { id: number }): void {
    const { owner } = this;
    this.enlist(ENEMIES.tank);
    const find = (name: string) => partNamed(owner, name);
    this.slefId = id;
    // A missing or unknown tag gets the plain tank's gun.
    this.gun = TANK_GUNS[tagOf(owner) ?? ''] ?? TANK_GUNS.tank!;
    this.turret = find('Tank_tower');
    const barrel = partNamed(this.turret, 'Cannon');
    this.cannon = barrel && new Cannon(barrel);
    const tracks = ['E1_0', 'E1_1'].flatMap((name) => find(name) ?? []);
    // Both tracks or none: if one of them is not found, showTracks has nothing to switch.
    this.tracks = tracks.length === 2 ? tracks : [];
    const models = partNamed(barrel, 'ZD');
    if (this.gun.rack && models) this.rack = new Rack(models.children);
    this.bloodUi = new HealthStrip(this.level, this.getBloodPosNode());
    this.showTracks(false);
  }

  override onUpdate(): void {
    const { level } = this;
    this.bloodUi.bloodUpdate();
    if (this.isOn) {
      if (level.kaishiyouxi) this.fireTurn();
      // Camera tracking holds back the path alone; the tank still aims and fires.
      if (!UserStore.isCameraTrack) this.luJingUpdate();
    }
    // Outside the test for isOn, so the rack is updated even after the tank has been stopped.
    this.rack?.update();
  }

  override onDestroy(): void {
    this.hum.stop();
  }

  luJingUpdate(): void {
    if (this.lujingNodes.length === 0) return;
    switch (this.selfMoveState) {
      case Move.Pick:
        setOut(this, placeOf(this.lujingNodes[this.moveIndex]!), true);
        this.hum.start();
        this.selfMoveState = Move.Go;
        break;
      case Move.Go:
        this.showTracks(true);
        if (moveOn(this)) turnTowards(this.owner, this.selfMoveTargetPos, HULL_TURN);
        else this.selfMoveState = Move.Next;
        break;
      case Move.Next:
        this.selfMoveState = nextLegOrEnd(this);
        if (this.selfMoveState !== Move.Done) break;
        this.hum.stop();
        this.showTracks(false);
        break;
    }
  }

  /** Turns turret and gun to the player, and begins to fire. */
  fireTurn(): void {
    const target = placeOf(this.level.playerHitPos);
    // The angle still missing decides about the barrel: at 0.3 it waits, at 0.05 it is lifted.
    // Without a turret 0 counts as on target.
    const off = this.turret ? turnTowards(this.turret, target, TURRET_TURN) : 0;
    if (off < ON_TARGET) this.cannon?.aim(target);
    // Firing does not wait for the turret to come round. The flag makes this the start of the
    // chain only, since addZiDan arms all further shots.
    if (this.isFire) this.fire();
    this.isFire = false;
  }

  /** Arms the next shot; at the first of a volley also the next volley. */
  fire(): void {
    const { cd, spread, onecd, shots } = this.gun;
    if (shots === 1) return void timers.once(cd + between(0, spread), this, this.addZiDan);
    if (this.fireNum >= shots) return;
    // cd runs from the start of a volley, not from its last shot. With 3 shots and a onecd of 200,
    // they leave at about 200, 400 and 600 ms, then fire returns early until fireAnew sets fireNum
    // to 0. So cd has to be longer than shots times onecd, or the count is reset in mid-volley.
    if (this.fireNum === 0) timers.once(cd, this, this.fireAnew);
    timers.once(onecd, this, this.addZiDan);
  }

  hit(power: number, from: Vector3): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi.bloodNodeShow(this.hp / this.hpMax);
    this.showTracks(false);
    if (!this.chips) this.die(from);
  }

  stop(): void {
    this.activeState = UnitState.Out;
    timers.clearAll(this);
    this.hum.stop();
  }
  override jixu(): void {
    this.activeState = UnitState.On;
    this.isFire = true;
  }

  private die(from: Vector3): void {
    this.stop();
    // Even an empty list marks the tank as dead, because hit tests chips for null; later hits then
    // do not call die again.
    this.chips = getNpcChip(this.owner) ?? [];
    this.cannon?.release();
    breakUp(this.chips, { direction: towards(from, placeOf(this.owner)), isDirected: true });
    this.bloodUi.end();
    leaveLater(this.level, this.owner);
  }

  private addZiDan(): void {
    const { level, owner, gun, power, fireNum } = this;
    // fireNum was read before it is raised below, so the first shot takes entry 0 of the rack and
    // launch gets the same index. Without a rack, or past its end, the shot leaves from FirePoint.
    const muzzle = gun.rack?.[fireNum] ?? 'FirePoint';
    const from = partNamed(owner, muzzle);
    SoundPlayer.playSound('tankack', FAR);
    shoot(level, owner, { model: gun.shell, id: gun.id, from, power, target: aimPoint(level, roundIt) });
    this.rack?.launch(fireNum);
    if (!this.rack) this.cannon?.kick();
    this.fireNum++;
    this.fire();
  }

  private fireAnew(): void {
    this.fireNum = 0;
    this.fire();
  }

  private showTracks(on: boolean): void {
    for (const track of this.tracks) setActive(track, on);
  }
}
