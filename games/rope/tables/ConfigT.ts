import { decompressSync, strFromU8 } from 'fflate';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { ResLoad } from '../load/ResLoad.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import type { ConfigRecord } from './records.ts';

/** How tables and scenes are written down. Packed ones hold their JSON text as Base64 of its zlib form. */
interface TableFile {
  zip?: boolean;
  data: unknown;
}

/** Unpacking longer than this (milliseconds) is worth a warning. */
const SLOW = 500;

/** Reads tables. */
export class ConfigT {
  /** Class decorator: the proxy hands out the rows of that table. */
  static DecorateConfigProxy(configTemplate: ConfigRecord) {
    return (kind: { prototype: object }): void => {
      Object.assign(kind.prototype, { configTemplate });
    };
  }

  static BuildConfigs(records: ConfigRecord[]): void {
    for (const record of records) {
      const table = ConfigT.getConfigJsonData(EssentialResUrls.ConfigJsonURL(record.fileName));
      if (record.type === 'const') record.data = (table as object | undefined) ?? {};
      // Without its table a list is empty: whoever reads it finds nothing, and nothing breaks.
      else record.datas = Array.isArray(table) ? table : [];
    }
  }

  /** What a loaded file holds. It can be read once: the loader forgets it. */
  static getConfigJsonData(url: string): unknown {
    const file = ResLoad.GetRes<TableFile>(url, true);
    if (!file) return undefined;
    ResLoad.ClearRes(url);
    if (file.zip) file.data = unpack(file.data, url);
    return file.data;
  }
}

function unpack(data: unknown, url: string): unknown {
  const began = Date.now();
  try {
    const bytes = Uint8Array.from(atob(String(data)), (letter) => letter.charCodeAt(0));
    return JSON.parse(strFromU8(decompressSync(bytes)));
  } catch (error) {
    console.error(...ConsoleEx.packError('配置表解压失败->', url, error));
    return undefined;
  } finally {
    if (Date.now() - began > SLOW)
      console.warn(...ConsoleEx.packWarn('配置表解压时间过长，可能是配置表文件过大->', url));
  }
}
