/** The three things the shop sells. The names are those of the saved lists. */
export enum UnlockType {
  /** Body skins. */
  StoreIndex = 0,
  /** Hand trails. */
  DanceIndex = 1,
  /** Back sprays. */
  StoreType = 2,
}

/**
 * The prizes of the daily challenges, one of each kind for each, begin with these numbers. What is sold for gold comes
 * before and after them.
 */
export const FIRST_PRIZE: Readonly<Record<UnlockType, number>> = {
  [UnlockType.StoreIndex]: 15,
  [UnlockType.DanceIndex]: 8,
  [UnlockType.StoreType]: 15,
};

/** Bodies that a runner can have. Pledged. */
export enum SkinType {
  Man = 1,
  Fat = 2,
  Muscle = 3,
  Thin = 4,
}

/** How an item is earned. */
export enum UnlockShopType {
  Gold = 0,
  level = 1,
  video = 2,
  Invitation = 3,
}
