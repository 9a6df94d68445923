/*
 * Compares the names that are wanted with the tree of a file, and gives a line for each absent
 * one; an empty array means that all are there.
 */
import type { Wanted } from './Names.ts';
import type { Tree } from './tree.ts';

/** Names that code asks for and a file does not have. */
export function missingNames(tree: Tree, wanted: Wanted): string[] {
  const { nodes = [], order = [], clips = [], pictures = [], components = {} } = wanted;
  return [
    ...nodes.filter((path) => !find(tree, path)),
    ...order.flatMap((name, at) =>
      name && tree.children[at]?.name !== name ? [`${name} as child ${at}`] : [],
    ),
    ...(['controllers', 'transitions'] as const).flatMap((kind) =>
      (wanted[kind] ?? [])
        .filter((path) => !hasPart(tree, kind, path))
        .map((path) => `${kind.slice(0, -1)} ${path}`),
    ),
    ...clips.filter((name) => !tree.clips?.includes(name)).map((name) => `clip ${name}`),
    ...pictures.filter((name) => !tree.pictures?.includes(name)).map((name) => `picture ${name}`),
    ...Object.entries(components).flatMap(([name, part]) => {
      const component = tree.components?.[name];
      if (!component) return [`component ${name}`];
      return missingNames(component, part).map((missing) => `${name}: ${missing}`);
    }),
  ];
}

/** The nearest node of the first name, and from there child by child. */
function find(tree: Tree, path: string): Tree | undefined {
  const [first, ...way] = path.split('/');
  const queue = [...tree.children];
  // The queue grows while the loop runs, so nodes come level by level and the nearest one wins.
  // Only that node is followed further: if it lacks the next child, a deeper node of the same name
  // is not tried.
  for (const node of queue) {
    if (node.name === first)
      return way.reduce<Tree | undefined>(
        (parent, name) => parent?.children.find((child) => child.name === name),
        node,
      );
    queue.push(...node.children);
  }
  return undefined;
}

function hasPart(tree: Tree, kind: 'controllers' | 'transitions', path: string): boolean {
  // `gold/page` asks the node `gold` for `page`. Without a slash the cut is -1, so the tree itself
  // is asked for the whole path.
  const cut = path.lastIndexOf('/');
  const owner = cut < 0 ? tree : find(tree, path.slice(0, cut));
  return owner?.[kind]?.includes(path.slice(cut + 1)) ?? false;
}
