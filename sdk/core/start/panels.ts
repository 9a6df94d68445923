import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { logInfo } from '../log.ts';
import { fillStage } from '../panels/fillStage.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { ABOVE_ALL } from '../toast.ts';

/** Makes the place for all that the SDK shows, and the cover that stops touches during a video. */
export function initSdkRoot(): void {
  const root = new Node2D();
  root.name = 'sdkRoot';
  root.zIndex = ABOVE_ALL;
  stage.addChild(root);
  state._sdkRoot = root;

  const block = new Node2D();
  block.name = 'block';
  block.touch = 'solid';
  block.zIndex = ABOVE_ALL;
  fillStage(block);
  block.visible = false;
  root.addChild(block);
  root.sortableChildren = true;
  state._block = block;
}

async function showPanel(path: string, name: string, zIndex: number, failed = name): Promise<void> {
  const panel = await makePrefab(path);
  if (!panel) return logInfo(`init ${failed} fail`);
  panel.zIndex = zIndex;
  state.sdkRoot.addChild(panel);
  logInfo(`init ${name}`);
}

/** The tester panel. Players never see it: its key shows only where the online record allows it. */
export function initSdkDebug(): Promise<void> {
  return showPanel('sdkPref/sdk/SdkDebugDev.json', 'sdkDebug', ABOVE_ALL);
}

/** Loads what the SDK shows by itself. */
export async function initResUtil(): Promise<void> {
  await initSdkDebug();
  logInfo('完成SDK加载器初始化');
}

/** The tester's log panel. */
export function initSdkDebug2(): Promise<void> {
  return showPanel('sdkPref/sdk/SdkDebug.json', 'sdkDebug2', ABOVE_ALL, 'sdkDebug');
}

/** A layer for hosts that move players on to their own app. Pledged. */
export function initSdkForceMoveToNative(): Promise<void> {
  return showPanel('prefab/SdkForceMoveToNative', 'SdkForceMoveToNative', ABOVE_ALL - 1);
}
