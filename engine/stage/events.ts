import { type EventBoundary, FederatedPointerEvent, FederatedWheelEvent } from 'pixi.js';
import { stage } from './stage.ts';

/** Where a place on the page lies on the stage. */
export function stagePoint(clientX: number, clientY: number): { x: number; y: number } {
  const { left, top, width } = stage.screen;
  const scale = stage.width / width;
  return { x: (clientX - left) * scale, y: (clientY - top) * scale };
}

/** A page's event in the form that PixiJS passes to nodes, in design units. */
export function pointerEvent(
  manager: EventBoundary,
  type: string,
  from: PointerEvent,
): FederatedPointerEvent {
  const event = new FederatedPointerEvent(manager);
  const { pointerId, pointerType, isPrimary, pressure, width, height, buttons } = from;
  // Only the first button presses here. The page's moves name none; but whoever takes the finger away from what
  // it has pressed, in the middle of a move, has to say which button lets go.
  Object.assign(event, { pointerId, pointerType, isPrimary, pressure, width, height, button: 0, buttons });
  fillMouse(event, type, from);
  return event;
}

export function wheelEvent(manager: EventBoundary, from: WheelEvent): FederatedWheelEvent {
  const event = new FederatedWheelEvent(manager);
  const { deltaMode, deltaX, deltaY, deltaZ } = from;
  Object.assign(event, { deltaMode, deltaX, deltaY, deltaZ });
  fillMouse(event, 'wheel', from);
  return event;
}

function fillMouse(event: FederatedPointerEvent | FederatedWheelEvent, type: string, from: MouseEvent): void {
  event.type = type;
  event.nativeEvent = from as PointerEvent & WheelEvent;
  event.isTrusted = from.isTrusted;
  event.timeStamp = performance.now();
  event.client.set(from.clientX, from.clientY);
  const { x, y } = stagePoint(from.clientX, from.clientY);
  event.screen.set(x, y);
  event.global.set(x, y);
}
