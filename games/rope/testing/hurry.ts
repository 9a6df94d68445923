import { breathe } from '../../../common/testing/breathe.ts';
import { endVideos } from '../../../common/testing/player.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { chance } from '../../../engine/random.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { inSight } from '../art/check/judgement.ts';
import { good } from '../art/check/players.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { roster } from '../play/level/roster.ts';

// Somebody in a hurry, with a bad phone: he presses whatever he sees, taps while screens move, leaves in the
// middle and comes back. `chance` decides; with a seed in it, a bad day can be lived through again.

const finger = new Finger();
const int = (most: number) => Math.floor(chance.next() * most);
const one = <Item>(list: readonly Item[]) => list[int(list.length)];
const HEIGHTS = [1000, 1334, 1624];
const SWIPES = [
  [0, 260],
  [300, 10],
  [-300, 10],
  [0, -260],
] as const;

const ACTS: readonly (readonly [weight: number, act: () => void])[] = [
  [10, pressSomething],
  [12, tapSomebody],
  [12, swipe],
  [3, () => finger.tap({ x: int(stage.width), y: int(stage.height) })],
  [4, () => endVideos()],
  [1, () => endVideos(VideoAdState.uncomplete)],
  [8, () => clock.step(int(60))],
  [4, () => clock.step(int(240))],
  [1, turnPhone],
  [1, () => window.dispatchEvent(new Event('blur'))],
  [1, () => (clock.paused ? clock.resume(finger) : clock.pause(finger))],
];
const WEIGHTS = ACTS.flatMap(([weight, act]) => Array.from({ length: weight }, () => act));

/** He does so many things. */
export async function hurry(acts: number): Promise<void> {
  for (let done = 0; done < acts; done++) {
    one(WEIGHTS)?.();
    // Files come between two ticks.
    if (int(8) === 0) await breathe();
  }
}

/** What leads on from each screen, from the uppermost to the lowest. */
const WAYS_ON = [
  ...['Btn_ok', 'Btn_continue', 'btn_putonglingqu', 'Btn_nothanks', 'Btn_restart', 'large'],
  ...['BackBtn', 'Btn_Close', 'Btn_close', 'Btn_start'],
];
/** Whoever hasn't won by then never will (rounds of half a second or one). */
const PATIENCE = 400;

/** Then he plays as others do. Answers whether he wins a level: if not, something is stuck. */
export async function winOne(): Promise<boolean> {
  clock.resume(finger);
  endVideos(VideoAdState.uncomplete);
  let isWon = false;
  const me = {};
  MesManager.once(EUIEvent.ShowUICom, me, () => {
    isWon = true;
  });
  for (let round = 0; !isWon && round < PATIENCE; round++) {
    const way = WAYS_ON.map((name) => seen(name)).find((button) => button !== undefined);
    if (way) finger.tap(way);
    if (way || roster.enemies.length === 0) await pass(1);
    else {
      good.act();
      // Whoever keeps a beat would lose in the same way each time.
      await pass(good.pace + int(4) / 6);
    }
  }
  MesManager.offAllCaller(me);
  return isWon;
}

/** Lets time pass in steps, with room for files to come. */
export async function pass(seconds: number): Promise<void> {
  for (let left = seconds * 60; left > 0; left -= 10) {
    clock.step(10);
    await breathe();
  }
}

function pressSomething(): void {
  const button = one(buttons(stage));
  for (let times = int(3); button && times >= 0; times--) {
    if (!button.destroyed) finger.tap(button);
    if (int(3) === 0) clock.step(int(6));
  }
}

function buttons(node: Node2D): Button[] {
  if (!node.visible || !node.active) return [];
  const below = node.children.flatMap((child) => (child instanceof Node2D ? buttons(child) : []));
  return node instanceof Button ? [node, ...below] : below;
}

function tapSomebody(): void {
  const thing = one([...roster.enemies, ...roster.barrels]);
  if (thing && !thing.isDispose) finger.tap(inSight(thing)).tap(inSight(thing));
}

function swipe(): void {
  const [x, y] = [200 + int(350), 400 + int(300)];
  const [right, down] = one(SWIPES)!;
  finger.down(x, y).move(x + right, y + down);
  if (int(12) === 0) finger.cancel();
  else finger.up();
}

function turnPhone(): void {
  stage.resize(stage.width, one(HEIGHTS)!);
  stage.events.emit('resize');
}
