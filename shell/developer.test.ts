import { expect, test, vi } from 'vitest';
import { errorHandler, getCacheDirectory, witerFile } from './developer.ts';
import { NOT_FOUND, QUOTA_EXCEEDED } from './files.ts';

function alerts(act: () => void): string[] {
  const heard: string[] = [];
  vi.spyOn(window, 'alert').mockImplementation((line) => void heard.push(line));
  act();
  return heard;
}

test('failures of the file plugin are told by name; the two known ones twice', () => {
  const tell = (code: number) => alerts(() => errorHandler({ code, message: '!' }));
  expect(tell(QUOTA_EXCEEDED)).toEqual(['Storage quota exceeded!', 'Storage quota exceeded!']);
  expect(tell(NOT_FOUND)).toEqual(['File not found!', 'File not found!']);
  expect(tell(77)).toEqual(['An error occurred!']);
});

test('the cached page shows in a frame', () => {
  Object.assign(window, { phoneFiles: { cacheDirectory: 'about:blank#' } });
  expect(alerts(getCacheDirectory)).toEqual(['Cache Directory:about:blank#']);
  expect(alerts(witerFile)).toEqual(['写入文件']);
  expect(document.querySelector('iframe')?.src).toBe('about:blank#cachedData.html');
});
