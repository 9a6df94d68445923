import { loader } from '../../../engine/load/loader.ts';
import type { StartOptions } from '../TavoSdk.ts';
import { webRoot } from '../webRoot.ts';

/** Says where the SDK's prefabs and pictures lie, which all games share. Each game sees its own colours. */
export function mountFolders({ game = 'runner' }: StartOptions): void {
  const root = webRoot();
  loader.mount('sdkPref/', `${root}sdkPref/${game}/`);
  loader.mount('sdkRes/', `${root}sdkRes/`);
  loader.mount('sdkRes/kit/', `${root}sdkRes/${game}/kit/`);
}
