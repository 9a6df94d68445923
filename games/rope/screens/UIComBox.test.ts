/*
 * Opens the chest screen by its event, presses its buttons and checks the player's money and the
 * events that follow. Each case starts with a new player, so the 300 coins of one chest are the
 * whole sum.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { hear, newPlayer, openScreens, record } from '../testing/screens.ts';
import { UIComBox } from './UIComBox.ts';

const finger = new Finger();

beforeAll(openScreens);
beforeEach(newPlayer);

// The flag decides which buttons show: no thanks and the video while another chest is left,
// continue when none is.
test.each([
  ['Btn_nothanks', true, ESceneEvent.GameStart],
  ['Btn_ad', true, ESceneEvent.ReSetTreasureBox],
  ['Btn_continue', false, ESceneEvent.GameStart],
])('a chest pays once by %s', (button, isAnotherLeft, event) => {
  const said = hear(event);
  MesManager.event(EUIEvent.ShowUIBox, [300, isAnotherLeft]);
  pass(2);
  tap(button);
  const node = seen(button);
  // The first press may have closed the screen, so the second comes only if the button is still
  // there.
  if (node) finger.tap(node);
  endVideos();
  endVideos();
  pass(1);
  expect([record().money, said.mock.calls.length, seen('Txt_number')]).toEqual([300, 1, undefined]);
});

test('nobody leaves the other chests behind by a tap where the way out is still to come', () => {
  const next = hear(ESceneEvent.GameStart);
  MesManager.event(EUIEvent.ShowUIBox, [300, true]);
  pass(2);
  const { x, y, width, height } = seen('Btn_nothanks')!;
  // Taken from an earlier showing, so that the same spot can be tapped before the button counts.
  const way = { x: x + width / 2, y: y + height / 2 };
  UIComBox.instance.Hide();
  MesManager.event(EUIEvent.ShowUIBox, [300, true]);
  pass(0.7);
  finger.tap(way);
  expect(next).not.toHaveBeenCalled();
  pass(1);
  finger.tap(way);
  expect(next).toHaveBeenCalledTimes(1);
});
