import { setOpenid } from '../../core/identity.ts';
import { getText } from '../../core/net/requests.ts';
import { SdkNetUtils } from '../../core/net/SdkNetUtils.ts';
import { isRecord, parseRecord } from '../../core/online/record.ts';

/**
 * Has the server turn the codes of a host's login into the player's id on that host, and remembers it.
 * It always ends; an id of an earlier visit stays in use where no new one comes.
 */
export async function getOpenId(codes: Record<string, string>): Promise<Record<string, unknown>> {
  let data: unknown;
  const url = `${SdkNetUtils.getHttpUrl()}/mini/three/getOpenId?${new URLSearchParams(codes)}`;
  await getText(url, (text) => {
    data = parseRecord<{ data?: unknown }>(text)?.data;
  });
  const player = isRecord(data) ? data : {};
  // The server names the id differently for different hosts.
  const openid = player.openId ?? player.open_id;
  if (typeof openid === 'string') setOpenid(openid);
  return player;
}
