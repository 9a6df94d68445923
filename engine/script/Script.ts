import type { Container } from 'pixi.js';
import type { Object3D } from 'three';
import { isLive, removeScript, switchScript } from './life.ts';

/** A node of the 3D world or of a screen. Scripts live on both. */
export type SceneNode = Object3D | Container;

/**
 * A component: behaviour that is attached to a node. The callbacks come in this order: `onAwake` once, at the
 * moment when the node is first active on the stage; `onEnable`; `onStart` before the first update;
 * `onUpdate` every tick; `onDisable` whenever the node is switched off or leaves; `onDestroy`.
 */
export class Script<Owner extends SceneNode = SceneNode> {
  /** The node that this script is attached to. */
  declare owner: Owner;
  destroyed = false;

  private switchedOn = true;

  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(on: boolean) {
    if (on === this.switchedOn || this.destroyed) return;
    this.switchedOn = on;
    switchScript(this);
  }

  /** True while the script is switched on and its node is active on the stage. */
  get live(): boolean {
    return this.switchedOn && !this.destroyed && isLive(this.owner);
  }

  /** Takes the script off its node. */
  destroy(): void {
    removeScript(this);
  }

  onAwake(): void {}
  onEnable(): void {}
  onStart(): void {}
  /** Scripts without one cost nothing each tick. */
  onUpdate?(): void;
  onDisable(): void {}
  onDestroy(): void {}

  /**
   * Fills this script from the one it is a copy of. `twin` answers with the copy of a node that was
   * copied along, and with the node itself otherwise. Scripts that hold something of their own
   * (a body, a sound) override it.
   */
  copyFrom(source: this, twin: <Node extends SceneNode>(node: Node) => Node): void {
    copyFields(source, this, twin);
  }
}

/** What a script has for itself and a copy must not share. */
const OWN_STATE = new Set(['owner', 'destroyed', 'switchedOn']);

type Twin = <Node extends SceneNode>(node: Node) => Node;

function copyFields<Target extends object>(source: Target, target: Target, twin: Twin): void {
  for (const [field, value] of Object.entries(source)) {
    if (!OWN_STATE.has(field)) (target as Record<string, unknown>)[field] = copyValue(value, twin);
  }
}

/** Collections, plain records and vectors are copied; a node becomes its twin; everything else is shared. */
function copyValue(value: unknown, twin: Twin): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((item) => copyValue(item, twin));
  if (value instanceof Set) return new Set([...value].map((item) => copyValue(item, twin)));
  if (value instanceof Map)
    return new Map([...value].map(([key, item]) => [copyValue(key, twin), copyValue(item, twin)]));
  if ('children' in value && 'parent' in value) return twin(value as SceneNode);
  if (Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, copyValue(item, twin)]));
  }
  // Vectors, colours and turns can be compared; materials and geometries, which stay shared, cannot.
  if ('equals' in value && 'clone' in value) return (value as { clone(): unknown }).clone();
  return value;
}
