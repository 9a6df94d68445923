import { stage } from '../../../engine/stage/stage.ts';
import { SdkEventType } from '../constants.ts';

type Listener = (...data: never[]) => void;

/** The SDK's events. They go over the stage, whose own events share their names' space. */
export class SdkEvent {
  static readonly Type = SdkEventType;

  static on(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.events.on(type, target, callback);
  }

  static once(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.events.once(type, target, callback);
  }

  static off(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.events.off(type, target, callback);
  }

  static emit(type: string, ...data: unknown[]): void {
    stage.events.emit(type, ...data);
  }
}
