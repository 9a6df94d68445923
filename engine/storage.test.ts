import { afterEach, expect, test, vi } from 'vitest';
import { storage } from './storage.ts';

afterEach(() => {
  vi.restoreAllMocks();
  for (const key of storage.keys()) storage.remove(key);
});

test('texts stay in the browser, and empty ones are not missing ones', () => {
  storage.set('level', '12');
  storage.set('note', '');
  expect(localStorage.getItem('level')).toBe('12');
  expect([storage.get('level'), storage.get('note'), storage.get('other')]).toEqual(['12', '', null]);
  storage.remove('level');
  expect(storage.keys()).toEqual(['note']);
});

test('a full or blocked storage keeps texts until the page closes', () => {
  storage.set('gold', '10');
  const full = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(full);
  vi.spyOn(Storage.prototype, 'removeItem').mockImplementation(full);
  storage.set('gold', '20');
  storage.set('skin', '3');
  expect([storage.get('gold'), storage.get('skin')]).toEqual(['20', '3']);
  storage.remove('gold');
  expect(storage.get('gold')).toBeNull();
  expect(storage.keys()).toEqual(['skin']);

  vi.restoreAllMocks();
  storage.set('gold', '30');
  expect(localStorage.getItem('gold')).toBe('30');
  expect(storage.get('gold')).toBe('30');
});
