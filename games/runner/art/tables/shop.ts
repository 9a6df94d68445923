const rows = (length: number, icon: (at: number) => string) =>
  Array.from({ length }, (_, at) => ({
    ID: at,
    unlockShopType: '0',
    UseVar: 500,
    unlockShopTypeSub: '2',
    UseVarSub: 3,
    IconUrl: icon(at),
    lockType: 0,
  }));
export const SHOP = {
  skins: rows(43, (at) => `${at + 1}`),
  trails: rows(20, (at) => `trail_${at}`),
  sprays: rows(27, (at) => `spray_${at}`),
};
