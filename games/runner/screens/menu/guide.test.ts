import { expect, it } from 'vitest';
import { stage } from '../../../../engine/stage/stage.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import '../../../../engine/testing/longPlay.ts';

// Alone in its file: once in a visit, a player sees how the stick is used.

it('shows how the stick is used until a finger has taken it; then it rests in its place', async () => {
  await openGame();
  tap('btn_kaishitiaozhan');
  tap('btn_adGet');
  pass(1);
  endVideos();
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  const middle = () => {
    const stick = seen('stick_left')!;
    return Math.round(stick.x + stick.width / 2);
  };
  const places = Array.from({ length: 8 }, () => {
    pass(0.2);
    return middle();
  });
  expect(Boolean(seen('guide'))).toBe(true);
  expect(Math.max(...places) - Math.min(...places)).toBeGreaterThan(60);
  new Finger().tap({ x: 200, y: 900 });
  pass(1);
  const { width } = stage;
  expect([Boolean(seen('guide')), middle()]).toEqual([false, width / 2]);
  pass(0.3);
  expect(middle()).toBe(width / 2);
});
