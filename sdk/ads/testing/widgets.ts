import { vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { prefabs } from '../../../sdkPref/art/prefabs.ts';
import '../../core/scripts.ts';
import type { VideoAdState } from '../../core/constants.ts';
import { PlatformBase } from '../../core/host/PlatformBase.ts';
import type { Page } from '../../core/page.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { connect } from '../../core/start/hostData.ts';
import { initSdkRoot } from '../../core/start/panels.ts';
import { state } from '../../core/state.ts';
import { type FakePage, fakePage, freshSdk } from '../../core/testing/fixtures.ts';

/** A plain web page whose videos end when a test says so. */
export class TestHost extends PlatformBase {
  videos = 0;
  override showRewardedVideoAd(): void {
    this.videos++;
  }
  async endVideo(result: VideoAdState): Promise<void> {
    this.videoResolver(result);
    await Promise.resolve();
    await Promise.resolve();
  }
}

/** A game's screen with the SDK behind it. The prefabs are there, their pictures are not. */
export function widgetStage(given: Partial<Page> = {}): { host: TestHost; screen: Node2D; page: FakePage } {
  freshSdk();
  const page = fakePage(given);
  page.tavoSdk = SdkManager;
  const host = new TestHost();
  connect(host, {});
  initSdkRoot();
  Object.assign(state, { _isShenhe: false, strengthenMode: 2 });
  vi.spyOn(loader, 'fetch').mockImplementation(
    async (path) => prefabs[path.replace('sdkPref/', '')] as never,
  );
  vi.spyOn(loader, 'load').mockResolvedValue(true);
  const screen = new Node2D();
  screen.resize(stage.width, stage.height);
  return { host, page, screen: stage.addChild(screen) };
}

/** Taps a node as a finger does: only where it can be seen and nothing covers the stage. */
export function tap(node: Node2D): void {
  for (let at: Node2D | null = node; at; at = at.parent as Node2D | null)
    if (!at.visible || !at.active) return;
  if (!state._block?.visible) node.emit('pointertap', undefined as never);
}
