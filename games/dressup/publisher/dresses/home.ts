import { gSdk } from '../../../../common/adapter/Platform.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';

/** A level is set up, and the home view is seen. */
export function dressHome(_home: Node2D): void {}

/** One host records each run, for players who want to show it. */
export function dressRun(isOn: boolean): void {
  if (!gSdk.isTT) return;
  if (isOn) gSdk.sdk.startRecord();
  else gSdk.sdk.stopRecording();
}
