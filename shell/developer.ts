/** Pledged: functions for trying the phone's services by hand. The phone's developers call them by name. */
import { askDevice } from './device.ts';
import { type FileFailure, NOT_FOUND, type PhoneFiles, QUOTA_EXCEEDED, type Writer } from './files.ts';
import { page } from './page.ts';

const CACHED_PAGE = 'cachedData.html';

/** Opens a game that lies beside the app. */
export function openRemotePage(): void {
  location.assign('./../remoteGame/index.html');
}

export function getCacheDirectory(): string {
  const { cacheDirectory } = phoneFiles();
  alert(`Cache Directory:${cacheDirectory}`);
  return cacheDirectory;
}

export function callNativeFunction(): void {
  alert('点到了');
  askDevice('getDeviceInfo');
}

/** Shows the page that `writeDataToCache` has written. */
export function witerFile(): void {
  alert('写入文件');
  const frame = document.createElement('iframe');
  frame.src = phoneFiles().cacheDirectory + CACHED_PAGE;
  document.body.append(frame);
}

/** Keeps a page in the phone's cache, and opens the copy of the app that lies there. */
export async function writeDataToCache(data: string): Promise<void> {
  const cache = getCacheDirectory();
  let writer: Writer;
  try {
    const directory = await phoneFiles().directory(cache);
    const file = await directory.file(CACHED_PAGE, { create: true });
    writer = await file.writer();
  } catch (error) {
    return errorHandler(error as FileFailure);
  }
  try {
    await writer.write(new Blob([data], { type: 'text/plain' }));
  } catch (error) {
    const line = `Write failed: ${(error as FileFailure).message}`;
    alert(line);
    console.warn(line);
    return;
  }
  alert(`Write completed.${cache}${CACHED_PAGE}`);
  location.assign(`${cache}/www/index.html`);
}

export function errorHandler({ code, message }: FileFailure): void {
  const known = { [QUOTA_EXCEEDED]: 'Storage quota exceeded', [NOT_FOUND]: 'File not found' }[code];
  if (known) alert(known + message);
  alert((known ?? 'An error occurred') + message);
}

function phoneFiles(): PhoneFiles {
  const { phoneFiles } = page as { phoneFiles?: PhoneFiles };
  if (!phoneFiles) throw new Error('This phone has no plugin for files');
  return phoneFiles;
}
