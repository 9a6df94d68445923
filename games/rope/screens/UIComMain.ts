import type { FederatedPointerEvent } from 'pixi.js';
import { Vector3 } from 'three';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** A finger that has gone further than this (squared stage pixels) has swiped. */
const SWIPE = 5000;
/** Depth of the vector that a swipe sends. */
const DEPTH = 10;

type Point = { x: number; y: number };

/**
 * Under all other screens: the level's number, and the whole stage to play on. A tap casts a hook, a swipe
 * flings what hangs on the hooks.
 */
@InstanceT.DecorateInstance
export class UIComMain extends BaseSingleUICon {
  static readonly instance: UIComMain;
  protected readonly _UI = 'Main';
  protected override readonly _layer = 'Main';

  /**
   * Where each finger has pressed. Two thumbs play at once; one that was already down when the stage came free
   * belongs to the screen that was there.
   */
  private readonly _downPos = new Map<number, Point>();
  /** Where each was last. */
  private readonly _upPos = new Map<number, Point>();
  private readonly _force = new Vector3();

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIMain, this, this.Show);
    MesManager.on(ESceneEvent.GameStart, this, this.UpdateLevel);
  }

  UpdateLevel(): void {
    if (this.ifShow) this.label('Txt_level').text = `关卡 ${MainDataProxy.instance.data.level + 1}`;
  }

  protected override _onShow(): void {
    const field = this.part('Btn_shoot');
    field.on('pointerdown', this.OnDown, this);
    field.on('pointermove', this.OnMove, this);
    field.on('pointerup', this.OnUp, this);
    field.on('pointerupoutside', this.OnLeave, this);
    this.UpdateLevel();
  }

  private OnDown(event: FederatedPointerEvent): void {
    this._downPos.set(event.pointerId, placeOf(event));
    this.OnMove(event);
  }

  private OnMove(event: FederatedPointerEvent): void {
    if (this._downPos.has(event.pointerId)) this._upPos.set(event.pointerId, placeOf(event));
  }

  private OnUp(event: FederatedPointerEvent): void {
    if (this._downPos.has(event.pointerId) && !this.swipe(event))
      MesManager.event(ESceneEvent.FiringWeapons, placeOf(event));
    this.forget(event);
  }

  /** A swipe may end on a button, or beside the stage of a wide window. One that the phone ends is none. */
  private OnLeave(event: FederatedPointerEvent): void {
    if (event.type === 'pointerup') {
      this.OnMove(event);
      this.swipe(event);
    }
    this.forget(event);
  }

  private swipe({ pointerId }: FederatedPointerEvent): boolean {
    const [from, to] = [this._downPos.get(pointerId), this._upPos.get(pointerId)];
    if (!from || !to) return false;
    const [x, y] = [from.x - to.x, from.y - to.y];
    if (x * x + y * y <= SWIPE) return false;
    MesManager.event(ESceneEvent.DragWeapons, this._force.set(x, y, DEPTH));
    return true;
  }

  private forget({ pointerId }: FederatedPointerEvent): void {
    this._downPos.delete(pointerId);
    this._upPos.delete(pointerId);
  }
}

/** Goes by the event: on a slow phone, a finger may have swiped and left before the game hears of it. */
const placeOf = ({ global: { x, y } }: FederatedPointerEvent): Point => ({ x, y });
