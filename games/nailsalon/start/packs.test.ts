/*
 * Builds small binary packs by hand and checks which files `pasred3bin` takes out of them, in the
 * order of their index.
 */
import { expect, it } from 'vitest';
import { pasred3bin } from './packs.ts';

/**
 * Lays out the index's length as four little-endian bytes, then the index, then the data. Places
 * in the index count from the data's start.
 */
function pack(index: string, data: number[]): Uint8Array<ArrayBuffer> {
  const text = new TextEncoder().encode(index);
  const bytes = new Uint8Array(4 + text.length + data.length);
  new DataView(bytes.buffer).setUint32(0, text.length, true);
  bytes.set(text, 4);
  bytes.set(data, 4 + text.length);
  return bytes;
}

it.each([
  [
    'in any order, empty ones too',
    '{"b":{"start":2,"end":4},"a":{"start":0,"end":1},"c":{"start":4,"end":4}}',
    [['b', 3, 4], ['a', 1], ['c']],
  ],
  ['none from an empty index', '{}', []],
  [
    'none beyond the end',
    '{"a":{"start":0,"end":5},"b":{"start":-1,"end":2},"c":{"start":0,"end":1}}',
    [['c', 1]],
  ],
  ['none from a damaged index', '{"a":', []],
])('takes the files out of a pack: %s', (_, index, files) => {
  // The data is 1, 2, 3, 4 and `end` is exclusive, so 2 to 4 gives 3, 4.
  expect(pasred3bin(pack(index, [1, 2, 3, 4])).map(([path, bytes]) => [path, ...bytes])).toEqual(files);
});
