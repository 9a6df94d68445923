import { loader } from '../../../engine/load/loader.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { type Keys, showKeys } from '../../../engine/testing/keys.ts';
import type { Game } from '../../../shell/look/games.ts';
import { SdkManager } from '../SdkManager.ts';

/**
 * A stage with the SDK on it and a key for each thing it does. The address may choose the design's width,
 * the game, its place in the hall and the key to begin with: `?width=720&game=rope&hall&open=consent`.
 */
export async function developerPage(keys: Keys): Promise<void> {
  const asked = new URLSearchParams(location.search);
  const width = Number(asked.get('width') ?? 750);
  const { press, report } = showKeys(keys);

  // The page has no fonts of its own.
  loader.mount('fonts/', '../../games/runner/fonts/');
  await startEngine({ width, height: width === 720 ? 1280 : 1334, background: '#8fd0ff' });
  const game = (asked.get('game') as Game | null) ?? 'runner';
  const started = SdkManager.init({ game, isWebSub: asked.has('hall') });
  started.then(() => {
    // As on hosts that quit the game when the player refuses.
    SdkManager.isProtocol = 0;
  });
  report.textContent = 'ready';
  const first = asked.get('open');
  if (first) await press(first);
}
