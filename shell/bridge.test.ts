/*
 * Checks how the bridge turns a phone's success and error callbacks into plain values, promises
 * and callbacks for games. `phone` puts a fake on the shared `page` object, where it stays until
 * replaced or deleted, and notes each call in `asked`.
 */
import { beforeEach, expect, test } from 'vitest';
import { bridge } from './bridge.ts';
import { page } from './page.ts';

let asked: [service: string, action: string, args: unknown[]][];

/** A phone that gives the same answer to everything: at once, later, or as an error. */
function phone(answer: unknown, how: 'now' | 'later' | 'error' = 'now'): void {
  page.phoneBridge = {
    platformId: 'test',
    version: '1',
    call(service, action, args, success, error) {
      asked.push([service, action, args]);
      if (how === 'now') success(answer);
      if (how === 'later') setTimeout(success, 5, answer);
      if (how === 'error') error(answer);
    },
  };
}

// A fresh list, or calls from an earlier test would fail the exact comparison.
beforeEach(() => {
  asked = [];
});

// The calls are wrapped in functions because the fake phone is installed only when the test runs.
test.each([
  [() => bridge.h5back(), 'goBack', []],
  [() => bridge.vibrate(30), 'vibrate', [30]],
  [() => bridge.updateStatusInfo('{}'), 'updateStatusInfo', ['{}']],
  [() => bridge.showReward(), 'showReward', []],
  [() => bridge.getValue2('isAudit'), 'getValue2', ['isAudit']],
])('%s asks the phone for %s', (call, action, args) => {
  phone('OK');
  call();
  expect(asked).toEqual([['Device', action, args]]);
});

test('a switch has its value at once; an answer that comes later is none', () => {
  phone('1');
  expect(bridge.getValue2('isOpenVideo')).toBe('1');
  // `getValue2` returns before the 5 ms are over, so it can only give the empty text.
  phone('1', 'later');
  expect(bridge.getValue2('isOpenVideo')).toBe('');
});

test('texts that come later reach the game, the online record before its call has ended', async () => {
  phone('{"data":{}}', 'later');
  expect(await bridge.getHeader()).toBe('{"data":{}}');
  const heard: string[] = [];
  // `heard` is compared right after this await, so the callback must have run before the promise
  // settles.
  await bridge.getLoginData((text) => heard.push(text));
  expect(heard).toEqual(['{"data":{}}']);
});

test('a record reaches the game as JSON text', async () => {
  phone({ umid: 'game7' });
  expect(await bridge.getHeader()).toBe('{"umid":"game7"}');
  expect(await new Promise((resolve) => bridge.getStatusInfo(resolve))).toBe('{"umid":"game7"}');
});

// Each way of breaking the phone is a function too, run inside its own test.
test.each([
  ['fails', () => phone('broken', 'error')],
  ['is missing', () => delete page.phoneBridge],
])('games get an empty text, not an endless wait, from a phone that %s', async (_, breakPhone) => {
  breakPhone();
  expect(bridge.getValue2('isAudit')).toBe('');
  expect(await bridge.getHeader()).toBe('');
  // Without a callback on failure this promise would never settle and the test would time out.
  expect(await new Promise((resolve) => bridge.getStatusInfo(resolve))).toBe('');
});
