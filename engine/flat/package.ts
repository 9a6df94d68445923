import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { guarded } from '../guard.ts';
import { loader } from '../load/loader.ts';
import { stage } from '../stage/stage.ts';
import type { PackageFile } from './description.ts';
import { buildLayout } from './layout.ts';
import { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import { nameSkin } from './skins.ts';

const packages = new Map<string, PackageFile>();

// Read while they load, so that one that arrives damaged is asked for again.
for (const ending of ['.txt', '.bin'])
  loader.kind(ending, (bytes) => JSON.parse(new TextDecoder().decode(bytes)));

/**
 * Makes a UI package known whose files have been loaded: its components in `<path>.txt` (or `.bin`)
 * and its pictures in `<path>_atlas0.png`. False when one of them is missing or damaged.
 */
export function addPackage(path: string): boolean {
  const file = loader.get<PackageFile>(`${path}.txt`) ?? loader.get<PackageFile>(`${path}.bin`);
  const atlas = loader.get<Texture>(`${path}_atlas0.png`);
  if (!file || !atlas) {
    console.warn(`The files of the UI package ${path} are missing`);
    return false;
  }
  const added = guarded(() => {
    usePackage(file, atlas.source);
    return true;
  });
  return added ?? false;
}

/** Makes a UI package known. Its items can then be shown by their names in pictures and slots. */
export function usePackage(file: PackageFile, atlas: TextureSource): void {
  packages.set(file.name, file);
  atlas.resolution = file.density;
  for (const [name, { at, slice }] of Object.entries(file.items)) {
    const [x, y, width, height] = at.map((pixels) => pixels / file.density);
    nameSkin(name, {
      texture: new Texture({ source: atlas, frame: new Rectangle(x, y, width, height) }),
      slice,
    });
  }
}

/** A new instance of a package's component. It throws when there is none. */
export function createPanel(packageName: string, component: string): Panel {
  const components = (name: string) => {
    const layout = packages.get(packageName)?.components[name];
    if (!layout) throw new Error(`The UI package "${packageName}" has no component "${name}"`);
    return layout;
  };
  const panel = buildLayout(components(component), components);
  if (!(panel instanceof Panel))
    throw new Error(`"${component}" is a ${panel.constructor.name}, not a panel`);
  if (!panel.name) panel.name = component;
  return panel;
}

let root: Node2D | undefined;

/** Where the screens of UI packages stand: as large as the stage, at z-order 99. */
export function uiRoot(): Node2D {
  if (!root || root.destroyed) {
    root = new Node2D();
    root.name = 'ui';
    root.zIndex = 99;
    root.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    stage.addChild(root);
  }
  return root;
}
