import type { Layout } from '../../engine/flat/layout.ts';
import { registerScript, scriptNamed } from '../../engine/script/registry.ts';

type ScriptClass = Parameters<typeof registerScript>[1];

/** Scripts that games can do without at first. Each comes with the first prefab that names it. */
const LATER: Record<string, () => Promise<ScriptClass>> = {
  'SDK/res/native/NativeSpot': async () => (await import('../ads/native/NativeSpot.ts')).NativeSpot,
  'SDK/res/privacy/privacyPanel': async () => (await import('./panels/ConsentPanel.ts')).privacyPanel,
  'SDK/res/privacy/verified': async () => (await import('./panels/RealNamePanel.ts')).Verified,
  'SDK/res/recom/MoreGames': async () => (await import('../ads/moreGames/MoreGames.ts')).MoreGames,
  'SDK/res/recom/MoreGameTile': async () => (await import('../ads/moreGames/MoreGameTile.ts')).MoreGameTile,
  'SDK/res/sdk/adGridChest/AdGridChest': async () =>
    (await import('../ads/chests/AdGridChest.ts')).AdGridChest,
  'SDK/res/sdk/AdReceiveCheckBox': async () =>
    (await import('../ads/checkBox/AdReceiveCheckBox.ts')).AdReceiveCheckBox,
  'SDK/res/sdk/LuPingBtn': async () => (await import('../ads/keys/LuPingBtn.ts')).LuPingBtn,
  'SDK/res/sdk/SdkDebug': async () => (await import('../ads/tester/SdkDebug.ts')).SdkDebug,
  'SDK/res/sdk/SdkDebugMenu': async () => (await import('../ads/tester/SdkDebugMenu.ts')).SdkDebugMenu,
  'SDK/res/sdk/Shortcut': async () => (await import('../ads/keys/Shortcut.ts')).Shortcut,
  'SDK/res/sdk/sliderBar/SliderBar': async () => (await import('../ads/sideBar/SliderBar.ts')).SliderBar,
  'SDK/res/sdk/sliderBar/SliderBarBtn': async () =>
    (await import('../ads/sideBar/SliderBarBtn.ts')).SliderBarBtn,
};

/** Brings the scripts that a prefab names and that nobody has needed before. Answers whether all are there. */
export async function bringScripts(layout: Layout): Promise<boolean> {
  const missing = scriptsIn(layout).filter((key) => key in LATER && !scriptNamed(key));
  try {
    await Promise.all(missing.map(async (key) => registerScript(key, await LATER[key]!())));
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

function scriptsIn({ scripts = [], children = [] }: Layout): string[] {
  return [...scripts.map(({ is }) => is), ...children.flatMap(scriptsIn)];
}
