import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { SkinType } from '../tables/SkinType.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseLocalDataProxy } from './BaseLocalDataProxy.ts';
import { countWin } from './countWin.ts';
import { DataT } from './DataT.ts';
import { MainData } from './MainData.ts';
import { mendRecord } from './mendRecord.ts';

/** Keeps what the player has reached. It follows what the hand wears and which level is won. */
@InstanceT.DecorateInstance
@DataT.DecorateDataTemplate(MainData)
export class MainDataProxy extends BaseLocalDataProxy<MainData> {
  static readonly instance: MainDataProxy;
  protected readonly _saveName = 'MainDataProxy';

  /** "Magnet" from the video that pays for it until it has flung somebody. It is not kept. */
  TempMagnet = '';
  /** What was bought and not looked at since: the screens lead to it. It is not kept. */
  unseen = '';

  constructor() {
    super();
    MesManager.on(EUIEvent.UnlockSkin, this, this.UnlockSkin);
    MesManager.on(ESceneEvent.ChangeGlove, this, this.ChangeGlove);
    MesManager.on(ESceneEvent.ChangeClock, this, this.ChangeClock);
    MesManager.on(ESceneEvent.ChangeHook, this, this.ChangeHook);
    // Before anybody else hears that the level is won: the win screen names it by the next one's index.
    MesManager.on(ESceneEvent.GameCom, this, this.AddLevelIndex);
    MesManager.on(ESceneEvent.OpenTreasureBox, this, () => {
      this.data.isRoomDue = false;
    });
    MesManager.on(ESceneEvent.ReSetTreasureBox, this, () => {
      this.data.isRoomDue = true;
    });
  }

  protected override _initData(): void {
    mendRecord(this.data);
  }

  /** Adds something to what the player owns. */
  UnlockSkin(name: string, kind: SkinType): void {
    if (kind === SkinType.Grove) this.Push(this.data.GroveList, name);
    else if (kind === SkinType.Hook) this.Push(this.data.HookList, name);
    else if (kind === SkinType.Clock) this.Push(this.data.ClockList, name);
    else console.error(...ConsoleEx.packError('添加皮肤失败', kind, name));
  }

  Push(list: string[] | undefined, name: string): void {
    if (list && !list.includes(name)) list.push(name);
    else console.error(...ConsoleEx.packError('Push fail !!!'));
  }

  ChangeGlove(name: string): void {
    this.data.GroveName = name;
  }

  ChangeClock(name: string): void {
    this.data.ClockName = name;
  }

  ChangeHook(name: string): void {
    this.data.HookModel = name;
  }

  /** Goes on to the next level, and answers its index. */
  AddLevelIndex(): number {
    countWin(this.data);
    MesManager.event(ESceneEvent.GetRandomLevel);
    return this.data.level;
  }

  /** The player has claimed what his last win or chest is worth. */
  claim(coins: number): void {
    this.data.due = 0;
    this.AddMoney(coins);
  }

  /** A price is a negative amount. */
  AddMoney(amount: number): void {
    this.data.money += amount;
  }

  AddKey(count: number): void {
    this.data.keyNum += count;
    MesManager.event(ESceneEvent.AddKey, this.data.keyNum);
  }
}
