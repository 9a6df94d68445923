/*
 * Plays a full hotel with a fixed run of random numbers, draws it from five places and holds the
 * renderer's counters against a limit. The order matters: the random numbers are fixed and the
 * record is filled before the hotel opens, and two minutes pass before anything is measured.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { numbers } from '../../../../../engine/random.ts';
import { threeRenderer } from '../../../../../engine/stage/drawing.ts';
import { startEngine } from '../../../../../engine/stage/start.ts';
import { clock } from '../../../../../engine/time/Clock.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { fillRecord } from '../../testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from '../../testing/hotel.ts';
import { GALLERY } from '../plan/wings.ts';
import '../../../../../engine/testing/longPlay.ts';

/** What a phone draws with ease, shadows included. */
const MOST = { calls: 80, triangles: 150_000 };
const MINUTE = 3600;
/** Where the player stands, and sees much at once. */
const PLACES = { lobby: 1, 'first wing': -8, 'second wing': -16, hall: GALLERY.middle, 'car park': 6 };

let game: TestHotel;
beforeAll(async () => {
  await startEngine({ width: 720, height: 1280 });
  await prepare();
});
afterAll(() => {
  game.end();
  vi.restoreAllMocks();
});

it('shows a full hotel in few calls and not too many triangles, wherever the player is', () => {
  vi.spyOn(Math, 'random').mockImplementation(numbers(7));
  UserStore.userData = {};
  fillRecord();
  game = openQuietly();
  clock.step(2 * MINUTE);
  const { render } = threeRenderer().info;
  const { playerControl } = game.hotel;
  const tooMuch = Object.entries(PLACES).flatMap(([place, z]) => {
    playerControl.position.set(place === 'car park' ? -7.6 : 0, 0, z);
    clock.step(60);
    clock.draw();
    // Read only after the draw, as `render` is one object that the renderer keeps counting in. A
    // place over either limit is kept with its numbers, so a failure shows all such places
    // together.
    const { calls, triangles } = render;
    return calls > MOST.calls || triangles > MOST.triangles ? [{ place, calls, triangles }] : [];
  });
  expect(tooMuch).toEqual([]);
});
