/*
 * Loads an item's model and hangs it on a stand slot, pitched and scaled by its kind. The caller
 * gets control back through `placed`, which runs only once the model is in the slot. A glove takes
 * a second load for its picture, so `placed` may run before the hand wears it.
 */
import type { Texture } from 'pixi.js';
import type { Object3D } from 'three';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { textureOf } from '../../../../engine/world/textures.ts';
import { turn } from '../../../../engine/world/turns.ts';
import { ComResUrl } from '../../load/ComResUrl.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import type { RandomItemData } from '../../tables/RandomItemData.ts';
import { skinName } from '../../tables/rows.ts';
import { SkinType } from '../../tables/SkinType.ts';
import { wearPicture } from '../hand/wearPicture.ts';

/** How each kind of thing lies on the stand: pitch in degrees, and size. */
const LIES = {
  [SkinType.Clock]: { pitch: 0, size: 1, missing: '加载手表失败' },
  [SkinType.Hook]: { pitch: -90, size: 2, missing: '加载钩子失败' },
  [SkinType.Grove]: { pitch: -90, size: 1, missing: '加载手套失败' },
};

/** Lays a watch, a hook, or a hand in a glove into a slot of the stand; `placed` hears of it. */
export function placeItem(item: RandomItemData, slot: Object3D, placed: (node: Object3D) => void): void {
  const { m_ItemData: row, m_Itemtype: kind } = item;
  const { pitch, size, missing } = LIES[kind];
  // All gloves share the one hand model; for them skinName names the picture that wearGlove loads.
  const url = EssentialResUrls.PrefabURL(kind === SkinType.Grove ? 'StandHand' : skinName(row));
  ResLoad.Load3D(url, () => {
    // The slot can go while the model loads; then nothing is added and `placed` isn't called.
    if (isDestroyed(slot)) return;
    const node = ResLoad.GetRes(url);
    if (!node) {
      console.log(missing, url);
      return;
    }
    turn(node, pitch, 0, 0);
    node.scale.setScalar(size);
    slot.add(node);
    if (kind === SkinType.Grove) wearGlove(node, skinName(row));
    placed(node);
  });
}

function wearGlove(hand: Object3D, name: string): void {
  const url = ComResUrl.SkinURL(name);
  ResLoad.Load2D(url, () => {
    const picture = ResLoad.GetRes<Texture>(url, true);
    const glove = hand.getObjectByName('StandHand_1');
    // The hand, too, may be gone when its picture arrives.
    if (picture && glove && !isDestroyed(hand)) wearPicture(glove, textureOf(picture));
  });
}
