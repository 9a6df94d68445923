import type { Texture } from 'pixi.js';
import { type Object3D, Vector3 } from 'three';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { textureOf } from '../../../../engine/world/textures.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { ComResUrl } from '../../load/ComResUrl.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { ConsoleEx } from '../../tool/ConsoleEx.ts';
import { popJoy, popPaper } from '../effect/burst.ts';
import { isFriendStruck } from '../level/roster.ts';
import { Clip } from './Clip.ts';
import { wearPicture } from './wearPicture.ts';

/** Milliseconds from a throw or a pull to what follows it. */
const FOLLOWS_MS = 450;
const CHEERS_MS = 1150;
/** Milliseconds until paper flies for a level that is won. */
const PAPER_MS = 150;
/** Seconds in which the raised hand drops, to come up again with something new. */
const SHOWS_OFF = 0.1;
const SLOTS = [1, 2, 3];

/** The player's hand: what it wears, and how it moves. */
export class Player extends EngineBehaviour {
  /** The hand that woke last; there is one. */
  static instance: Player;
  /** The last cast flies at something that can be hooked. */
  isHitObj = false;
  private hand: Object3D | undefined;
  /** The glove asked for last, until it is on the hand. */
  private wantedGrove = '';
  /** What the player has just won, until it is on the hand. */
  private won = '';

  /** The bone that ropes come from. */
  get Hand(): Object3D {
    this.hand ??= this.DeepFind('Character1_RightHand') ?? this.owner;
    return this.hand;
  }

  get animator(): Animator | undefined {
    return getScript(this.owner, Animator);
  }

  get clockNode(): Object3D | undefined {
    return this.DeepFind('Clock');
  }

  get glove(): Object3D | undefined {
    return this.DeepFind('shoutao');
  }

  override onAwake(): void {
    Player.instance = this;
    hideBelow(this.clockNode);
    for (const slot of SLOTS)
      for (const model of this.slotNode(slot)?.children ?? []) setActive(model, false);
    const { HookModel, ClockName, GroveName } = MainDataProxy.instance.data;
    this.ChangeHook(HookModel);
    this.ChangeClock(ClockName);
    this.ChangeGrove(GroveName);
  }

  /** After the hooks, which know what a tap has hit before the hand reaches out. */
  override onStart(): void {
    MesManager.on(EUIEvent.ChangeGrove, this, this.ChangeGrove);
    MesManager.on(EUIEvent.ChangeClock, this, this.ChangeClock);
    MesManager.on(EUIEvent.ChangeHook, this, this.ChangeHook);
    MesManager.on(EUIEvent.UnlockSkin, this, (name) => {
      this.won = name;
    });
    for (const change of [ESceneEvent.ChangeGlove, ESceneEvent.ChangeHook, ESceneEvent.ChangeClock])
      MesManager.on(change, this, this.enjoy);
    MesManager.on(ESceneEvent.FiringWeapons, this, () => this.PlayClip(Clip.Attack));
    MesManager.on(ESceneEvent.DragWeapons, this, () => this.PlayClip(Clip.Pull));
    MesManager.on(ESceneEvent.NoShoot, this, this.cheer);
    MesManager.on(ESceneEvent.HandUp, this, () => this.PlayClip(Clip.HandUp));
    MesManager.on(ESceneEvent.HandDown, this, () => this.PlayClip(Clip.HandDown));
    // Whoever has fallen over sees the street from below, not his own hand.
    MesManager.on(EUIEvent.ShowUIFail, this, () => this.show(false));
    MesManager.on(ESceneEvent.GameRestart, this, () => this.show(true));
    MesManager.on(ESceneEvent.GameStart, this, () => this.show(true));
    // The network was away when it was asked for first.
    MesManager.on(ESceneEvent.GameStart, this, () => this.wantedGrove && this.ChangeGrove(this.wantedGrove));
  }

