import { servers } from '../../../sdkConfig/servers.ts';
import { getQGameId } from '../identity.ts';
import { channel } from '../net/headers.ts';
import { isGood, type Message, send } from '../net/send.ts';
import { parseRecord } from '../online/record.ts';
import { state } from '../state.ts';

interface Reply {
  code?: number | string;
  msg?: string;
  data?: { authenticationStatus?: number | string };
}

const TIMEOUT_MS = 10_000;

/** Whether the player has already shown who they are, or needn't. A silent server never keeps anyone out. */
export async function isKnown(uuid: string): Promise<boolean> {
  const url = `${servers.log}/app/antiAddiction/authenticationQuery?uuid=${encodeURIComponent(uuid)}`;
  const reply = await ask({ url, timeout: TIMEOUT_MS });
  return reply === undefined || ['0', '1'].includes(statusIn(reply));
}

/** Has a name and number checked. The message is for the player. */
export async function askCheck(identity: {
  idNum: string;
  realName: string;
  uuid: string;
}): Promise<{ passed: boolean; message: string }> {
  const reply = await ask({
    method: 'POST',
    url: `${servers.log}/app/antiAddiction/authenticationCheck`,
    headers: {
      'Content-type': 'application/json; charset=utf-8',
      channel: channel(),
      platform: String(state.sdk.ptType),
      umid: getQGameId(),
    },
    body: JSON.stringify(identity),
    timeout: TIMEOUT_MS,
  });
  const code = Number(reply?.code);
  if (code === 200 && statusIn(reply) === '0') {
    return { passed: true, message: '实名认证成功！' };
  }
  if (code === 500 && reply?.msg) return { passed: false, message: reply.msg };
  return { passed: false, message: code === 200 ? '实名认证失败！' : '网络不通，请稍后再试' };
}

/** Compared as text: as numbers, an empty answer and none would count as 0, which lets the player in. */
function statusIn(reply: Reply | undefined): string {
  return String(reply?.data?.authenticationStatus);
}

async function ask(message: Message): Promise<Reply | undefined> {
  const outcome = await send(message);
  return outcome.kind === 'answer' && isGood(outcome.status) ? parseRecord<Reply>(outcome.text) : undefined;
}
