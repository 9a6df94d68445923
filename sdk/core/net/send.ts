import { page } from '../page.ts';
import { isNamed } from './servers.ts';

export interface Message {
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: string;
  /** Milliseconds. */
  timeout: number;
  /** Answers with raw bytes. */
  bytes?: boolean;
  /** It may go to any address. Whatever tells of the player goes only to servers that the settings name. */
  anywhere?: boolean;
}

export type Outcome =
  | { kind: 'answer'; status: number; text: string; bytes?: ArrayBuffer }
  /** `off`: no setting names this server, so nothing was sent. */
  | { kind: 'off' | 'timeout' }
  | { kind: 'broken'; error: unknown };

/** Sends one message and tells what became of it. It never fails. */
export async function send({
  method = 'GET',
  url,
  headers,
  body,
  timeout,
  bytes,
  anywhere,
}: Message): Promise<Outcome> {
  if (!anywhere && !isNamed(url)) return { kind: 'off' };
  try {
    const signal = AbortSignal.timeout(timeout);
    const answer = await page.fetch(url, { method, headers, body, signal });
    if (bytes) return { kind: 'answer', status: answer.status, text: '', bytes: await answer.arrayBuffer() };
    return { kind: 'answer', status: answer.status, text: await answer.text() };
  } catch (error) {
    if (error instanceof DOMException && error.name === 'TimeoutError') return { kind: 'timeout' };
    return { kind: 'broken', error };
  }
}

/** The servers' own sign of an error, in the place of an answer. */
export function isRefusal(text: string): boolean {
  return text === '-1' || text === '-2';
}

export function isGood(status: number): boolean {
  return status >= 200 && status < 400;
}
