import '../scripts.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import type { Game } from '../../../sdkConfig/games.ts';
import { DocumentKind, SpotMoment } from '../constants.ts';
import { PlatformT } from '../hall/PlatformT.ts';
import { openAgeNotice } from '../panels/age.ts';
import { openConsent } from '../panels/consent.ts';
import { openRealName } from '../panels/realName.ts';
import { SdkManager } from '../SdkManager.ts';

// For developers: all that the SDK shows or does, one key each. The address may choose the design's width,
// the game, its place in the hall and the key to begin with: `?width=720&game=rope&hall&open=consent`.

const asked = new URLSearchParams(location.search);
const width = Number(asked.get('width') ?? 750);

/** Where the return key stands on a game's menu. */
const place = new Node2D();
place.position.set(70, 300);

const keys: Record<string, () => unknown> = {
  consent: openConsent,
  'privacy policy': () => SdkManager.AddPricyView(DocumentKind.privacy),
  'user agreement': () => SdkManager.AddPricyView(DocumentKind.agreement),
  'real name': openRealName,
  'age notice': openAgeNotice,
  'age badge': () => SdkManager.showAge({ node: stage }),
  'registration footer': () => SdkManager.showFastISBN(stage),
  toast: () => SdkManager.showToast('---成功获取奖励---'),
  'reward video': () => new Promise((paid) => SdkManager.showVideoAd(() => paid('paid'))),
  interstitial: () => SdkManager.showSpot(SpotMoment.result),
  banner: () => SdkManager.showBanner(),
  vibration: () => SdkManager.vibrateLong(),
  "the hall's sound": () =>
    new Promise((told) => PlatformT.geth5Data((sound) => told(JSON.stringify(sound)))),
  'music off': () => PlatformT.updateH5Data(false, true, true),
  'return key': () => SdkManager.showH5ReturnBtn(stage.addChild(place)),
};

const menu = document.querySelector('nav')!;
const report = document.createElement('output');
for (const name of Object.keys(keys)) {
  const key = document.createElement('button');
  key.textContent = name;
  key.onclick = () => void press(name);
  menu.append(key);
}
menu.append(report);

async function press(name: string): Promise<void> {
  report.textContent = `${name} …`;
  const answer = await keys[name]!();
  report.textContent = `${name}: ${answer ?? 'done'}`;
}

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
