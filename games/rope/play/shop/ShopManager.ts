import { type Object3D, Vector3 } from 'three';
import { endLife, isDestroyed } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import type { SceneNode } from '../../scene/SceneNode.ts';
import { ClockDataProxy } from '../../tables/ClockDataProxy.ts';
import type { ItemData } from '../../tables/ItemData.ts';
import type { RandomItemData } from '../../tables/RandomItemData.ts';
import { skinName } from '../../tables/rows.ts';
import { MathUtils } from '../../tool/MathUtils.ts';
import { SHOP } from '../rules.ts';
import { isOwned, notOwned } from './notOwned.ts';
import { placeItem } from './placeItem.ts';

/** Where the camera looks at the stand from. */
const VIEW = new Vector3(0, 2.2, 37);

/** The stand behind each tenth level, with things that the player doesn't own yet. */
export class ShopManager {
  /** Where things lie in their slots. */
  static readonly VectoryZero = new Vector3();
  private static only: ShopManager | undefined;

  /** A stand belongs to this level. */
  IsLode = false;
  private ScriptOwner: Object3D | null = null;
  /** What `ScriptOwner` belongs to. */
  private group: SceneNode | null = null;
  private ItemParentArray: Object3D[] = [];
  /** What lies on the stand, in the order in which it came. */
  private SceneItemDataArray: ItemData[] = [];

  static GetInstancle(): ShopManager {
    if (!ShopManager.only) {
      ShopManager.only = new ShopManager();
      ShopManager.only.Init();
    }
    return ShopManager.only;
  }

  Init(): void {
    MesManager.on(ESceneEvent.LevelDestroy, this, this.ReMoveShopPlan);
    MesManager.on(ESceneEvent.MoveCamera, this, this.MoveToPoint);
  }

  /** Every watch, glove and hook that the player doesn't own yet. */
  GetNothingnessItemArray(): RandomItemData[] {
    return notOwned();
  }

  /** Pledged. */
  GetSceneItemDataArray(): ItemData[] {
    return this.SceneItemDataArray;
  }

  /** Takes a stand that was just built, and lays things on it. */
  LodeShop(group: SceneNode): void {
    const stand = group.prefabs.Stand_Shop?.[0];
    this.group = group;
    if (!stand) {
      console.log('加载商店失败');
      return;
    }
    if (!stand.parent) {
      console.log('获取商店节点失败');
      return;
    }
    this.ScriptOwner = stand.parent;
    const items = stand.getObjectByName('Item_Plan');
    if (!items) console.log('获取物品父节点失败');
    this.ItemParentArray = [...(items?.children ?? [])];
    for (const slot of this.ItemParentArray) for (const old of [...slot.children]) endLife(old);
    this.SceneItemDataArray = [];
    this.RandomItemToScene();
    this.IsLode = true;
  }

  private RandomItemToScene(): void {
    const pool = notOwned();
    const most = Math.min(this.ItemParentArray.length, ClockDataProxy.instance.dataList.length);
    for (let index = 0; index < most && pool.length > 0; index++) {
      const [item] = pool.splice(MathUtils.RandomInt(0, pool.length), 1);
      const slot = this.ItemParentArray[index]!;
      placeItem(item!, slot, (node) => {
        node.position.copy(ShopManager.VectoryZero);
        const { m_ItemData: row, m_Itemtype } = item!;
        const m_ItemName = skinName(row);
        const sold = { m_ItemObj: node, m_ItemName, m_Itemtype, m_Price: row.price, m_Index: index };
        if (isOwned(m_ItemName)) endLife(node);
        else this.SceneItemDataArray.push(sold);
      });
    }
  }

  /** The level is won: the camera goes to the stand, and its screen opens. */
  private MoveToPoint(): void {
    const { Camera } = GlobalD3Environment;
    const to = Camera.parent?.worldToLocal(VIEW.clone()) ?? VIEW;
    const ms = (Camera.position.distanceTo(to) / SHOP.cameraSpeed) * 1000;
    const stand = this.ScriptOwner;
    tweens.to(Camera.position, { x: to.x, y: to.y, z: to.z }, ms, {
      done: () => {
        if (!stand || isDestroyed(stand)) return;
        this.takeAwayOwned();
        MesManager.event(EUIEvent.ShowUIShop, [this.SceneItemDataArray]);
      },
    });
  }

  private ReMoveShopPlan(): void {
    tweens.stop(GlobalD3Environment.Camera.position);
    this.IsLode = false;
    this.group?.delete();
    this.group = null;
    this.ScriptOwner = null;
  }

  /** What the player got elsewhere since the stand was laid isn't sold to him once more. */
  private takeAwayOwned(): void {
    const isSold = ({ m_ItemName }: ItemData) => !isOwned(m_ItemName);
    for (const item of this.SceneItemDataArray) if (!isSold(item)) endLife(item.m_ItemObj);
    this.SceneItemDataArray = this.SceneItemDataArray.filter(isSold);
  }
}
