/*
 * Lets the files of screens fail on purpose, to see that the game goes on without the optional
 * ones and insists on the others. In the tests of the second part `window.fetch` answers 404 for
 * one screen, a tap or UiHub asks for that screen, and a button of the notice in the page is
 * pressed. The game is opened once for all tests, while a new battle comes before each.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { makeScreen } from '../../../common/screens/makeScreen.ts';
import { loader } from '../../../engine/load/loader.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { level, openGame, opens, tap } from '../testing/game.ts';
import { newBattle } from '../testing/screens.ts';
import { type PanelName, panelFile } from './names.ts';
import { UiHub } from './UiHub.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

it.each(['Box_tt', 'Fail_tt', 'Push_tt', 'Win_tt'])('the screen %s can be opened', async (name) => {
  expect((await makeScreen(`UIPanel/${name}.json`))?.label).toBe(name);
});

describe('when a screen can’t be had', () => {
  /** Takes the file of a screen away as often as that, or for good. */
  function takeAway(name: PanelName, times = Number.POSITIVE_INFINITY): void {
    loader.forget(panelFile(name));
    const { fetch } = window;
    let left = times;
    // Only requests for this file count down, since `&&` stops before `left--` for others: with 2,
    // the third request for it goes through.
    vi.spyOn(window, 'fetch').mockImplementation((...asked) =>
      String(asked[0]).includes(panelFile(name)) && left-- > 0
        ? Promise.resolve(new Response(null, { status: 404 }))
        : fetch(...asked),
    );
  }

  /** Presses a button of the notice that asks to try again. */
  async function answer(choice: 'again' | 'without'): Promise<void> {
    const button = () => document.querySelectorAll<HTMLButtonElement>('.load-notice button');
    await vi.waitUntil(() => button().length > 0);
    button()[choice === 'again' ? 0 : 1]!.click();
  }

  afterEach(() => vi.mocked(window.fetch).mockRestore());

  it('the battle begins without an offer', async () => {
    takeAway('Push');
    finger.tap({ x: 360, y: 400 });
    finger.tap({ x: 360, y: 400 });
    // The second tap finds the offer still on its way, and that must not pass for a refusal that
    // starts the battle.
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
    await answer('without');
    await vi.waitUntil(() => level().actionState !== LevelActionState.WaitingForStart);
  });

  it('the player can begin without the shop', async () => {
    takeAway('Shop');
    tap('shopButton');
    await answer('without');
    await vi.waitUntil(() => level().actionState === LevelActionState.WaitingForStart);
  });

  it('he is asked until the chests are there', async () => {
    takeAway('Box', 2);
    void UiHub.ShowUIPanel('Box', false);
    await answer('without');
    await answer('again');
    await opens('BoxBtn1');
  });
});
