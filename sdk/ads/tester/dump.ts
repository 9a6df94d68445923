import { getExtraData, getOpenIdUuid, getOpenid, getQGameId } from '../../core/identity.ts';
import { isRecord } from '../../core/online/record.ts';
import { spotSettings } from '../../core/spots/settings.ts';
import { state } from '../../core/state.ts';
import { getUserType } from '../../core/user/type.ts';

const TAB = '    ';

/** What the SDK knows of the player, its start and its settings, for testers to read. */
export function dump(): string {
  const { sdkInit, sdkCost, total } = state.costTime;
  const lines = [
    `umid : ${getQGameId()}`,
    `uuid : ${getOpenIdUuid()}`,
    `openid : ${getOpenid()}`,
    `usertype : ${getUserType()}`,
    `生效的插屏 : ${JSON.stringify(spotSettings._applingSpotConfig, null, TAB)}`,
    `启动到SDK初始化: ${sdkInit}`,
    `SDK初始化耗时: ${sdkCost}`,
    `启动到SDK初始化完成: ${total}`,
  ];
  const launch = getExtraData();
  const extra = launch ? `extraData :{ \n${parseData(launch, TAB)}}` : '';
  return `${lines.join('\n')}\n${parseData(state.onlineData ?? {})}${extra}`;
}

/** A record or list as text, a line for each value. */
export function parseData(data: object, tab = ''): string {
  const inList = Array.isArray(data);
  const lines = Object.entries(data).map(([key, value]) => {
    if (!isRecord(value) && !Array.isArray(value)) return `${tab}${inList ? '' : `${key} : `}${value}\n`;
    const [open, close] = Array.isArray(value) ? '[]' : '{}';
    const inner = parseData(value, tab + TAB);
    return inner ? `${tab}${key} : ${open}\n${inner}${tab}${close}\n` : `${tab}${key} : ${open}${close}\n`;
  });
  return lines.join('');
}
