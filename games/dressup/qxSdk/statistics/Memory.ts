import { recordOf } from '../../publisher/config/values.ts';
import type { StatisticsHost } from './host.ts';

const UUID = 'h_stat_uuid';
const FIRST = 'h_ifo';
const REPLY = 'tjxx';
const UNREADABLE = 'uuid_getstoragesync';

/** What the statistics keep on the phone, in the host's own storage. */
export class Memory {
  /** Names this phone. */
  readonly uuid: string;
  /** The phone was not known before. */
  isFirstRun: boolean;

  constructor(private readonly host: StatisticsHost) {
    const known = this.read(UUID, UNREADABLE);
    this.write(FIRST, true);
    this.isFirstRun = !known;
    this.uuid = known ? String(known) : newUuid();
    if (this.isFirstRun && !this.write(UUID, this.uuid)) this.write(UUID, UNREADABLE);
  }

  /** What the server has answered last. */
  get reply(): Record<string, unknown> {
    return recordOf(this.read(REPLY));
  }
  set reply(reply: unknown) {
    this.write(REPLY, reply);
  }

  noteLaterRun(): void {
    this.isFirstRun = false;
    this.write(FIRST, false);
  }

  private read(key: string, otherwise?: unknown): unknown {
    try {
      return this.host.getStorageSync?.(key);
    } catch {
      return otherwise;
    }
  }
  private write(key: string, value: unknown): boolean {
    try {
      this.host.setStorageSync?.(key, value);
      return true;
    } catch {
      return false;
    }
  }
}

/** Eight groups of four hexadecimal digits. */
const newUuid = (): string =>
  Array.from({ length: 8 }, () =>
    Math.floor((1 + Math.random()) * 0x10000)
      .toString(16)
      .slice(1),
  ).join('');
