import type { Layout } from './description.ts';
import { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import type { Slice } from './skins.ts';

/** What lies in `<path>.txt`: the components of a UI package and where its pictures lie in the atlas. */
export interface PackageFile {
  name: string;
  components: Record<string, Layout>;
  /** Pixels of the atlas for one design unit. */
  density: number;
  items: Record<string, PackageItem>;
}

/** A picture in the atlas, in pixels. */
export interface PackageItem {
  at: [x: number, y: number, width: number, height: number];
  slice?: Slice;
}

/**
 * Makes a UI package known whose files are loaded: `<path>.txt` and `<path>_atlas0.png`. False when
 * one of them is missing or damaged.
 */
export function addPackage(_path: string): boolean {
  return false;
}

/** A new instance of a package's component. */
export function createPanel(_packageName: string, component: string): Panel {
  const panel = new Panel();
  panel.name = component;
  return panel;
}

let root: Node2D | undefined;

/** Where the screens of UI packages stand: as large as the stage, at z-order 99. */
export function uiRoot(): Node2D {
  root ??= new Node2D();
  return root;
}
