import { within } from '../../core/hall/within.ts';
import { getOpenIdUuid, getQGameId, setOpenid } from '../../core/identity.ts';
import { logInfo } from '../../core/log.ts';
import { getHttpUrl } from '../../core/net/post.ts';
import { isNamed } from '../../core/net/servers.ts';
import { isRecord } from '../../core/online/record.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { ask } from '../runtime/ask.ts';
import type { WeChat } from '../runtime/miniPrograms.ts';

const ANSWERS_MS = 5000;

/** Has the server turn the host's login code into the player's id. Here the way leads through the host. */
export async function fetchOpenid(platform: MiniGameHost & { host: WeChat }, code: string): Promise<void> {
  const url = `${getHttpUrl()}/wx/code2Session`;
  if (!isNamed(url)) return;
  const header = {
    uuid: getOpenIdUuid(),
    platform: String(platform.ptType),
    umid: getQGameId(),
    code,
    channel: platform.ptName,
  };
  const answer = await within(ANSWERS_MS, ask(platform.host, 'request', { url, header }));
  const reply = answer?.ok && isRecord(answer.result?.data) ? answer.result.data : {};
  const { openid } = reply.code === 200 && isRecord(reply.data) ? reply.data : {};
  if (typeof openid === 'string') setOpenid(openid);
  else logInfo('openid fail', reply.msg);
}
