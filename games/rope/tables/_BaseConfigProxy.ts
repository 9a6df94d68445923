import type { ConfigRecord } from './records.ts';

/** Hands out what one table holds, as it is when the proxy is made. */
export class _BaseConfigProxy<Template extends ConfigRecord = ConfigRecord> {
  /** Given by `ConfigT.DecorateConfigProxy`. */
  declare readonly configTemplate: Template;

  constructor() {
    this._initData();
    this.initData();
  }

  /** Takes over the table. */
  protected _initData(): void {}

  /** The place for a proxy to prepare what it tells about its table. */
  protected initData(): void {}
}
