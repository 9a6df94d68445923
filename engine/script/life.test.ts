/*
 * Checks how scripts live and end by letting them write each callback into one shared diary, which
 * is then compared with the expected order. The lifecycle cases run twice from one table, with 2D
 * nodes below the stage and 3D nodes below a group that is made a root here. Nothing ticks by
 * itself: `clock.step` drives the updates, while waking, sleeping and ending happen inside the
 * calls that cause them. Stage, world, clock and the list of running scripts outlive a single
 * test, so whatever a test brings to life it also ends, or its entries would turn up in the next
 * diary.
 */
import { Group, Object3D, Vector3 } from 'three';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Dispatcher } from '../Dispatcher.ts';
import { Node2D } from '../flat/Node2D.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/Clock.ts';
import { timers } from '../time/Timers.ts';
import { tweens } from '../time/Tweens.ts';
import { addScript, copyScripts, endLife, getScript, isLive, setActive, setRoot } from './life.ts';
import { type SceneNode, Script } from './Script.ts';

let diary: string[] = [];
/**
 * Empties the diary as it reads, so each expectation covers only what happened since the last
 * read.
 */
const read = () => diary.splice(0).join(' ');

class Diary extends Script {
  word = '';
  override onAwake(): void {
    diary.push(`${this.word}awake`);
  }
  override onEnable(): void {
    diary.push(`${this.word}enable`);
  }
  override onStart(): void {
    diary.push(`${this.word}start`);
  }
  override onUpdate(): void {
    diary.push(`${this.word}update`);
  }
  override onDisable(): void {
    diary.push(`${this.word}disable`);
  }
  override onDestroy(): void {
    diary.push(`${this.word}destroy`);
  }
}

const world = new Group();
// Without a root above them `isLive` answers false for the 3D nodes, and none of their scripts
// would wake.
setRoot(world, true);

beforeEach(() => {
  diary = [];
});

/** The same life on the stage and in the 3D world. */
const places: [string, () => SceneNode, (parent: SceneNode | null, child: SceneNode) => void][] = [
  [
    'on the stage',
    () => new Node2D(),
    (parent, child) => ((parent ?? stage) as Node2D).addChild(child as Node2D),
  ],
  [
    'in the 3D world',
    () => new Object3D(),
    (parent, child) => ((parent ?? world) as Object3D).add(child as Object3D),
  ],
];

