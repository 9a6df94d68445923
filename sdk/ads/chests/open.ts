/*
 * Decides whether a call gets a chest grid, loads it behind a blocking node and adds it to the
 * SDK's root. The promise then stays pending until the grid's script calls the resolve it was
 * given.
 */
import { getScript } from '../../../engine/script/life.ts';
import { showBlockNode } from '../../core/adRequests.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { isMeantForPlayer, maySeeWidgets } from '../offer.ts';
import { SdkAD } from '../SdkAD.ts';
import { AdGridChest, CHESTS } from './AdGridChest.ts';
import type { Prize } from './prizes.ts';

/** Opens the chests if the settings allow it now. Answers when they are closed. */
export async function openChests(data: Prize[], callback: (prize: Prize) => void): Promise<void> {
  // For whom there are no chests, their list doesn't matter.
  if (!isMeantForPlayer()) return;
  if (data.length < CHESTS) return console.error('showAdGridChest config lenth 小于9, length:', data.length);
  const { showGridChest, showCount = 0 } = state.adGridChest;
  if (!maySeeWidgets() || !showGridChest) return;
  state.callAdGridChestCount++;
  // With showCount 3 the third and sixth calls pass. With 0 the remainder is NaN, so none does.
  if (state.callAdGridChestCount % showCount !== 0) return;

  showBlockNode();
  const grid = await makePrefab('sdkPref/sdk/AdGridChest.json');
  SdkAD.unblock();
  const script = grid && getScript(grid, AdGridChest);
  if (!script) return;
  await new Promise<void>((resolve) => {
    // init() builds the chests from data, so the fields must be set before it.
    Object.assign(script, { data, callback, resolve });
    state.sdkRoot.addChild(grid);
    script.init();
  });
}
