import { UnlockShopType } from './kinds.ts';

/** A course: its pieces, where they stand, and how the camera follows. */
export interface LevelData {
  /** Names of the pieces, joined by "_". */
  LevelData: string;
  /** Places "x,y,z" joined by "_": one for each piece, then the finish. */
  PosString: string;
  /** One number for each piece, joined by "_". */
  CameraSpeed?: string;
  /** The rivals' tuning, such as "AI1". */
  AiDataId: string;
}

/** Leads from a piece's name in a course to the model that is placed. */
export interface RoadData {
  RoadID: string;
  RoadRes: string;
}

/** Rivals of a course. */
export interface AIData {
  ID: string;
  /** How strong they are, from 1. */
  Level: number;
}

export interface NameData {
  name: string;
}

/** An item of the shop. Its place in the table is its number everywhere. */
export interface ShopData {
  unlockShopType: UnlockShopType;
  unlockShopTypeSub: UnlockShopType;
  /** Price in gold, or the level that is asked for. */
  UseVar: number;
  /** How many videos unlock it. */
  UseVarSub: number;
  /** A runner's model number, or the name of the item's picture. */
  IconUrl: string;
  /** What the shop offers while it is locked: 0 gold and video, 1 the daily challenge and video, 2 nothing. */
  lockType: number;
}

type Row = Record<string, unknown>;

/** The tables name the kinds by text; whatever else stands there means gold. */
function unlockKind(text: unknown): UnlockShopType {
  const kinds: Record<string, UnlockShopType> = {
    '1': UnlockShopType.level,
    '2': UnlockShopType.video,
    '3': UnlockShopType.Invitation,
  };
  return typeof text === 'string' ? (kinds[text] ?? UnlockShopType.Gold) : UnlockShopType.Gold;
}

export function shopRow(row: Row): ShopData {
  return {
    unlockShopType: unlockKind(row.unlockShopType),
    unlockShopTypeSub: unlockKind(row.unlockShopTypeSub),
    UseVar: Number(row.UseVar),
    UseVarSub: Number(row.UseVarSub),
    IconUrl: String(row.IconUrl),
    lockType: Number(row.lockType),
  };
}
