import { Color } from 'pixi.js';
import type { Looks } from './description.ts';
import type { Node2D } from './Node2D.ts';

export type LookName = keyof Looks;
export type LookValue = Looks[LookName];

/** Looks that are not simply a field of the node. */
const special: {
  [Name in LookName]?: { get(node: Node2D): unknown; set(node: Node2D, value: never): void };
} = {
  scale: {
    get: (node) => node.scale.x,
    set: (node, scale: number) => node.scale.set(scale),
  },
  scaleX: {
    get: (node) => node.scale.x,
    set: (node, scale: number) => {
      node.scale.x = scale;
    },
  },
  scaleY: {
    get: (node) => node.scale.y,
    set: (node, scale: number) => {
      node.scale.y = scale;
    },
  },
};

/** What `stretch` decides, so that going back to the layout's value means taking that place again. */
const PLACE: ReadonlySet<LookName> = new Set(['x', 'y', 'width', 'height']);

export function lookOf(node: Node2D, name: LookName): LookValue {
  const value = special[name] ? special[name].get(node) : (node as unknown as Record<string, unknown>)[name];
  return value as LookValue;
}

export function setLook(node: Node2D, name: LookName, value: LookValue): void {
  if (special[name]) special[name].set(node, value as never);
  else if (name in node) (node as unknown as Record<string, unknown>)[name] = value;
  else throw new Error(`"${node.name}" (${node.constructor.name}) has no ${name}`);
}

export function setLooks(node: Node2D, looks: Looks): void {
  for (const [name, value] of Object.entries(looks)) setLook(node, name as LookName, value);
}

/** Sets a look back to what the layout says, on a node that may have been stretched since. */
export function resetLook(node: Node2D, name: LookName, value: LookValue): void {
  setLook(node, name, value);
  if (node.stretch && PLACE.has(name)) node.stretch = { ...node.stretch };
}

/** Whether there is something between two values, as between numbers and between colours. */
export function blends(from: LookValue, to: LookValue): boolean {
  return (typeof from === 'number' && typeof to === 'number') || (isColor(from) && isColor(to));
}

export function blend(from: LookValue, to: LookValue, share: number): LookValue {
  if (typeof from === 'number' && typeof to === 'number') return from + (to - from) * share;
  const [start, end] = [from, to].map((color) => new Color(color as string).toArray());
  return new Color(start!.map((part, at) => part + (end![at]! - part) * share)).toHex();
}

function isColor(value: LookValue): value is string {
  return typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value);
}
