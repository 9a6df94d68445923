import type { Page } from '../../../../sdk/hosts/index.ts';
import { servers } from '../../../../sdkConfig/servers.ts';

const ROOTS = [
  ...(['publisher', 'publisherWechat', 'publisherVivo', 'publisherWechatAds'] as const),
  ...(['publisherWechatAccounts', 'publisherPlatform'] as const),
] as const;

/** What was sent to the server: where, and the text of it. */
export interface Sent {
  url: string;
  body: string;
}

/** An answer, or nothing for a network that fails. */
export type Answers = (path: string) => unknown;

/** The publisher's servers, all at addresses of their own. Answers with the page's `fetch`, and what was sent. */
export function scriptServer(answers: Answers): { fetch: Page['fetch']; sent: Sent[] } {
  const sent: Sent[] = [];
  for (const root of ROOTS) servers[root] = `https://${root.toLowerCase()}.test`;
  const fetch: Page['fetch'] = async (url, message) => {
    sent.push({ url: String(url), body: String(message?.body) });
    const answer = await answers(new URL(String(url)).pathname);
    if (answer === undefined) throw new Error('no network');
    return new Response(typeof answer === 'string' ? answer : JSON.stringify(answer));
  };
  return { fetch, sent };
}

export function closeServer(): void {
  for (const root of ROOTS) servers[root] = '';
}
