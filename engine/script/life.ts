import { Container, ViewContainer } from 'pixi.js';
import { endOwner } from '../ended.ts';
import { guarded } from '../guard.ts';
import { clock } from '../time/Clock.ts';
import { screenTimers, timers } from '../time/Timers.ts';
import { screenTweens, tweens } from '../time/Tweens.ts';
import type { SceneNode, Script } from './Script.ts';

/** What the script system knows of a node. Nodes without scripts need none. */
interface Life {
  /** Switched on by the game; not the same as being visible. */
  active: boolean;
  destroyed: boolean;
  /** Its coming and going is listened to. */
  watched: boolean;
  scripts: Script[];
}

/** Where a script stands in its life, from attached to running. */
interface Stand {
  order: number;
  awake: boolean;
  running: boolean;
  started: boolean;
}

const lives = new WeakMap<SceneNode, Life>();
const stands = new WeakMap<Script, Stand>();
const roots = new WeakSet<SceneNode>();
const farewells: ((node: SceneNode) => void)[] = [];
let attached = 0;

/** Scripts that are updated, in the order in which they were attached. */
const running: Script[] = [];

function lifeOf(node: SceneNode): Life {
  let life = lives.get(node);
  if (!life) {
    life = { active: true, destroyed: false, watched: false, scripts: [] };
    lives.set(node, life);
  }
  return life;
}

/** Hears of every node that ends, when its scripts have ended: it may give back what the node held. */
export function onNodeEnd(farewell: (node: SceneNode) => void): void {
  farewells.push(farewell);
}

/** Makes a node the top of a living tree: the stage, or a 3D scene while it is shown. */
export function setRoot(node: SceneNode, on: boolean): void {
  if (on === roots.has(node)) return;
  if (on) {
    roots.add(node);
    if (isActive(node)) enter(node);
  } else {
    roots.delete(node);
    leave(node);
  }
}

/** Whether the node itself is switched on, whatever is above it. */
export function isActive(node: SceneNode): boolean {
  return lives.get(node)?.active ?? true;
}

/** Switches a node on or off with all below it: scripts sleep and wake, and it is drawn or not. */
export function setActive(node: SceneNode, on: boolean): void {
  const life = lifeOf(node);
  if (life.active === on || life.destroyed) return;
  life.active = on;
  if (node instanceof Container) node.renderable = on;
  else node.visible = on;
  if (!on) leave(node);
  else if (isLive(node)) enter(node);
}

/** True when the node and everything above it is active, up to the stage. */
export function isLive(node: SceneNode): boolean {
  for (let at: SceneNode | null = node; at; at = at.parent) {
    const life = lives.get(at);
    if (life && (!life.active || life.destroyed)) return false;
    if (roots.has(at)) return true;
  }
  return false;
}

/** Whether the node has ended. Late answers may ask before they change it. */
export function isDestroyed(node: SceneNode): boolean {
  return lives.get(node)?.destroyed ?? false;
}

/**
 * Attaches a script. `fields` are set before its first callback; if the node is live, `onAwake` and
 * `onEnable` run inside this call.
 */
export function addScript<Kind extends Script>(
  node: Kind['owner'],
  kind: new () => Kind,
  fields: Partial<Kind> = {},
): Kind {
  const script = new kind();
  adopt(node, script, fields);
  return script;
}

function adopt(node: SceneNode, script: Script, fields: object): void {
  script.owner = node;
  Object.assign(script, fields);
  stands.set(script, { order: attached++, awake: false, running: false, started: false });
  const life = lifeOf(node);
  if (life.destroyed) {
    script.destroyed = true;
    return;
  }
  life.scripts.push(script);
  watch(node);
  if (isLive(node)) start(script);
}

/** The first script of that class on the node, or of a class made from it. */
export function getScript<Kind extends Script>(
  node: SceneNode,
  kind: abstract new () => Kind,
): Kind | undefined {
  return getScripts(node, kind)[0];
}

/** All scripts of that class on the node, in the order in which they were attached. */
export function getScripts<Kind extends Script>(node: SceneNode, kind: abstract new () => Kind): Kind[] {
  const scripts: object[] = lives.get(node)?.scripts ?? [];
  return scripts.filter((script): script is Kind => script instanceof kind);
}

/** Takes a script off its node and ends it. */
export function removeScript(script: Script): void {
  if (script.destroyed) return;
  const scripts = lives.get(script.owner)?.scripts;
  if (scripts) scripts.splice(scripts.indexOf(script), 1);
  end(script);
}

/** Runs when a script's own switch was turned. */
export function switchScript(script: Script): void {
  if (script.enabled && isLive(script.owner)) start(script);
  else stop(script);
}

