import type { WebUrlInfo } from './contract.ts';

const START_PAGE = '/index.html';
/** Addresses of these kinds are no pages: what they hold would run in the hall's name. */
const RUNS_CODE = ['javascript:', 'data:', 'blob:'];

/** The address that the phone's answer means, seen from the page at `base`. Throws if it may not open. */
export function launchAddress(answer: unknown, base = document.baseURI): string {
  const { bundle, url } = (answer ?? {}) as Partial<WebUrlInfo>;
  const target = bundle ? bundle + START_PAGE : url && (isWebAddress(url) ? url : url + START_PAGE);
  if (typeof target !== 'string' || !target) throw new Error('The phone names no game');
  const { href, protocol } = new URL(target, base);
  if (RUNS_CODE.includes(protocol)) throw new Error(`No place to go to: ${href}`);
  return href;
}

/** A scheme anywhere in the text counts: an address may carry another one in its query. */
function isWebAddress(url: string): boolean {
  return url.includes('http://') || url.includes('https://');
}
