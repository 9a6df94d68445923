import { attachScripts, type ScriptNote } from '../script/attach.ts';
import { Bar } from './Bar.ts';
import { Button } from './Button.ts';
import type { Layout, UseLayout } from './description.ts';
import { Field } from './Field.ts';
import { Frames } from './Frames.ts';
import { Holder } from './Holder.ts';
import { Label, TEXT_LOOKS } from './Label.ts';
import { List } from './List.ts';
import { setLooks } from './looks.ts';
import { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import { Picture } from './Picture.ts';
import { Scroller } from './Scroller.ts';
import { Shape } from './Shape.ts';
import { Slot } from './Slot.ts';

export type * from './description.ts';

/** Answers with the component of that name, from the package that a layout belongs to. */
export type Components = (name: string) => Layout;

const KINDS = {
  node: Node2D,
  picture: Picture,
  frames: Frames,
  label: Label,
  shape: Shape,
  holder: Holder,
  slot: Slot,
  field: Field,
  scroller: Scroller,
  list: List,
  panel: Panel,
  button: Button,
  bar: Bar,
};

/** What a layout says that is not simply a field of its node. */
const NO_FIELDS = new Set([
  'is',
  'children',
  'scripts',
  'controllers',
  'transitions',
  'component',
  'components',
  'set',
  'scale',
  'pivot',
  'origin',
]);

/** Looks of texts are set all at once: each change means to measure again. */
const LABEL_DONE = new Set([...NO_FIELDS, ...TEXT_LOOKS, 'text']);

/** Makes an instance of a layout, with its scripts. They wake when it comes onto the stage. */
export function buildLayout(layout: Layout, components: Components = componentsOf(layout)): Node2D {
  const scripted: [Node2D, ScriptNote[]][] = [];
  const top = build(layout, components, scripted);
  for (const [node, notes] of scripted) attachScripts(node, notes, (path) => top.at(path) ?? top.find(path));
  return top;
}

function build(layout: Layout, components: Components, scripted: [Node2D, ScriptNote[]][]): Node2D {
  const node = make(layout, components);
  if (node instanceof List) node.make = (name) => buildLayout(components(name), components) as Panel;
  const home = node instanceof Scroller ? node.content : node;
  for (const child of layout.children ?? []) home.addChild(build(child, components, scripted));
  dress(node, layout);
  if (node instanceof Panel && layout.is !== 'use') node.furnish(layout as Parameters<Panel['furnish']>[0]);
  if (node instanceof Scroller) node.measure();
  if (layout.scripts) scripted.push([node, layout.scripts]);
  return node;
}

function make(layout: Layout, components: Components): Node2D {
  if (layout.is === 'use') return reuse(layout, components);
  return layout.is === 'label' ? new Label(layout.text, pick(layout, TEXT_LOOKS)) : new KINDS[layout.is]();
}

function reuse({ component, set = {} }: UseLayout, components: Components): Node2D {
  const node = buildLayout(components(component), components);
  for (const [path, looks] of Object.entries(set)) {
    const child = node.at(path);
    if (!child) throw new Error(`"${component}" has no "${path}"`);
    setLooks(child, looks);
  }
  return node;
}

function dress(node: Node2D, layout: Layout): void {
  const done = layout.is === 'label' ? LABEL_DONE : NO_FIELDS;
  if (layout.width !== undefined && layout.height !== undefined) node.resize(layout.width, layout.height);
  for (const [name, value] of Object.entries(layout)) {
    if (value !== undefined && !done.has(name)) Object.assign(node, { [name]: value });
  }
  const { scale, pivot, origin } = layout;
  if (typeof scale === 'number') node.scale.set(scale);
  else if (scale) node.scale.set(...scale);
  if (pivot === 'middle') node.middle = 'pivot';
  else if (pivot) node.pivot.set(...pivot);
  if (origin === 'middle') node.middle = 'origin';
  else if (origin) node.origin.set(...origin);
}

/** What a file brings of its own, for layouts that belong to no UI package. */
function componentsOf(layout: Layout): Components {
  return (name) => {
    const own = 'components' in layout && layout.components?.[name];
    if (own) return own;
    throw new Error(`"${name}" is a component, but this layout belongs to no UI package`);
  };
}

function pick<Thing extends object, Name extends keyof Thing>(
  thing: Thing,
  names: readonly Name[],
): Partial<Pick<Thing, Name>> {
  return Object.fromEntries(
    names.filter((name) => thing[name] !== undefined).map((name) => [name, thing[name]]),
  ) as Partial<Pick<Thing, Name>>;
}
