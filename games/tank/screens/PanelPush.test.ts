import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Finger } from '../../../engine/testing/Finger.ts';
import { equippedTank, equipTank } from '../save/tanks.ts';
import { UserStore } from '../save/UserStore.ts';
import { endVideos, level, openGame, opens, tap } from '../testing/game.ts';
import { newBattle } from '../testing/screens.ts';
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
});
