import type { Object3D } from 'three';
import { endLife } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import type { SceneNode } from '../../scene/SceneNode.ts';
import { CHEST_COINS } from '../../tables/pay.ts';
import { ArrayUtils } from '../../tool/ArrayUtils.ts';
import { CHEST_MS } from '../rules.ts';

/** Deals the coins of the treasure room: the first chest is free, the others cost a video each. */
export class TreasureBoxManager {
  private static only: TreasureBoxManager | undefined;

  /** Chests may be opened now. */
  IsBoXClick = true;
  private ScriptOwner: Object3D | null = null;
  /** A chest was opened, and its coins aren't paid yet. */
  private IsOpen = false;
  private BoxOpenCount = 0;
  private moneyArr = [...CHEST_COINS];

  static GetInstancle(): TreasureBoxManager {
    if (!TreasureBoxManager.only) {
      TreasureBoxManager.only = new TreasureBoxManager();
      TreasureBoxManager.only.Init();
    }
    return TreasureBoxManager.only;
  }

  Init(): void {
    MesManager.on(ESceneEvent.OpenTreasureBox, this, this.OpenBox);
    MesManager.on(ESceneEvent.ReSetTreasureBox, this, this.ReSetOpen);
    MesManager.on(ESceneEvent.LevelDestroy, this, this.ReMoveBoxPlan);
    this.ReSetOpen();
  }

  /** What the next chest holds. */
  get next(): number {
    return this.moneyArr[this.BoxOpenCount] ?? 0;
  }

  /** Takes a treasure room that was just built. */
  LodeBox({ prefabs }: SceneNode): void {
    const chest = prefabs.TreasureBox?.[0];
    if (!chest) {
      console.log('获取宝箱失败');
      // A room without chests has no way out of its own.
      MesManager.event(ESceneEvent.GameStart);
      return;
    }
    if (!chest.parent) {
      console.log('获取宝箱父节点失败');
      return;
    }
    this.ScriptOwner = chest.parent;
    this.BoxOpenCount = 0;
    this.ReSetOpen();
    this.moneyArr = this.getRandomPermutation();
  }

  /** What the chests hold, in any order. */
  private getRandomPermutation(): number[] {
    return ArrayUtils.upsetArray([...CHEST_COINS]);
  }

  private OpenBox(): void {
    if (this.IsOpen) return;
    this.IsOpen = true;
    this.IsBoXClick = false;
    // Whoever leaves before he has taken them has them when he comes back.
    MainDataProxy.instance.data.due = this.next;
    timers.once(CHEST_MS, this, this.SendEventUI);
    console.log('开启宝箱');
  }

  private SendEventUI(): void {
    this.BoxOpenCount++;
    const isAnotherLeft = this.BoxOpenCount < this.moneyArr.length;
    MesManager.event(EUIEvent.ShowUIBox, [this.moneyArr[this.BoxOpenCount - 1]!, isAnotherLeft]);
    console.log('发送了UI事件');
  }

  private ReSetOpen(): void {
    this.IsOpen = false;
    this.IsBoXClick = true;
  }

  private ReMoveBoxPlan(): void {
    timers.clearAll(this);
    if (this.ScriptOwner) endLife(this.ScriptOwner);
    this.ScriptOwner = null;
  }
}
