import { EventBoundary, type FederatedPointerEvent } from 'pixi.js';
import { guarded } from '../guard.ts';
import { clock } from '../time/Clock.ts';
import { forgetPress, isEcho } from './echo.ts';
import { pointerEvent, stagePoint, wheelEvent } from './events.ts';
import { hitNode } from './hit.ts';
import { stage } from './stage.ts';

type Kind = 'pointerdown' | 'pointermove' | 'pointerup' | 'pointerupoutside';

/** What the page has told of a finger and the stage has not heard yet. */
interface News {
  kind: Kind;
  from: PointerEvent;
}

/** Hears one finger from its press until it lifts, wherever on the stage it goes. */
export interface Follower {
  move?(event: FederatedPointerEvent): void;
  /** The finger has left the glass, or the phone has taken it away. */
  up?(event: FederatedPointerEvent): void;
}

/** PixiJS spreads the events; what a finger hits is decided by our nodes. */
class Touches extends EventBoundary {
  readonly followers = new Map<number, Set<Follower>>();

  override hitTest(x: number, y: number) {
    return hitNode(stage, { x, y }) ?? stage;
  }

  /** One broken listener must not keep the others from hearing. */
  override notifyTarget(...told: Parameters<EventBoundary['notifyTarget']>): void {
    guarded(() => super.notifyTarget(...told));
  }

  /** A finger that has left the glass is over nothing, and its number does not come again. */
  forget(event: FederatedPointerEvent): void {
    this.mapPointerOut(event);
    delete this.mappingState.trackingData[event.pointerId];
  }

  /** Whatever the finger has pressed is let go, and no tap comes of it. */
  letGo(event: FederatedPointerEvent): void {
    this.mapPointerUpOutside(event);
  }
}

const touches = new Touches(stage);
touches.enableGlobalMoveEvents = false;

const waiting: News[] = [];
/** Fingers on the glass, with the last thing heard of them. */
const pressed = new Map<number, PointerEvent>();

/**
 * Follows a finger that has just gone down. Lists and joysticks need it: the finger may leave them
 * while it moves them.
 */
export function followFinger(pointerId: number, follower: Follower): void {
  const others = touches.followers.get(pointerId);
  if (others) others.add(follower);
  else touches.followers.set(pointerId, new Set([follower]));
}

/**
 * Takes a finger away from what it has pressed: it scrolls now, and no tap will come of it. What it presses next it
 * means, however soon.
 */
export function keepFinger(event: FederatedPointerEvent): void {
  pressedNodes.delete(event.pointerId);
  forgetPress();
  touches.letGo(event);
}

/** What taps do inside the page's own event, by node. */
const gestures = new WeakMap<object, () => void>();
/** What each finger has pressed. */
const pressedNodes = new Map<number, object | undefined>();

/**
 * Acts on a tap at once instead of in the next tick. Phones bring up their keyboard only for what
 * happens inside the page's own event.
 */
export function onGesture(node: object, act: () => void): void {
  gestures.set(node, act);
}

/** Lifts every finger, as the phone does when it shows something else. */
export function liftFingers(): void {
  for (const from of pressed.values()) waiting.push({ kind: 'pointerupoutside', from });
  pressed.clear();
  forgetPress();
}

/** Begins to hear the page. What it tells waits for the next tick, so that games hear it in their own time. */
export function hearTouches(canvas: HTMLCanvasElement): void {
  canvas.addEventListener('pointerdown', (from) => {
    if (from.button !== 0) return;
    if (from.isTrusted) canvas.setPointerCapture(from.pointerId);
    point(from);
    pressedNodes.set(from.pointerId, hitNode(stage, stage.pointer));
    pressed.set(from.pointerId, from);
    waiting.push({ kind: 'pointerdown', from });
  });
  window.addEventListener('pointermove', (from) => {
    if (from.target !== canvas && !pressed.has(from.pointerId)) return;
    point(from);
    if (pressed.has(from.pointerId)) pressed.set(from.pointerId, from);
    hearMove(from);
  });
  const lift = (kind: Kind) => (from: PointerEvent) => {
    if (pressed.delete(from.pointerId)) waiting.push({ kind, from });
  };
  window.addEventListener('pointerup', lift('pointerup'));
  canvas.addEventListener('pointerup', ({ pointerId, clientX, clientY }) => {
    const node = hitNode(stage, stagePoint(clientX, clientY));
    if (node && node === pressedNodes.get(pointerId)) gestures.get(node)?.();
    pressedNodes.delete(pointerId);
  });
  window.addEventListener('pointercancel', lift('pointerupoutside'));
  window.addEventListener('blur', liftFingers);
  document.addEventListener('visibilitychange', () => document.hidden && liftFingers());
  canvas.addEventListener('wheel', (from) => {
    from.preventDefault();
    guarded(() => touches.mapEvent(wheelEvent(touches, from)));
  });
  // Zooming by two fingers or a double tap, the text magnifier, and the menu of a long press.
  for (const type of ['touchstart', 'gesturestart', 'dblclick', 'contextmenu', 'selectstart']) {
    canvas.addEventListener(type, (event) => event.cancelable && event.preventDefault(), { passive: false });
  }
}

/** Of several moves between two ticks, the last one counts. */
function hearMove(from: PointerEvent): void {
  const last = waiting.filter((news) => news.from.pointerId === from.pointerId).at(-1);
  if (last?.kind === 'pointermove') last.from = from;
  else waiting.push({ kind: 'pointermove', from });
}

clock.every('touch', () => {
  const moved = new Set<number>();
  const later: News[] = [];
  for (const news of waiting.splice(0)) {
    const { pointerId } = news.from;
    // One move a tick: what a finger did after its second one waits for the next.
    const waits = moved.has(pointerId) && news.kind === 'pointermove';
    if (waits || later.some(({ from }) => from.pointerId === pointerId)) later.push(news);
    else {
      if (news.kind === 'pointermove') moved.add(pointerId);
      tell(news);
    }
  }
  waiting.unshift(...later);
});

function tell({ kind, from }: News): void {
  const event = pointerEvent(touches, kind, from);
  if (kind !== 'pointerdown' || !isEcho(event.global)) touches.mapEvent(event);
  const followers = touches.followers.get(from.pointerId);
  if (kind === 'pointermove') for (const follower of followers ?? []) guarded(() => follower.move?.(event));
  else if (kind !== 'pointerdown') {
    touches.followers.delete(from.pointerId);
    for (const follower of followers ?? []) guarded(() => follower.up?.(event));
    if (from.pointerType !== 'mouse') touches.forget(event);
  }
  const canvas = from.target;
  if (canvas instanceof HTMLCanvasElement) canvas.style.cursor = touches.cursor ?? '';
}

function point(from: MouseEvent): void {
  Object.assign(stage.pointer, stagePoint(from.clientX, from.clientY));
}
