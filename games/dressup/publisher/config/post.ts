import { isGood, send } from '../../../../sdk/hosts/index.ts';
import { recordOf } from './values.ts';

const TIMEOUT_MS = 10_000;

/** What a server has answered, or why it hasn't. */
export type Reply = { ok: true; reply: Record<string, unknown> } | { ok: false; error: unknown };

export const FORM = 'application/x-www-form-urlencoded';

/** Sends something to one of the publisher's servers. It never fails; what is no record counts as an error. */
export async function post(url: string, body: string, type = 'application/json'): Promise<Reply> {
  const outcome = await send({
    method: 'POST',
    url,
    headers: { 'content-type': type },
    body,
    timeout: TIMEOUT_MS,
  });
  if (outcome.kind === 'broken') return { ok: false, error: outcome.error };
  if (outcome.kind !== 'answer') return { ok: false, error: outcome.kind };
  if (!isGood(outcome.status)) return { ok: false, error: outcome.status };
  try {
    return { ok: true, reply: recordOf(JSON.parse(outcome.text)) };
  } catch (error) {
    return { ok: false, error };
  }
}

/** Now, in whole seconds, as the servers want it. */
export const timestamp = (): string => String(Math.round(Date.now() / 1000));
