/*
 * Turns a garment's number into three shapes. `makeGarment` takes the description from GARMENTS
 * and the measures from ModelData, both at `id - 1`, so the two lists must keep the same order. It
 * drapes the parts twice, once as painted cloth and once plain, and collects linings and trims in
 * a third shape.
 */
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ModelData, textureH } from '../../../tables/ModelData.ts';
import { drape, lining, paintSolids } from '../cloth/drape.ts';
import type { Garment, Part, Table } from '../cloth/Garment.ts';
import { LIFT } from '../cloth/tailor.ts';
import { aLineDress } from './aLineDress.ts';
import { ballDress } from './ballDress.ts';
import { bowBlouse } from './bowBlouse.ts';
import { camisole } from './camisole.ts';
import { coatDress } from './coatDress.ts';
import { flounceBlouse } from './flounceBlouse.ts';
import { mermaidGown } from './mermaidGown.ts';
import { pinafore } from './pinafore.ts';
import { poncho } from './poncho.ts';
import { pufferJacket } from './pufferJacket.ts';
import { silkSheath } from './silkSheath.ts';
import { tieredSundress } from './tieredSundress.ts';

/** The garments by their number in the game, from 1. A new one comes last: players own them by these numbers. */
export const GARMENTS = [
  camisole,
  poncho,
  aLineDress,
  silkSheath,
  pufferJacket,
  bowBlouse,
  ballDress,
  tieredSundress,
  coatDress,
  mermaidGown,
  flounceBlouse,
  pinafore,
] as const satisfies readonly Garment[] & { length: (typeof ModelData)['length'] };

/** The game's numbers in centimetres. */
function tableOf(id: number): Table {
  const { top, heigth, type, uvTop, uvHeigth } = ModelData[id - 1]!;
  // Types other than 0 need twice the rows: uvTop 10 and uvHeigth 100 make 110 rows for type 0,
  // but 220 for the others. Too many stop the build here, before anything is draped.
  const rows = (uvTop + uvHeigth) * (type === 0 ? 1 : 2);
  if (rows > textureH) throw new Error(`Garment ${id} wears ${rows} rows of a picture that has ${textureH}`);
  // The table holds metres, while rings, edges and bones are in centimetres, hence the 100.
  return { top: top * 100, height: heigth * 100, type, uvTop, uvRows: uvHeigth, lift: LIFT };
}

/** The cloth that is painted, the plain sheet that tools feel, and what is sewn on; as worn. */
export function makeGarment(id: number): { cloth: Shape; plain: Shape; trims: Shape } {
  const garment = GARMENTS[id - 1]!;
  const table = tableOf(id);
  const sheet = (isPlain: boolean) => {
    const shape = new Shape();
    for (const part of garment.parts) drape(shape, table, part, isPlain);
    // Noted after draping and before the solids, so that `paintSolids` knows where the solids
    // begin and can leave the draped cloth as it is.
    const [point, index] = [shape.points, shape.indices.length];
    garment.solids?.(shape);
    paintSolids(shape, table, point, index);
    return shape;
  };
  const trims = new Shape();
  for (const part of garment.parts) lining(trims, part);
  // The cast only tells the compiler that there is at least one part; nothing checks it when this
  // runs, and the garments take `body` from the first place.
  garment.trims(trims, garment.parts as [Part, ...Part[]]);
  return { cloth: sheet(false), plain: sheet(true), trims };
}
