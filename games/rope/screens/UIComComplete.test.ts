/*
 * Plays the win screen through its event and checks what each way of claiming adds to the player's
 * money. The first two tests use the screen's own buttons, the last two the multiplier bar, which
 * arrives asynchronously and so has to be waited for.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { VIDEO_WIN_COINS, WIN_COINS } from '../tables/pay.ts';
import { hear, newPlayer, openScreens, record } from '../testing/screens.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

describe('a win', () => {
  it('pays once, however often it is claimed, and a late video pays the rest', () => {
    const next = hear(ESceneEvent.GameStart);
    MesManager.event(EUIEvent.ShowUICom);
    pass(1.5);
    tap('Btn_ad', 3);
    tap('Btn_nothanks', 2);
    // The first claim hides the screen, and OnClose pays nothing once it is hidden.
    expect(record().money).toBe(WIN_COINS);
    expect(endVideos()).toBe(1);
    pass(1);
    // The late video adds only the difference between the two sums, so the total equals a video
    // claim.
    expect(record().money).toBe(VIDEO_WIN_COINS);
    expect(next).toHaveBeenCalledTimes(1);
  });

  it('pays more for a video that was watched to its end', () => {
    MesManager.event(EUIEvent.ShowUICom);
    pass(1.5);
    tap('Btn_ad');
    endVideos(VideoAdState.uncomplete);
    // A video that was broken off leaves the screen open, so the button can be pressed again.
    expect(record().money).toBe(0);
    tap('Btn_ad', 2);
    endVideos();
    expect(record().money).toBe(VIDEO_WIN_COINS);
  });

  it('can be multiplied by the bar over the board', async () => {
    MesManager.event(EUIEvent.ShowUICom);
    await vi.waitUntil(() => seen('img_zb'));
    pass(1.5);
    // The label shows the rate times the plain pay, and the rate may be any from 2 to 5.
    expect([2, 3, 4, 5].map((times) => `+${times * WIN_COINS}`)).toContain(text('Txt_cash'));
    tap('btn_putonglingqu', 2);
    expect(record().money).toBe(WIN_COINS);
  });

  it('is not claimed by a hurried tap where the bar will come', async () => {
    MesManager.event(EUIEvent.ShowUICom);
    await vi.waitUntil(() => seen('btn_putonglingqu'));
    // Still within the bar's 450 ms delay, while it takes no touches; it opens to them after the
    // 200 ms fade.
    pass(0.3);
    tap('btn_putonglingqu');
    expect(record().money).toBe(0);
    pass(1);
    // The screen's own claim stays beside it.
    expect(seen('Btn_nothanks')).toBeDefined();
    tap('btn_putonglingqu');
    expect(record().money).toBe(WIN_COINS);
  });
});