describe.each(places)('a script %s', (_, make, add) => {
  it('is called in the promised order through add, deactivate, pool and destroy', () => {
    const [holder, node] = [make(), make()];
    add(holder, node);
    addScript(node, Diary);
    clock.step(2);
    expect(read()).toBe('');

    // The script sits one level below, yet wakes: attaching it also put listeners on the holder,
    // and `enter` walks down from there.
    add(null, holder);
    expect(read()).toBe('awake enable');
    clock.step(2);
    expect(read()).toBe('start update update');

    setActive(holder, false);
    expect(read()).toBe('disable');
    clock.step();
    // `started` survives the sleep, so the next tick brings `update` without a second `start`.
    setActive(holder, true);
    expect(read()).toBe('enable');
    clock.step();
    expect(read()).toBe('update');

    // Into a pool and out again.
    node.removeFromParent();
    // This tick falls while the node is out of the tree. Two ticks pass, but the diary shows one
    // update.
    clock.step();
    add(holder, node);
    clock.step();
    expect(read()).toBe('disable enable update');

    endLife(holder);
    expect(read()).toBe('disable destroy');
    clock.step();
    expect(read()).toBe('');
  });

  it('sleeps on a node that was switched off before it came, and wakes inside the call that switches it on', () => {
    const node = make();
    setActive(node, false);
    addScript(node, Diary);
    add(null, node);
    expect(read()).toBe('');
    setActive(node, true);
    expect(read()).toBe('awake enable');
    endLife(node);
  });

  it('wakes though its parent was live before anything on it had a script', () => {
    const [parent, node] = [make(), make()];
    add(null, parent);
    // Switching gives the parent a record in `lives` without listeners. Attaching below it later
    // must still add them, so `watch` goes by `watched` and not by whether a record exists.
    setActive(parent, false);
    setActive(parent, true);
    parent.removeFromParent();
    add(parent, node);
    addScript(node, Diary);
    expect(read()).toBe('');
    add(null, parent);
    expect(read()).toBe('awake enable');
    endLife(parent);
  });

  it('runs in the order of attachment, and hears nothing more once its node has gone', () => {
    const [first, second] = [make(), make()];
    // Added in the reverse of the attachment order, so that the place in the tree cannot explain
    // the result.
    add(null, second);
    add(null, first);
    addScript(first, Diary, { word: 'a-' });
    addScript(second, Diary, { word: 'b-' });
    clock.step();
    read();
    // Waking again puts the script back by its `order`, in front of b, and not at the end of the
    // list.
    setActive(first, false);
    setActive(first, true);
    read();
    clock.step();
    expect(read()).toBe('a-update b-update');
    // The tick runs over a snapshot that still holds b. Its `running` flag, cleared by `endLife`,
    // is what keeps `b-update` out.
    getScript(first, Diary)!.onUpdate = () => endLife(second);
    clock.step();
    expect(read()).toBe('b-disable b-destroy');
    endLife(first);
  });

  it('may switch itself off while it wakes, and destroy itself in its last call', () => {
    class Shy extends Diary {
      override onAwake(): void {
        super.onAwake();
        // Stops the script before it has entered the running list, so neither `onEnable` nor
        // `onDisable` is called.
        this.enabled = false;
      }
      override onDisable(): void {
        super.onDisable();
        // `destroy` runs inside the `onDisable` that `endLife` sets off. The script has left its
        // node's list by the time the node is finished, hence a single `destroy`.
        this.destroy();
      }
    }
    const node = make();
    add(null, node);
    const shy = addScript(node, Shy);
    expect(read()).toBe('awake');
    shy.enabled = true;
    endLife(node);
    expect(read()).toBe('enable disable destroy');
  });

  it('is copied with its values; nodes of the copied tree become their copies', () => {
    class Mark extends Diary {
      speed = new Vector3();
      declare mark: SceneNode;
      declare outside: SceneNode;
      path: number[] = [];
    }
    const [node, mark, outside] = [make(), make(), make()];
    add(node, mark);
    add(null, node);
    const script = addScript(node, Mark, { mark, outside, word: 'copied-', path: [1, 2] });
    script.speed.set(1, 2, 3);
    read();

    const [copy, markCopy] = [make(), make()];
    // `outside` is missing from the map on purpose: a node without a twin is kept as it is.
    copyScripts(
      new Map([
        [node, copy],
        [mark, markCopy],
      ]),
    );
    const fresh = getScript(copy, Mark)!;
    // Changes the source after copying: had the vector or the array been shared, the copy would
    // show 0, 0, 0 or a third number.
    script.speed.set(0, 0, 0);
    script.path.push(3);
    expect([fresh.speed.toArray(), fresh.path, fresh.word]).toEqual([[1, 2, 3], [1, 2], 'copied-']);
    expect([fresh.mark === markCopy, fresh.outside === outside, fresh.owner === copy]).toEqual([
      true,
      true,
      true,
    ]);
    expect(read()).toBe('');
    add(null, copy);
    expect(read()).toBe('copied-awake copied-enable');
    endLife(node);
    endLife(copy);
  });

  it('leaves no timer or tween behind', () => {
    const node = make();
    add(null, node);
    const script = addScript(node, Diary);
    let calls = 0;
    const call = () => calls++;
    // Three different owners, the script, the node and its `scale`, since ending a node has to
    // release each of them.
    timers.once(100, script, call);
    timers.loop(100, node, call);
    tweens.to(node.scale, { x: 2 }, 100, { done: call });
    endLife(node);
    clock.step(30);
    expect(calls).toBe(0);
  });
});

