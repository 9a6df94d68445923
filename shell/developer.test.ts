/*
 * Tries the functions of `developer.ts` against a file plugin made of plain objects. `files` puts
 * it on `window`, where the functions look it up on each call, so a test may swap it halfway. What
 * they tell and write lands in `alerts` and `written`. The cache address begins with `#`, so
 * opening it changes only the page's fragment and the tests go on running.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { errorHandler, witerFile, writeDataToCache } from './developer.ts';
import { NOT_FOUND, QUOTA_EXCEEDED } from './files.ts';

let alerts: string[];
let written: Blob[];

/** A plugin for files whose steps fail where asked. Its cache is a place on this very page. */
function files({ find = Promise.resolve(), write = Promise.resolve() }): void {
  // A rejected `write` skips the push and reaches `writeDataToCache` as a failure of its second
  // step.
  const writer = { write: (data: Blob) => write.then(() => void written.push(data)) };
  const directory = { file: async () => ({ writer: async () => writer }) };
  const phoneFiles = { cacheDirectory: '#cache/', directory: () => find.then(() => directory) };
  Object.assign(window, { phoneFiles });
}

beforeEach(() => {
  alerts = [];
  written = [];
  vi.spyOn(window, 'alert').mockImplementation((line) => void alerts.push(line));
});

test('a page is written into the cache, even an empty one, and the app there opens', async () => {
  files({});
  await writeDataToCache('');
  expect(written.map((data) => [data.size, data.type])).toEqual([[0, 'text/plain']]);
  expect(alerts).toEqual(['Cache Directory:#cache/', 'Write completed.#cache/cachedData.html']);
  expect(location.hash).toBe('#cache//www/index.html');
});

test('a failure is told, and the page stays', async () => {
  // The test before has left its fragment here, which the last check would take for an opened
  // page.
  location.hash = '';
  files({ find: Promise.reject({ code: 77, message: '!' }) });
  await writeDataToCache('page');
  files({ write: Promise.reject({ code: 77, message: 'full' }) });
  await writeDataToCache('page');
  // Code 77 is neither of the known failures, so the general words come before the message `!`. A
  // failed write is told by its message, whatever its code.
  expect(alerts.filter((line) => !line.startsWith('Cache'))).toEqual([
    'An error occurred!',
    'Write failed: full',
  ]);
  expect(location.hash).toBe('');
});

test('the two known failures are told by name, twice', () => {
  errorHandler({ code: QUOTA_EXCEEDED, message: '!' });
  errorHandler({ code: NOT_FOUND, message: '!' });
  expect(alerts).toEqual([
    'Storage quota exceeded!',
    'Storage quota exceeded!',
    'File not found!',
    'File not found!',
  ]);
});

test('the written page shows in a frame', () => {
  files({});
  witerFile();
  const frame = document.querySelector('iframe');
  // Here its address is this very page, which must not load: it would run the tests inside itself.
  frame?.remove();
  expect(frame?.src).toContain('#cache/cachedData.html');
});
