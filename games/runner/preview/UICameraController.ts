import type { Object3D } from 'three';
import type { Holder } from '../../../engine/flat/Holder.ts';
import { setActive } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import type { World } from '../../../engine/world/World.ts';
import { AnimType, type ClipName } from '../runner/AnimType.ts';
import { wearSpray, wearTrail } from '../runner/outfit.ts';
import { Global } from '../save/Global.ts';
import { tryOut } from '../save/tryOut.ts';
import { UnlockType } from '../tables/kinds.ts';
import { type Pose, Slot } from './Slot.ts';

/** The slots that have a way of their own; others just stand there. */
export const SHOP_SLOT = 0;
export const REWARD_SLOT = 100;
export const TRY_OUT_SLOT = 101;
export const DAILY_BUTTON_SLOT = 102;
const DARK_SLOT = 200;

interface ShopMove {
  name: ClipName;
  scale: number;
}
/** In the shop a runner dances, or shows his back from nearer by. */
const DANCING: ShopMove = { name: 'dance', scale: 1.4 };
const SHOWING_BACK: ShopMove = { name: 'showback', scale: 1.1 };

/** Shows runners live inside the screens, each in a numbered slot. */
export class UICameraController extends Script<Object3D> {
  static instance: UICameraController;

  readonly CameraDic = new Map<number, Slot>();
  /** What the shop's open tab wants to see. */
  private shopMove = DANCING;

  override onAwake(): void {
    UICameraController.instance = this;
  }

  /**
   * Shows a runner in a slot, inside a screen's holder. `type` is the shop's tab when the shop asks,
   * and `skinIndex` the skin that it shows.
   */
  async GetOrInitCamera(
    key: number,
    PlayerName: string,
    holder: Holder,
    type: number,
    skinIndex = Global.SkinIndex,
  ): Promise<void> {
    const world = worldOf(key);
    // The shop switches its worlds off; whoever asks next wants to be seen.
    setActive(world, true);
    let slot = this.CameraDic.get(key);
    if (!slot) {
      slot = new Slot(key, world, holder, poseOf(key, type));
      this.CameraDic.set(key, slot);
    }
    const model = await slot.show(PlayerName, holder);
    if (!model) return;
    if (key === SHOP_SLOT) {
      // He may come late, when the shop's next tab is open already.
      this.showShopMove();
      wearSpray(model, Global.SkinType);
      wearTrail(model, Global.DanceIndex, skinIndex);
    } else if (key === TRY_OUT_SLOT) {
      slot.animator?.play(AnimType.run);
      wearSpray(model, tryOut.SkinType);
      wearTrail(model, tryOut.DanceIndex, tryOut.SkinIndex - 1);
    } else slot.animator?.play(AnimType.Idle);
  }

  /** Sprays a picture on the runner that a slot shows. */
  UpdatePlayerStoreType(_playerName: string, SkinType: number, key: number): void {
    const model = this.CameraDic.get(key)?.model;
    if (model) wearSpray(model, SkinType);
  }

  /** Puts a trail on the runner that a slot shows. */
  updateDanceIndex(DanceIndex: number, key: number, SkinIndex: number): void {
    const model = this.CameraDic.get(key)?.model;
    if (model) wearTrail(model, DanceIndex, SkinIndex);
  }

  /** Lets the runner in the shop dance or show his back. */
  CameraPlayerAni(name: 'dance' | 'showback'): void {
    this.shopMove = name === SHOWING_BACK.name ? SHOWING_BACK : DANCING;
    this.showShopMove();
  }

  /** Switches all previews off; their last pictures stay. */
  CloseCamera(): void {
    for (const slot of this.CameraDic.values()) slot.switch(false);
  }

  /** Pledged. */
  isLoadUiPlayer(): boolean {
    if (!this.CameraDic.has(SHOP_SLOT)) return true;
    return [...this.CameraDic.values()].every(({ model }) => model !== undefined);
  }

  private showShopMove(): void {
    const slot = this.CameraDic.get(SHOP_SLOT);
    slot?.scale(this.shopMove.scale);
    slot?.animator?.play(this.shopMove.name);
  }
}

function worldOf(key: number): World {
  if (key === SHOP_SLOT) return Global.UiScene;
  return key === DARK_SLOT ? Global.UiSubScene1 : Global.UiSubScene;
}

function poseOf(key: number, type: number): Pose {
  if (key === SHOP_SLOT && type !== UnlockType.StoreType) return { z: -0.4, scale: DANCING.scale };
  if (key === SHOP_SLOT) return { z: 0, scale: 1 };
  if (key === TRY_OUT_SLOT) return { z: -0.4, scale: 1.25, showsBack: true };
  return { z: -0.1, scale: 1 };
}