it('lets screens go on in a pause while the world stands still', () => {
  const [screen, runner] = [new Node2D(), new Object3D()];
  stage.addChild(screen);
  world.add(runner);
  addScript(runner, Diary, { word: '3D-' });
  addScript(screen, Diary, { word: '2D-' });
  clock.step();
  read();
  clock.pause();
  clock.step();
  // The clock is shared, so a pause left on would hold up the 3D scripts of later tests.
  clock.resume();
  expect(read()).toBe('2D-update');
  endLife(screen);
  endLife(runner);
});

it('makes late calls on a destroyed 2D node harmless', () => {
  const node = new Node2D();
  stage.addChild(node);
  node.destroy();
  node.destroy();
  expect([node.destroyed, isLive(node), node.parent]).toEqual([true, false, null]);
  node.x = 5;
  node.width = 10;
  node.active = true;
  node.touch = 'solid';
  node.addChild(new Node2D());
  // An ended node still gets a script object back, but one that is already marked destroyed and
  // never wakes.
  addScript(node, Diary);
  stage.addChild(node);
  clock.step();
  expect(read()).toBe('');
  node.removeFromParent();
});

describe.each(places)('a script %s that moves its node as it awakes', (_, make, add) => {
  it('is enabled once, and updated once a tick', () => {
    const [home, node] = [make(), make()];
    add(null, home);
    add(null, node);
    class Mover extends Diary {
      override onAwake(): void {
        // Moving the node stops the script and starts it again while the first `start` is still
        // under way. The inner one enables it; the outer one finds it in the running list and
        // returns, or it would be enabled and updated twice.
        add(home, this.owner);
      }
    }
    addScript(node, Mover);
    clock.step(2);
    expect(read()).toBe('enable start update update');
    endLife(home);
  });
});

it('arms nothing for those who have ended, since many answers arrive late', () => {
  const node = new Object3D();
  world.add(node);
  const script = addScript(node, Diary);
  endLife(node);
  const ring = vi.fn();
  for (const owner of [node, script]) {
    timers.loop(1, owner, ring);
    // `position` was ended together with its node, so the tween is refused although its target is
    // a plain vector.
    tweens.to(node.position, { x: 5 }, 10, { done: ring });
  }
  clock.step(3);
  expect(ring).not.toHaveBeenCalled();
  expect(node.position.x).toBe(0);
});

it('forgets listeners that have ended, also where nothing is told any more', () => {
  const events = new Dispatcher();
  const [gone, next] = [new Node2D(), new Node2D()];
  const hear = () => {};
  events.on('resize', gone, hear);
  gone.destroy();
  // No event is emitted here, so the entry of the ended node has to go without one.
  events.on('resize', next, hear);
  events.off('resize', next, hear);
  expect(events.has('resize')).toBe(false);
});

it('tells events no longer to those who have ended', () => {
  const events = new Dispatcher();
  const node = new Object3D();
  world.add(node);
  const script = addScript(node, Diary);
  const hear = vi.fn();
  events.on('key', script, hear);
  events.emit('key');
  endLife(node);
  events.emit('key');
  expect(hear).toHaveBeenCalledOnce();
});

it('gives each copy collections of its own, as prefabs need', () => {
  class Keeper extends Script {
    readonly met = new Set<SceneNode>();
    readonly scores = new Map<string, number[]>([['best', [1]]]);
  }
  const [source, copy] = [new Object3D(), new Object3D()];
  const keeper = addScript(source, Keeper);
  keeper.met.add(source);
  copyScripts(new Map([[source, copy]]));
  const own = getScript(copy, Keeper)!;
  // The array lies inside the map, so this also shows that values are copied in depth: the source
  // keeps [1].
  own.scores.get('best')!.push(2);
  expect([...own.met]).toEqual([copy]);
  expect([...keeper.met]).toEqual([source]);
  expect(keeper.scores.get('best')).toEqual([1]);
});
