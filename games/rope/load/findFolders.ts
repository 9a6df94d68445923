import { _EAllScenePrefabsNames } from './_EAllScenePrefabsNames.ts';
import { EKeyResName } from './EKeyResName.ts';
import { EssentialResUrls } from './EssentialResUrls.ts';
import { KeyResManager } from './KeyResManager.ts';
import { CDNSubpackagesConfig, LoadSubpackagesConfig } from './subpackages.ts';

/** Says where everything lies, before the first file is asked for. */
export function findFolders(): void {
  const root = KeyResManager.getResURL(EKeyResName.RootRes);
  for (const name of Object.keys(_EAllScenePrefabsNames)) KeyResManager.addResUrl(name, `${root}${name}/`);
  EssentialResUrls.setPrefabSceneNames(_EAllScenePrefabsNames);
  for (const { name, root: folder } of [
    ...LoadSubpackagesConfig.subpackages,
    ...CDNSubpackagesConfig.CDNURLs,
  ])
    KeyResManager.editKeyResList(name, folder);
}
