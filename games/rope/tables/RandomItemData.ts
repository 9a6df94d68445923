import type { SkinRow } from './rows.ts';
import type { SkinType } from './SkinType.ts';

/** Something that the player doesn't own yet. */
export interface RandomItemData {
  m_ItemData: SkinRow;
  m_Itemtype: SkinType;
}
