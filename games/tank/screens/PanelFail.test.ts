import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { seen } from '../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { PLAYER } from '../battle/rules.ts';
import { UserStore } from '../save/UserStore.ts';
import { endVideos, level, levelStands, openGame, opens, pass, tap } from '../testing/game.ts';
import { newBattle, open } from '../testing/screens.ts';
import { TankPicture } from './preview/TankPicture.ts';

beforeAll(openGame);
beforeEach(newBattle);

describe('a battle', () => {
  it('goes on after a defeat for a video, in whole, and pays the video once', async () => {
    level().gameStart();
    pass(0.5);
    await open('Fail', 'reviveBut');
    const revived = vi.spyOn(level(), 'resetPlayerData');
    tap('reviveBut', 2);
    endVideos(VideoAdState.uncomplete);
    expect(seen('reviveBut')).toBeTruthy();
    tap('reviveBut', 2);
    endVideos();
    expect(revived).toHaveBeenCalledTimes(1);
    expect([seen('reviveBut'), level().tankZiDanNum(), UserStore.gameState]).toEqual([
      undefined,
      PLAYER.shells,
      true,
    ]);
  });

  it('shows a beaten player how his tank goes down before it asks him, and is as before when he goes on', async () => {
    level().gameStart();
    pass(0.5);
    const parts = () => ['fireBut', 'zhunXing', 'reviveBut'].filter((name) => seen(name));
    const tank = level().playerControl.getObjectByName('Player1')!;
    const turret = tank.getObjectByName('V_Base_Turret')!;
    const stands = () =>
      [tank.rotation.z, tank.position.y, turret.rotation.z, turret.position.y].map((at) =>
        Math.abs(at).toFixed(2),
      );
    const before = stands();
    level().attackEnemy(
      level().playerControl,
      PLAYER.health,
      level().npcs[0]!,
      level().playerControl.position,
    );
    pass(0.7);
    expect([parts(), turret.position.y > 1]).toEqual([[], true]);
    await opens('reviveBut');
    tap('reviveBut');
    endVideos();
    pass(1);
    expect([parts(), stands()]).toEqual([['fireBut', 'zhunXing'], before]);
  });

  it.each([
    ['Fail', 'reviveBut'],
    ['Win', 'goldLable'],
  ] as const)('ends with the tank that has fought it, also one on trial (%s)', async (screen, part) => {
    UserStore.tuisongId = 3;
    level().tuiSongSkin();
    const shown = vi.spyOn(TankPicture.prototype, 'show').mockClear();
    await open(screen, part);
    expect(shown.mock.calls).toEqual([['Player4']]);
  });

  it('begins the same level anew when the player gives up; his late video pays after the next defeat', async () => {
    await open('Fail', 'reviveBut');
    tap('reviveBut');
    const beaten = level();
    const revived = vi.spyOn(beaten, 'resetPlayerData');
    tap('abandonBut', 2);
    await levelStands(beaten);
    endVideos();
    expect(revived).not.toHaveBeenCalled();
    expect(UserStore.getUserData('activeLevel')).toBe(1);
    await open('Fail', 'reviveBut');
    expect(Boolean(seen('video_ad'))).toBe(false);
    const goesOn = vi.spyOn(level(), 'resetPlayerData');
    tap('reviveBut');
    expect([endVideos(), goesOn.mock.calls.length, seen('reviveBut')]).toEqual([0, 1, undefined]);
    await open('Fail', 'reviveBut');
    tap('reviveBut');
    expect(endVideos()).toBe(1);
  });
});
