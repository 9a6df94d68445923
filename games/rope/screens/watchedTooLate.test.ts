/*
 * Checks that a video which ends after its offer has gone is not lost: the player gets the same
 * thing free the next time, and only once. Each row names how to open a screen, the button, what
 * makes the offer stale and the event that proves the gift arrived. One body then runs all rows
 * through three openings: late video, free gift, video again.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { hear, newPlayer, openScreens } from '../testing/screens.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

const { ShowUIStart, HideUIStart, ShowUIGame, HideUIGame, ShowUIFail } = EUIEvent;

it.each([
  {
    offer: 'a revive',
    open: () => MesManager.event(ShowUIFail, true),
    key: 'Btn_Revive',
    goOn: () => tap('Btn_restart'),
    brings: ESceneEvent.GameRestart,
  },
  {
    offer: 'a way past the level',
    open: () => MesManager.event(ShowUIGame),
    key: 'Btn_skip',
    // The level ends before the video, and the screen is still there.
    goOn: () => MesManager.event(ESceneEvent.NoShoot),
    brings: ESceneEvent.GameCom,
  },
  {
    offer: 'a magnet',
    open: () => MesManager.event(ShowUIStart),
    key: 'Btn_useIt',
    // The screen still leaves, and the first rope may be out.
    goOn: () => MesManager.event(HideUIStart),
    brings: EUIEvent.ChangeHook,
  },
])('$offer whose video ends too late costs none the next time', ({ open, key, goOn, brings }) => {
  // Listens through both openings, so the later count of 1 also proves that the late video brought
  // nothing.
  const brought = hear(brings);
  const openAnew = () => {
    for (const event of [HideUIStart, HideUIGame]) MesManager.event(event);
    // Nobody fails twice in a moment.
    vi.setSystemTime(Date.now() + 60_000);
    pass(1);
    open();
    pass(1);
    return Boolean(seen('video', seen(key)));
  };
  expect(openAnew()).toBe(true);
  tap(key);
  goOn();
  expect([endVideos(), brought.mock.calls.length]).toEqual([1, 0]);
  expect(openAnew()).toBe(false);
  tap(key);
  // No video ends this time: the tap alone brings the gift.
  expect([endVideos(), brought.mock.calls.length]).toEqual([0, 1]);
  // The magnet went with its level.
  newPlayer();
  // A fresh count, since the first listener has already heard one.
  const again = hear(brings);
  expect(openAnew()).toBe(true);
  tap(key);
  expect([endVideos(), again.mock.calls.length]).toEqual([1, 1]);
});
