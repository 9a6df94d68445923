import type { Layout, PackageFile, PackageItem } from '../../engine/flat/description.ts';
import { packAtlas } from './atlas.ts';
import type { PictureSource } from './pictures.ts';
import type { Made } from './recipe.ts';

export interface PackageSource {
  components: Record<string, Layout>;
  pictures: Record<string, PictureSource>;
  /** Insets of the pictures whose borders keep their size, in design units: top, right, bottom, left. */
  slices?: Record<string, PackageItem['slice']>;
  /** Pixels for one design unit. */
  density: number;
  /** Ending of the description: some games ask for `txt`, some for `bin`. */
  ending?: 'txt' | 'bin';
}

/** The two files of a UI package: `res/pui/Name` gives `res/pui/Name.txt` and `res/pui/Name_atlas0.png`. */
export async function uiPackage(path: string, source: PackageSource): Promise<Made> {
  const { components, pictures, slices = {}, density, ending = 'txt' } = source;
  const unknown = Object.keys(slices).find((name) => !(name in pictures));
  if (unknown) throw new Error(`"${unknown}" has insets, but there is no such picture`);
  const { file, frames } = await packAtlas(pictures, density);
  const items = Object.fromEntries(
    Object.entries(frames).map(([name, at]): [string, PackageItem] => [name, { at, slice: slices[name] }]),
  );
  const name = path.slice(path.lastIndexOf('/') + 1);
  const description: PackageFile = { name, components, density, items };
  return { [`${path}.${ending}`]: JSON.stringify(description), [`${path}_atlas0.png`]: file };
}
