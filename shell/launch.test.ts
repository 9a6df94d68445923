/*
 * Checks which address `launchAddress` makes of the phone's answer, and which answers it refuses.
 * The base is handed in each time, so no result hangs on the page that runs the tests. Rows of the
 * first table end with the address to open; those of the second have none, since each must throw.
 */
import { expect, test } from 'vitest';
import { launchAddress } from './launch.ts';

const WEB = 'https://phone.example/app/index.html?from=menu';
const FILES = 'file:///phone/app/index.html';

test.each([
  [
    'a game folder; its address is not looked at',
    WEB,
    { bundle: 'games/rope', url: 'x' },
    '/app/games/rope/index.html',
  ],
  [
    'a game folder with a slash at its end',
    WEB,
    { bundle: 'games/rope/', url: '' },
    '/app/games/rope/index.html',
  ],
  ['a game that comes as JSON text', WEB, '{"bundle":"games/rope","url":""}', '/app/games/rope/index.html'],
  ['a folder by its address', WEB, { bundle: '', url: 'more/game' }, '/app/more/game/index.html'],
  [
    'a page on the web',
    WEB,
    { bundle: '', url: 'https://other.example/a.html?b=1' },
    'https://other.example/a.html?b=1',
  ],
  [
    'a page that is told where to go next',
    WEB,
    { bundle: '', url: 'go?to=http://x.example' },
    '/app/go?to=http://x.example',
  ],
  [
    'a game on a phone that reads the app from files',
    FILES,
    { bundle: 'games/rope', url: '' },
    'file:///phone/app/games/rope/index.html',
  ],
  [
    'a game that the phone keeps elsewhere',
    WEB,
    { bundle: 'app://games/rope', url: '' },
    'app://games/rope/index.html',
  ],
])('opens %s', (_, base, answer, address) => {
  // Resolved against the same base, `/app/games/rope/index.html` gains the scheme and host of
  // `WEB`, while a full address keeps its own.
  expect(launchAddress(answer, base)).toBe(new URL(address, base).href);
});

// The rows fail at different points: `games/rope` in `JSON.parse`, empty or absent fields for want
// of a target, the others by their scheme once the address is resolved.
test.each([
  ['a script', WEB, { bundle: 'javascript:alert(1)//', url: '' }],
  ['a script that looks like an address', WEB, { bundle: '', url: 'javascript:alert("https://")' }],
  ['a page made of text', WEB, { bundle: '', url: 'data:text/html,https://' }],
  ['a page made by a script', WEB, { bundle: '', url: 'blob:https://phone.example/1' }],
  ['nothing', WEB, { bundle: '', url: '' }],
  ['no record', WEB, undefined],
  ['a text that holds no record', WEB, 'games/rope'],
])('refuses %s', (_, base, answer) => {
  expect(() => launchAddress(answer, base)).toThrow();
});
