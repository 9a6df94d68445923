import { type Container, TexturePool } from 'pixi.js';
import { threeRenderer } from '../stage/drawing.ts';
import { stage } from '../stage/stage.ts';
import { screenTimers, timers } from '../time/Timers.ts';
import { screenTweens, tweens } from '../time/Tweens.ts';
import { shownWorlds } from '../world/World.ts';

/** What both renderers have made on the graphics card, and not given back. */
const onCard = { Texture: 0, Buffer: 0, Framebuffer: 0, Renderbuffer: 0, Program: 0, VertexArray: 0 };

for (const kind of Object.keys(onCard) as (keyof typeof onCard)[]) {
  const context = WebGL2RenderingContext.prototype as unknown as Record<string, (thing?: object) => unknown>;
  const [make, end] = [context[`create${kind}`]!, context[`delete${kind}`]!];
  const alive = new WeakSet();
  context[`create${kind}`] = function () {
    const thing = make.call(this) as object;
    alive.add(thing);
    onCard[kind]++;
    return thing;
  };
  context[`delete${kind}`] = function (thing) {
    if (thing && alive.delete(thing)) onCard[kind]--;
    return end.call(this, thing);
  };
}

/**
 * For tests: what the page holds at this moment, by kinds. What is the same after each round of a game and still
 * grows is never given back. Import it before the engine starts.
 */
export function held(): Record<string, number> {
  const { geometries } = threeRenderer().info.memory;
  // Words that grow are drawn in many sizes, and of each an empty picture waits for the next word: chance decides which.
  TexturePool.clear();
  return {
    ...onCard,
    meshes: geometries,
    nodes: countFrom(stage),
    things: shownWorlds().reduce((sum, world) => sum + countFrom(world), 0),
    timers: timers.count + screenTimers.count,
    tweens: tweens.count + screenTweens.count,
  };
}

type Branch = { readonly children: readonly Branch[] };

const countFrom = (node: Container | Branch): number =>
  node.children.reduce((sum: number, child) => sum + countFrom(child), 1);
