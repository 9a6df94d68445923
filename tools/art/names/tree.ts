/*
 * Turns a made file into nested names, whatever its format. The path settles the reader for scenes
 * and the atlas list; for other JSON, the key `items` does. Layouts are walked recursively, and
 * each use of a component is replaced by that component's whole tree, so that callers find inner
 * names without looking anything up. Scripts and changes are filled in for layouts only, as lists
 * that may be empty.
 */
import type { Layout, PackageFile, PanelLayout } from '../../../engine/flat/description.ts';
import type { Atlases } from '../../../engine/load/atlases.ts';

/** A made file as code sees it: names within names. */
export interface Tree {
  name: string;
  children: Tree[];
  controllers?: string[];
  transitions?: string[];
  clips?: string[];
  pictures?: string[];
  components?: Record<string, Tree>;
  /** Keys of the scripts that run it. */
  scripts?: string[];
  /** Ways to the parts that it moves and switches itself. */
  changes?: string[];
}

/** Reads a layout, a UI package or a 3D file. */
export function readTree(path: string, content: Buffer): Tree {
  // These files are binary, so they must branch off before the JSON is parsed.
  if (/\.l[hs]$/.test(path)) return readScene(content);
  const file = JSON.parse(content.toString()) as Layout | PackageFile | Atlases;
  if (path === 'fileconfig.json') return { name: '', children: [], pictures: loosePictures(file as Atlases) };
  if (!('items' in file)) return layoutTree(file as Layout, (file as PanelLayout).components);
  const { components } = file as PackageFile;
  const trees = Object.entries(components).map(([name, layout]) => [name, layoutTree(layout, components)]);
  const pictures = Object.keys((file as PackageFile).items);
  return { name: '', children: [], pictures, components: Object.fromEntries(trees) };
}

const loosePictures = (atlases: Atlases) =>
  Object.values(atlases).flatMap(({ prefix, names }) => names.map((name) => prefix + name));

function layoutTree(layout: Layout, components: Record<string, Layout> = {}): Tree {
  // Expands the component anew at each use. Components must not contain themselves, even through
  // others, or the recursion never ends.
  const partOf = (name: string) => {
    const component = components[name];
    if (!component) throw new Error(`"${layout.name}" is to be a "${name}", which is no component`);
    return layoutTree(component, components);
  };
  const children = (layout.children ?? []).map((child) => layoutTree(child, components));
  const scripts = (layout.scripts ?? []).map(({ is }) => is);
  // What the use adds comes after what the component has: children [a] and a use with [b] give [a,
  // b]. Controllers and transitions stay the component's.
  if (layout.is === 'use') {
    const used = partOf(layout.component);
    return {
      ...used,
      name: layout.name ?? used.name,
      children: [...used.children, ...children],
      scripts: [...used.scripts!, ...scripts],
      changes: [...used.changes!, ...Object.keys(layout.set ?? {})],
    };
  }
  // A list counts its item's tree as one last child. Changes may name the same part twice.
  const { controllers = [], transitions = [] } = layout as PanelLayout;
  return {
    name: layout.name ?? '',
    children: layout.is === 'list' && layout.item ? [...children, partOf(layout.item)] : children,
    controllers: controllers.map(({ name }) => name),
    transitions: transitions.map(({ name }) => name),
    scripts,
    changes: [
      ...controllers.flatMap(({ pages }) => pages.flatMap(Object.keys)),
      ...transitions.flatMap(({ steps }) => steps.flatMap(({ on }) => on ?? [])),
    ],
  };
}

interface Gltf {
  scenes: { nodes: number[] }[];
  nodes: { name?: string; children?: number[] }[];
  animations?: { name?: string }[];
}

/** A glTF binary begins with its description: 12 bytes, the length, 4 bytes, the text. */
function readScene(content: Buffer): Tree {
  // The length counts bytes, so the text is cut from the buffer, from byte 12 + 4 + 4 = 20 on.
  const length = content.readUInt32LE(12);
  const { scenes, nodes, animations } = JSON.parse(content.toString('utf8', 20, 20 + length)) as Gltf;
  // Nodes lie in one flat list and name their children by index.
  const tree = (at: number): Tree => ({
    name: nodes[at]!.name ?? '',
    children: (nodes[at]!.children ?? []).map(tree),
  });
  return { name: '', children: scenes[0]!.nodes.map(tree), clips: animations?.map(({ name = '' }) => name) };
}
