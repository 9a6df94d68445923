import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { stage } from '../stage/stage.ts';
import type { Layout } from './description.ts';
import { buildLayout } from './layout.ts';
import { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import { nameSkin, type Slice } from './skins.ts';

/** What lies in `<path>.txt`: the components of a UI package, and where its pictures lie in the atlas. */
export interface PackageFile {
  name: string;
  components: Record<string, Layout>;
  /** Pixels of the atlas for one design unit. */
  density: number;
  items: Record<string, PackageItem>;
}

/** A picture in the atlas, in pixels; the insets of its borders in design units. */
export interface PackageItem {
  at: [x: number, y: number, width: number, height: number];
  slice?: Slice;
}

const packages = new Map<string, PackageFile>();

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
  if (!root) {
    root = new Node2D();
    root.name = 'ui';
    root.zIndex = 99;
    root.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    stage.addChild(root);
  }
  return root;
}
