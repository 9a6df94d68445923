import type { Layout } from '../../../engine/flat/description.ts';
import type { Game } from '../../../shell/look/games.ts';
import { type LooseAtlas, looseAtlases } from '../atlas.ts';
import type { PictureSource } from '../pictures.ts';
import type { Made, Recipe } from '../recipe.ts';
import { dressLayout, kitFor } from './colours.ts';
import { drawings } from './pictures.ts';

/** What the screens of a game are made of. */
export interface ScreenArt {
  game: Game;
  /** The screens by the names of their files. */
  layouts: Record<string, Layout>;
  /** The file of a screen, as the game opens it; its name and `.json` if nothing else is said. */
  fileOf?(name: string): string;
  /** Folder of the game's own drawings. */
  svg?: string;
  /** More drawings by their names, made by code. */
  drawn?: Record<string, PictureSource>;
  /** Folder of the pictures. Those that the game's code asks for have fixed names there. */
  folder?: string;
  fixed?: Record<string, string>;
  /**
   * Atlases by their files, with the screens whose pictures they hold. A picture lies in the first one that shows
   * it; what no screen shows, only code, lies in the one for `null`.
   */
  atlases: Record<string, (string | null)[]>;
}

/** Pixels of an atlas for one unit of the design. */
const DENSITY = 1.5;

/** Fields of a layout that name a picture. */
const PICTURES = new Set(['skin', 'url', 'down', 'off', 'selected']);

const isDrawing = (field: string, value: unknown): value is string =>
  PICTURES.has(field) && typeof value === 'string' && value !== '' && !value.includes('/');

/** The drawings that a layout shows. */
function drawingsIn(layout: Layout): Set<string> {
  const found = new Set<string>();
  JSON.stringify(layout, (field, value) => {
    if (isDrawing(field, value)) found.add(value);
    return value;
  });
  return found;
}

/** Writes the screens of a game as files, and their pictures as atlases. Layouts name pictures by their drawings. */
export function screenRecipes(art: ScreenArt): Recipe[] {
  const { game, layouts, folder = '', fixed = {}, fileOf = (name) => `${name}.json` } = art;
  const nameOf = (drawing: string) => `${fixed[drawing] ?? `kit/${drawing}`}.png`;
  const written = (layout: Layout) =>
    JSON.stringify(dressLayout(layout, game), (field, value) =>
      isDrawing(field, value) ? folder + nameOf(value) : value,
    );
  return [
    {
      name: 'pictures',
      from: ['.', '/tools/art/kit/svg'],
      make: () => makePictures(art, nameOf),
    },
    {
      name: 'layouts',
      from: [],
      make: () =>
        Object.fromEntries(Object.entries(layouts).map(([name, layout]) => [fileOf(name), written(layout)])),
    },
  ];
}

function makePictures(art: ScreenArt, nameOf: (drawing: string) => string): Promise<Made> {
  const { game, layouts, folder = '', fixed = {}, svg, drawn, atlases } = art;
  const known: Record<string, PictureSource> = { ...kitFor(game), ...(svg && drawings(svg)), ...drawn };
  const taken = new Set<string>();
  const made: Record<string, LooseAtlas> = {};
  for (const [file, screens] of Object.entries(atlases)) {
    const shown = screens.flatMap((name) =>
      name === null ? Object.keys(fixed) : [...drawingsIn(layouts[name]!)],
    );
    const own = [...new Set(shown)].filter((drawing) => !taken.has(drawing)).sort();
    if (own.length === 0) continue;
    const pictures = own.map((drawing) => {
      taken.add(drawing);
      const source = known[drawing];
      if (!source) throw new Error(`The screens show "${drawing}", which nobody has drawn`);
      return [nameOf(drawing), source];
    });
    made[file] = { prefix: folder, density: DENSITY, pictures: Object.fromEntries(pictures) };
  }
  return looseAtlases(made);
}