/** Copies the scripts of a copied tree. `twins` leads from each node to its copy. */
export function copyScripts(twins: ReadonlyMap<SceneNode, SceneNode>): void {
  const twin = <Node extends SceneNode>(node: Node): Node => (twins.get(node) as Node | undefined) ?? node;
  for (const [source, copy] of twins) {
    const life = lives.get(source);
    if (!life) continue;
    if (!life.active) setActive(copy, false);
    for (const script of life.scripts) {
      const fresh = new (script.constructor as new () => Script)();
      fresh.copyFrom(script, twin);
      adopt(copy, fresh, script.enabled ? {} : { enabled: false });
    }
  }
}

/**
 * Destroys a node and all below it at once: scripts, timers, tweens. The node leaves its parent, and
 * later calls on it do no harm.
 */
export function endLife(node: SceneNode): void {
  if (isDestroyed(node)) return;
  leave(node);
  node.removeFromParent();
  finish(node);
}

function finish(node: SceneNode): void {
  const life = lifeOf(node);
  if (life.destroyed) return;
  life.destroyed = true;
  for (const script of life.scripts.splice(0)) end(script);
  for (const owner of [node, node.position, node.scale, node.rotation]) {
    if (typeof owner === 'object') forgetOwner(owner);
  }
  if (node instanceof Container) {
    if (node instanceof ViewContainer) node.unload();
    node.destroyed = true;
    node.removeAllListeners();
  }
  for (const farewell of farewells) farewell(node);
  for (const child of [...node.children]) finish(child as SceneNode);
}

function end(script: Script): void {
  stop(script);
  // Its last words may have been to destroy itself.
  if (script.destroyed) return;
  script.destroyed = true;
  if (stands.get(script)?.awake) guarded(() => script.onDestroy());
  forgetOwner(script);
}

/** Ends all timers and tweens of something that has ended. */
export function forgetOwner(owner: object): void {
  endOwner(owner);
  timers.clearAll(owner);
  screenTimers.clearAll(owner);
  tweens.stop(owner);
  screenTweens.stop(owner);
}

/**
 * Listens to a node's coming and going, and to that of everything above it, so that scripts wake in
 * whatever way their tree gets onto the stage.
 */
function watch(node: SceneNode): void {
  for (let at: SceneNode | null = node; at; at = at.parent) {
    const life = lifeOf(at);
    if (life.watched) return;
    life.watched = true;
    const watched = at;
    const came = () => {
      if (watched.parent) watch(watched.parent);
      if (isLive(watched)) enter(watched);
    };
    const went = () => leave(watched);
    if (at instanceof Container) at.on('added', came).on('removed', went);
    else {
      at.addEventListener('added', came);
      at.addEventListener('removed', went);
    }
  }
}

/** The node has become live: wakes its scripts, then its children's. */
function enter(node: SceneNode): void {
  for (const script of [...(lives.get(node)?.scripts ?? [])]) {
    // An earlier script's awakening may have switched the node off.
    if (!isLive(node)) return;
    start(script);
  }
  for (const child of [...node.children]) {
    if (child.parent === node && isActive(child as SceneNode) && isLive(node)) enter(child as SceneNode);
  }
}

function leave(node: SceneNode): void {
  for (const script of [...(lives.get(node)?.scripts ?? [])]) stop(script);
  for (const child of [...node.children]) leave(child as SceneNode);
}

function start(script: Script): void {
  const stand = stands.get(script);
  if (!stand || stand.running || !script.enabled || script.destroyed) return;
  stand.running = true;
  if (!stand.awake) {
    stand.awake = true;
    guarded(() => script.onAwake());
  }
  // Its own awakening may have switched it off again, or moved its node, which has enabled it already.
  if (!stand.running || running.includes(script)) return;
  insert(script, stand.order);
  guarded(() => script.onEnable());
}

function stop(script: Script): void {
  const stand = stands.get(script);
  if (!stand?.running) return;
  stand.running = false;
  const at = running.indexOf(script);
  if (at < 0) return;
  running.splice(at, 1);
  guarded(() => script.onDisable());
}

function insert(script: Script, order: number): void {
  let at = running.length;
  while (at > 0 && stands.get(running[at - 1]!)!.order > order) at--;
  running.splice(at, 0, script);
}

clock.every('scripts', () => {
  for (const script of [...running]) {
    const stand = stands.get(script)!;
    // In a pause the world stands still, while screens go on.
    if (!stand.running || (clock.paused && !(script.owner instanceof Container))) continue;
    if (!stand.started) {
      stand.started = true;
      guarded(() => script.onStart());
      if (!stand.running) continue;
    }
    if (script.onUpdate) guarded(() => script.onUpdate?.());
  }
});