  /** He looks at what he has won as if for the first time. */
  private enjoy(name: string): void {
    if (name !== this.won) return;
    this.won = '';
    if (this.animator?.state === Clip.HandUp) this.animator.restart(Clip.HandUp, SHOWS_OFF);
    popJoy(this.Hand.getWorldPosition(new Vector3()), GlobalD3Environment.Scene3D);
  }

  private cheer(): void {
    if (isFriendStruck()) return;
    this.PlayClip(Clip.Cheer);
    timers.once(PAPER_MS, this, this.popPaper);
  }

  /** Not over a lost level: whatever takes the last villain may take a friend as well, a moment later. */
  private popPaper(): void {
    if (this.owner.visible && !isFriendStruck()) popPaper(GlobalD3Environment.Scene3D);
  }

  private show(on: boolean): void {
    this.owner.visible = on;
  }

  /** Shows a hook in every slot that is open. */
  ChangeHook(name: string): void {
    for (const slot of SLOTS.slice(0, MainDataProxy.instance.data.HookNumber)) {
      const node = this.slotNode(slot);
      const model = node?.children.find((child) => child.name === name);
      if (!node || !model) {
        console.error(...ConsoleEx.packError('切换钩子失败，找不到：', name, ',节点:', `Hook_${slot}`));
        continue;
      }
      for (const other of node.children) setActive(other, other === model);
      MesManager.event(ESceneEvent.ChangeHook, name);
    }
  }

  ChangeClock(name: string): void {
    const model = this.DeepFind(name);
    if (!model) {
      console.error(...ConsoleEx.packError('切换手表失败，找不到：', name));
      return;
    }
    hideBelow(this.clockNode);
    if (model.parent) setActive(model.parent, true);
    model.traverse((part) => setActive(part, true));
    MesManager.event(ESceneEvent.ChangeClock, name);
  }

  /** Puts a glove on when its picture is there. Until then the hand keeps the old one. */
  ChangeGrove(name: string): void {
    this.wantedGrove = name;
    const url = ComResUrl.SkinURL(name);
    ResLoad.Load2D(url, () => {
      const picture = ResLoad.GetRes<Texture>(url, true);
      if (!picture || this.destroyed || this.wantedGrove !== name) return;
      this.wantedGrove = '';
      if (this.glove) wearPicture(this.glove, textureOf(picture));
      MesManager.event(ESceneEvent.ChangeGlove, name);
    });
  }

  PlayClip(clip: Clip): void {
    this.animator?.play(clip);
    if (this.animator?.state !== clip) console.warn(`The hand can't play "${clip}"`);
    timers.clear(this, this.follow);
    if (clip === Clip.Attack && this.isHitObj) timers.once(FOLLOWS_MS, this, this.follow, Clip.AttackIdle);
    if (clip === Clip.Cheer) timers.once(CHEERS_MS, this, this.follow, Clip.Idle);
    if (clip === Clip.Pull) timers.once(FOLLOWS_MS, this, this.follow, Clip.Idle);
  }

  /** The last hook has come home: an arm that is still stretched out comes back, too. */
  Rest(): void {
    if (this.animator?.state === Clip.Attack || this.animator?.state === Clip.AttackIdle) {
      this.PlayClip(Clip.Idle);
    }
  }

  private follow(clip: Clip): void {
    this.animator?.play(clip);
  }

  private slotNode(slot: number): Object3D | undefined {
    return this.slots[slot];
  }

  /** Kept, since a hook that flies hangs at the hand no more. */
  private get slots(): Record<number, Object3D | undefined> {
    this.found ??= Object.fromEntries(SLOTS.map((slot) => [slot, this.DeepFind(`Hook_${slot}`)]));
    return this.found;
  }
  private found: Record<number, Object3D | undefined> | undefined;
}

function hideBelow(node: Object3D | undefined): void {
  for (const child of node?.children ?? []) child.traverse((part) => setActive(part, false));
}
