import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { storage } from '../../../engine/storage.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { DAY_GOLD } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { endVideos, openGame, opens, pass, tap } from '../testing/game.ts';
import { kept, newBattle } from '../testing/screens.ts';
import { UiHub } from './UiHub.ts';

beforeAll(openGame);
beforeEach(newBattle);

describe('signing in', () => {
  it('is offered once a day after a win, and pays each day once, doubled for a video', async () => {
    const last = DAY_GOLD.at(-1)!;
    UserStore.isShowSignIn = true;
    UserStore.setUserData('signCount', DAY_GOLD.length - 1);
    UiHub.gameUI!.sceneLoadOver();
    await opens('adButton');
    const keep = vi.spyOn(storage, 'set');
    tap('adButton', 2);
    // Whoever leaves now has neither lost the day nor been paid for it.
    expect(keep).not.toHaveBeenCalled();
    expect(UserStore.getUserData('rewardDate')).toBe(0);
    tap('closeButton', 2);
    expect(keep).toHaveBeenCalledTimes(1);
    keep.mockRestore();
    expect(kept()).toMatchObject({ gold: last, signCount: 0, rewardDate: SceneHub.getDayZeroTime() });
    // The video that he had asked for comes after all.
    endVideos();
    expect(kept()).toMatchObject({ gold: 2 * last, signCount: 0 });
    pass(2);
    expect(text('goldLabel')).toBe(`${2 * last}`);
    UserStore.isShowSignIn = true;
    UiHub.gameUI!.sceneLoadOver();
    pass(1);
    expect(seen('adButton')).toBeUndefined();
  });

  it('is offered after another win when its screen could not be had', async () => {
    UserStore.isShowSignIn = true;
    vi.spyOn(UiHub, 'ShowUIPanel').mockResolvedValueOnce(false);
    UiHub.gameUI!.sceneLoadOver();
    await breathe();
    UiHub.gameUI!.sceneLoadOver();
    await opens('adButton');
  });
});
