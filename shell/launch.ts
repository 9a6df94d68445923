import type { WebUrlInfo } from './contract.ts';

const START_PAGE = '/index.html';

/** The address that the phone's answer means, seen from the page at `base`. Throws if it may not open. */
export function launchAddress(answer: unknown, base = document.baseURI): string {
  const { bundle, url } = (answer ?? {}) as Partial<WebUrlInfo>;
  const target = bundle ? bundle + START_PAGE : url && (isWebAddress(url) ? url : url + START_PAGE);
  if (typeof target !== 'string' || !target) throw new Error('The phone names no game');
  const address = new URL(target, base);
  const isInApp = address.href.startsWith(new URL('.', base).href);
  if (!isInApp && !['http:', 'https:'].includes(address.protocol)) {
    throw new Error(`Neither in the app nor on the web: ${address.href}`);
  }
  return address.href;
}

/** A scheme anywhere in the text counts: an address may carry another one in its query. */
function isWebAddress(url: string): boolean {
  return url.includes('http://') || url.includes('https://');
}
