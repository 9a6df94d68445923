/*
 * Checks where template ads are placed for several hosts and screen sizes, and what the requests
 * answer when no ad can come. Every test starts on a new widgetStage(), and those that need a
 * certain host set its flag in `state` themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { state } from '../../core/state.ts';
import { type TestHost, widgetStage } from '../testing/widgets.ts';
import { showBoxPortal } from './boxes.ts';
import { showCustom, showCustomWx } from './custom.ts';
import { CustomAdType, placeCustom, wxPlace } from './places.ts';

const { banner, spot, icon } = CustomAdType;
let host: TestHost;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host } = widgetStage());
});
afterEach(() => vi.restoreAllMocks());

test.each([
  ['isVivo', spot, [720, 1280], [4], { top: 377.5, left: 0 }],
  ['isVivo', spot, [2400, 1080], [4], { top: 146.25, left: 660 }],
  ['isVivo', spot, [1440, 2560], [4], { top: 813.33, left: 80 }],
  ['isVivo', banner, [720, 1280], [2, 3], { top: 490, left: 0 }],
  ['isVivo', icon, [720, 1280], [0, 1], { top: 325, left: 0 }],
  ['isOppo', spot, [720, 1280], [1, 2], { top: 377.5 }],
] as const)(
  '%s, type %i on %j: one of the units %j',
  (name, type, [screenWidth, screenHeight], units, place) => {
    state[name] = true;
    const placed = placeCustom(type, { screenWidth, screenHeight });
    // Some rows allow two units, and either will do.
    expect(units).toContain(placed.id);
    // A precision of 1 tolerates less than 0.05, enough for 813.33 to stand for a third.
    for (const [side, at] of Object.entries(place))
      expect(placed.place).toHaveProperty(side, expect.closeTo(at, 1));
    // Comparing the keys too makes sure that no side is added: the isOppo row must have a top and
    // no left.
    expect(Object.keys(placed.place!)).toEqual(Object.keys(place));
  },
);

test('one host counts from the left upper corner', () => {
  const screen = { screenWidth: 375, screenHeight: 667 };
  expect(wxPlace(true, screen)).toEqual({ top: expect.closeTo(150.17, 1), left: 0 });
  expect(wxPlace(false, screen)).toEqual({ top: 561, left: 7.5 });
});

test('where the host has no such ads, they are refused; one host shows its own banner instead', () => {
  // The portal is forced, so that its answer doesn't hang on a random draw.
  expect([showCustom(banner), showCustom(spot, 1), showCustomWx(0), showBoxPortal(true)]).toEqual([
    false,
    false,
    false,
    undefined,
  ]);
  state.isOppo = true;
  const own = vi.spyOn(host, 'showBanner');
  // Style 0 takes the host's banner before the type is looked at, hence the icon here. The count
  // is read after the call, as array items are evaluated in order.
  expect([showCustom(icon, 0), own.mock.calls.length]).toEqual([undefined, 1]);
});
