import { layoutOf } from '../../../common/screens/makeScreen.ts';
import { loader } from '../../../engine/load/loader.ts';
import { UIManager } from '../screens/UIManager.ts';
import { hadSoon } from './hadSoon.ts';

/**
 * Opens a screen that the player hasn't asked for, and answers whether it has come. Nobody misses one that can't be
 * had: he isn't told of the network, and goes on. Nor does it come any more when he has.
 */
export async function openUnasked(scene: string, given?: object, closeOther?: boolean): Promise<boolean> {
  let isWanted = true;
  const open = async () =>
    (await loader.load(layoutOf(scene), { optional: true })) &&
    isWanted &&
    UIManager.open(scene, given, closeOther, () => isWanted);
  const isOpen = await hadSoon(open());
  isWanted = false;
  return isOpen === true;
}
