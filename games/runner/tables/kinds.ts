/** The three things the shop sells. The names are those of the saved lists. */
export enum UnlockType {
  /** Body skins. */
  StoreIndex = 0,
  /** Hand trails. */
  DanceIndex = 1,
  /** Back sprays. */
  StoreType = 2,
}

/** How an item is earned. */
export enum UnlockShopType {
  Gold = 0,
  level = 1,
  video = 2,
  Invitation = 3,
}
