/** Size of the pictures that garments wear, in pixels. Pledged. */
export const textureW = 512;
export const textureH = 512;

/** Where a garment hangs, and which part of its picture it wears. Some names keep their old spelling. */
export interface ModelInfo {
  id: number;
  /** Height of its upper edge in the world, its width and its height. */
  top: number;
  width: number;
  heigth: number;
  /** 0: one sheet wrapped round the body. 1: a front half, and a back half below it in the picture. */
  type: 0 | 1;
  /** First row of its picture, and how many there are; for a half sheet, in each half. */
  uvTop: number;
  uvHeigth: number;
}

/**
 * The garments, by id - 1. A new one comes last, since players own them by their ids; whoever adds one is asked for its
 * cut (`art/models/garments/index.ts`).
 */
export const ModelData = [
  { id: 1, top: 1.2, width: 0.27, heigth: 0.41, type: 0, uvTop: 70, uvHeigth: 340 },
  { id: 2, top: 1.23, width: 0.95, heigth: 0.43, type: 1, uvTop: 20, uvHeigth: 230 },
  { id: 3, top: 1.23, width: 0.42, heigth: 0.65, type: 0, uvTop: 78, uvHeigth: 320 },
  { id: 4, top: 1.2, width: 0.35, heigth: 0.68, type: 0, uvTop: 48, uvHeigth: 428 },
  { id: 5, top: 1.22, width: 0.48, heigth: 0.45, type: 0, uvTop: 138, uvHeigth: 267 },
  { id: 6, top: 1.19, width: 0.39, heigth: 0.38, type: 0, uvTop: 128, uvHeigth: 264 },
  { id: 7, top: 1.19, width: 0.48, heigth: 0.67, type: 0, uvTop: 106, uvHeigth: 310 },
  { id: 8, top: 1.19, width: 0.47, heigth: 0.67, type: 0, uvTop: 106, uvHeigth: 310 },
  { id: 9, top: 1.21, width: 0.47, heigth: 0.7, type: 0, uvTop: 72, uvHeigth: 375 },
  { id: 10, top: 1.1, width: 0.44, heigth: 0.63, type: 0, uvTop: 144, uvHeigth: 258 },
  { id: 11, top: 1.16, width: 0.39, heigth: 0.46, type: 0, uvTop: 8, uvHeigth: 480 },
  { id: 12, top: 1.2, width: 0.33, heigth: 0.55, type: 0, uvTop: 0, uvHeigth: 500 },
] as const satisfies readonly ModelInfo[];
