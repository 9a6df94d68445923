import type { Object3D } from 'three';
import type { SkinType } from './SkinType.ts';

/** Something on the shop stand. */
export interface ItemData {
  m_ItemObj: Object3D;
  /** What buying it unlocks: a watch's or hook's model, a glove's picture. */
  m_ItemName: string;
  m_Itemtype: SkinType;
  m_Price: number;
  /** The place on the stand, from 0; the screen's button of the same number sells it. */
  m_Index: number;
}
