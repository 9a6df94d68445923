import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Finger } from '../../../engine/testing/Finger.ts';
import { equippedTank, equipTank } from '../save/tanks.ts';
import { UserStore } from '../save/UserStore.ts';
import { endVideos, level, levelStands, openGame, opens, pass, tap } from '../testing/game.ts';
import { newBattle } from '../testing/screens.ts';
import { nextBattle } from './nextBattle.ts';
import { UiHub } from './UiHub.ts';
import '../../../engine/testing/longPlay.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

describe('the tank on trial', () => {
  it.each([
    [0, 0, 1],
    [0.999, 0, 5],
    [0.999, 5, 0],
  ])('is another one, and lasts for a level (luck %s, tank %i)', async (luck, equipped, offered) => {
    equipTank(equipped);
    level().resetSkin();
    const random = vi.spyOn(Math, 'random').mockReturnValue(luck);
    finger.tap({ x: 360, y: 400 });
    await opens('fangqiBut');
    random.mockRestore();
    expect(UserStore.tuisongId).toBe(offered);
    tap('addBut');
    endVideos();
    expect(level().player?.selfId).toBe(`Player${offered + 1}`);
    expect(equippedTank().selfId).toBe(`Player${equipped + 1}`);
  });

  it('costs no video when that of the battle before came too late for it', async () => {
    /** Touches the battle. Answers which of the offer's buttons show the mark of a video. */
    const offered = async () => {
      finger.tap({ x: 360, y: 400 });
      await opens('addBut');
      const { addBut, btn_shiyong } = UiHub.pushUI!;
      return [addBut, btn_shiyong].map((button) => button.child('video_ad')!.visible);
    };
    expect(await offered()).toEqual([true, true]);
    tap('addBut');
    tap('btn_nothank');
    pass(1);
    endVideos();
    const before = level();
    expect(before.player?.selfId).toBe('Player1');
    void nextBattle();
    await levelStands(before);
    expect(await offered()).toEqual([false, false]);
    tap('addBut', 2);
    expect([endVideos(), level().player?.selfId]).toEqual([0, `Player${UserStore.tuisongId + 1}`]);
  });
});
