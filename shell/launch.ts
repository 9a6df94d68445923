import type { WebUrlInfo } from './contract.ts';

const START_PAGE = '/index.html';
/** Addresses of these kinds are no pages: what they hold would run in the hall's name. */
const RUNS_CODE = ['javascript:', 'data:', 'blob:'];

/** The address that the phone's answer means, seen from the page at `base`. Throws if it may not open. */
export function launchAddress(answer: unknown, base = document.baseURI): string {
  const record: unknown = typeof answer === 'string' ? JSON.parse(answer) : answer;
  const { bundle, url } = (record ?? {}) as Partial<WebUrlInfo>;
  const target = bundle ? startPage(bundle) : url && (isWebAddress(url) ? url : startPage(url));
  if (typeof target !== 'string' || !target) throw new Error('The phone names no game');
  const { href, protocol } = new URL(target, base);
  if (RUNS_CODE.includes(protocol)) throw new Error(`No place to go to: ${href}`);
  return href;
}

/** With two slashes in a row, the page would look for its files in the wrong place. */
const startPage = (folder: string) => folder.replace(/\/*$/, START_PAGE);

/** A scheme anywhere in the text counts: an address may carry another one in its query. */
function isWebAddress(url: string): boolean {
  return url.includes('http://') || url.includes('https://');
}
