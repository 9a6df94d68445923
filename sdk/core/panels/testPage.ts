import '../scripts.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import type { Game } from '../../../sdkConfig/games.ts';
import { DocumentKind } from '../constants.ts';
import { SdkManager } from '../SdkManager.ts';
import { openAgeNotice } from './age.ts';
import { openConsent } from './consent.ts';
import { openRealName } from './realName.ts';

// For developers: every notice that a host or the market asks for, one key each. The address may choose
// the design's width, the game and the panel to begin with: `?width=720&game=rope&open=consent`.

const asked = new URLSearchParams(location.search);
const width = Number(asked.get('width') ?? 750);

/** Each panel with what it answers when the player is done with it. */
const panels: Record<string, () => Promise<unknown> | unknown> = {
  consent: openConsent,
  'privacy policy': () => SdkManager.AddPricyView(DocumentKind.privacy),
  'user agreement': () => SdkManager.AddPricyView(DocumentKind.agreement),
  'real name': openRealName,
  'age notice': openAgeNotice,
  'age badge': () => SdkManager.showAge({ node: stage }),
  'registration footer': () => SdkManager.showFastISBN(stage),
  toast: () => SdkManager.showToast('---成功获取奖励---'),
};

async function show(name: string): Promise<void> {
  const answer = await panels[name]!();
  report.textContent = `${name}: done${answer === undefined ? '' : ` (${answer})`}`;
}

const menu = document.querySelector('nav')!;
const report = document.createElement('output');
for (const name of Object.keys(panels)) {
  const key = document.createElement('button');
  key.textContent = name;
  key.onclick = () => void show(name);
  menu.append(key);
}
menu.append(report);

// The page has no fonts of its own.
loader.mount('fonts/', '../../games/runner/fonts/');
await startEngine({ width, height: width === 720 ? 1280 : 1334, background: '#8fd0ff' });
await SdkManager.init({ game: (asked.get('game') as Game | null) ?? 'runner' });
// As on hosts that quit the game when the player refuses.
SdkManager.isProtocol = 0;
const first = asked.get('open');
if (first) await show(first);
